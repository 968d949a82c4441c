import { LaunchView } from '../views/LaunchView';
import { useLaunchPage } from './useLaunchPage';

export function LaunchPage() {
  useLaunchPage();
  return <LaunchView />;
}
