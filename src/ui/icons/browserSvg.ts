import { createElement, type SVGProps } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

/**
 * Replaces react-native-svg in browsers (see `tools/browserModules.js`). Browsers draw vectors themselves,
 * which loads and renders faster.
 */
type Props = Omit<SVGProps<SVGElement>, 'style'> & { style?: StyleProp<ViewStyle>; testID?: string };

const draw = (tag: string, { style, testID, ...props }: Props) =>
  createElement(tag, { ...props, style: StyleSheet.flatten(style), 'data-testid': testID });

export const Svg = (props: Props) => draw('svg', props);
export const G = (props: Props) => draw('g', props);
export const Path = (props: Props) => draw('path', props);
export const Circle = (props: Props) => draw('circle', props);
export const Ellipse = (props: Props) => draw('ellipse', props);
export const Rect = (props: Props) => draw('rect', props);
export const Line = (props: Props) => draw('line', props);
export const Polyline = (props: Props) => draw('polyline', props);
export const Polygon = (props: Props) => draw('polygon', props);
/** Same font as all other texts. */
const FONT = '-apple-system,BlinkMacSystemFont,"Segoe UI",Roboto,Helvetica,Arial,sans-serif';
export const Text = (props: Props) => draw('text', { fontFamily: FONT, ...props });
export const Defs = (props: Props) => draw('defs', props);
export const ClipPath = (props: Props) => draw('clipPath', props);
export const LinearGradient = (props: Props) => draw('linearGradient', props);
export const Stop = (props: Props) => draw('stop', props);
export default Svg;
