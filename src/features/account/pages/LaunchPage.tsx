import { LaunchView } from '../views/LaunchView';

export const LaunchPage = LaunchView;
