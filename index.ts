import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { App } from './src/app/App';
import { installErrorHandler } from './src/app/errorHandler';
import { loadSharedLazily } from './src/app/lazy/loadSharedLazily';
import { startUp } from './src/app/startUp';
import { listenForPushNotifications } from './src/core/phone/pushNotifications';

installErrorHandler();
loadSharedLazily();
listenForPushNotifications();
const start = startUp();
registerRootComponent(() => createElement(App, { start }));
