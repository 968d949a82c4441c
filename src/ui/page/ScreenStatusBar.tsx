import { StatusBar, type StatusBarProps } from 'expo-status-bar';
import { useIsScreenShown } from '../leaving/useIsScreenShown';

/** Changes the phone's clock and battery while its screen is in front. Otherwise the screens above would inherit it. */
export const ScreenStatusBar = (props: StatusBarProps) => useIsScreenShown() && <StatusBar {...props} />;
