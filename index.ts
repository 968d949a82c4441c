import { registerRootComponent } from 'expo';
import { App } from './src/app/App';
import { installErrorHandler } from './src/app/errorHandler';
import { loadSharedLate } from './src/app/loadSharedLate';
import { listenForPushNotices } from './src/core/pushNotices';

installErrorHandler();
loadSharedLate();
listenForPushNotices();
registerRootComponent(App);
