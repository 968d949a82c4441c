export type { AppColor } from './palettes';
export { type UserInterfaceStyle, UserInterfaceStyleType } from './styles';
export { UserInterfaceContainer, useUserInterfaceStyle } from './UserInterfaceContainer';
