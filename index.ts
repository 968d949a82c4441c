import { registerRootComponent } from 'expo';
import { createElement } from 'react';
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
registerRootComponent(() => {
  // Not an import, so that the modules of the screens only run after the live values have been requested.
  const { App } = require('./src/app/App') as typeof import('./src/app/App');
  return createElement(App);
});
