export type { AppColor } from './palettes';
export { type UserInterfaceStyle, UserInterfaceStyleType } from './styles';
export { redraw, UserInterfaceContainer, useUserInterfaceStyle } from './UserInterfaceContainer';
