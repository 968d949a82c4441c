import { screen } from './metrics';

export const SCREEN_WIDTH = screen.width;
export const SCREEN_HEIGHT = screen.height;
