import { registerRootComponent } from 'expo';
import { App } from './src/app/App';
import { installErrorHandler } from './src/app/errorHandler';
import { loadSharedLazily } from './src/app/lazy/loadSharedLazily';
import { startEarly } from './src/app/startUp';
import { listenForPushNotifications } from './src/core/phone/pushNotifications';
import { keepSplash } from './src/core/phone/splash';

keepSplash();
installErrorHandler();
loadSharedLazily();
listenForPushNotifications();
startEarly();
registerRootComponent(App);
