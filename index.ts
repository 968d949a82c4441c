import { registerRootComponent } from 'expo';
import { App } from './src/app/App';
import { installErrorHandler } from './src/app/errorHandler';

installErrorHandler();
registerRootComponent(App);
