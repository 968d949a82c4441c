import { registerRootComponent } from 'expo';
import { createElement } from 'react';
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
// The scripts of the screens run when they are drawn, and by then the question for live values has left.
registerRootComponent(() => createElement(App));
