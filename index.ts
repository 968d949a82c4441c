import { registerRootComponent } from 'expo';
import { App } from './src/app/App';
import { installErrorHandler } from './src/app/errorHandler';
import { loadSharedLate } from './src/app/loadSharedLate';

installErrorHandler();
loadSharedLate();
registerRootComponent(App);
