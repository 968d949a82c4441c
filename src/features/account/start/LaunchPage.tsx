import { useIsFocused } from '@react-navigation/native';
import { LaunchView } from './LaunchView';

/** Lowest page of the stack. The others are reset down to it. */
export const LaunchPage = () => (useIsFocused() ? <LaunchView /> : null);
