/**
 * Colours of all pictures, by purpose. So one drawing serves both sets: in the dark one, objects turn grey and
 * lines light, while energy colours stay the same.
 */
const light = {
  /** Faces of objects: cases, walls, displays of phones. */
  paper: '#FFFFFF',
  /** The same objects on the side away from the light. */
  shade: '#E1E9F2',
  /** Outlines and undersides. */
  edge: '#B9C6D5',
  /** Print, cables, quiet signs. */
  grey: '#8F9DAE',
  /** Roofs, frames, plugs: the dark parts of a drawing. */
  ink: '#25323F',
  /** Small displays of devices, dark in both sets. */
  screen: '#25323F',
  /** The soft background of a scene. */
  mist: '#E3F0FC',
  hill: '#CFE8D3',
  /** Shadows below objects. */
  shadow: '#DCE5EF',
  cloud: '#C3D9F0',
  storm: '#93ABC6',

  blue: '#048FFF',
  sky: '#A9D6FF',
  cyan: '#22D3EE',
  indigo: '#3E50A8',
  cell: '#7F9BEA',
  green: '#4EBE2F',
  teal: '#48C3CB',
  yellow: '#FFC13D',
  glow: '#FFE9B5',
  orange: '#FC7853',
  red: '#FD5E55',
  purple: '#BD5BCE',
  white: '#FFFFFF',
  /** Cards and bubbles of the app, for the arrows attached to them. */
  card: '#FFFFFF',
};

export type Colours = typeof light;

const dark: Colours = {
  ...light,
  paper: '#566377',
  shade: '#424D5E',
  edge: '#78879C',
  grey: '#9AA8BB',
  ink: '#A9B7C9',
  screen: '#141B23',
  mist: '#1D2B3B',
  hill: '#24432F',
  shadow: '#27303B',
  cloud: '#8DA3BC',
  storm: '#64788F',
  sky: '#2C5F8F',
  indigo: '#4B5FC4',
  glow: '#5B4A22',
  card: '#2B2B2B',
};

/** Colours for pictures that serve both themes: the page shows through their background. */
const both: Colours = {
  ...light,
  mist: '#048FFF1F',
  hill: '#4EBE2F33',
  shade: '#8093A840',
  ink: '#5F7085',
  shadow: '#8093A840',
};

export const colours = { light, dark, both };
