import { useIsFocused } from '@react-navigation/native';
import { LaunchView } from './LaunchView';

/** Lies below all other pages, which are reset down to it. */
export const LaunchPage = () => (useIsFocused() ? <LaunchView /> : null);
