import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { App } from './src/app/App';
import { installErrorHandler } from './src/app/errorHandler';
import { loadSharedLate } from './src/app/lazy/loadSharedLazily';
import { startUp } from './src/app/startUp';
import { listenForPushNotices } from './src/core/phone/pushNotices';

installErrorHandler();
loadSharedLate();
listenForPushNotices();
const start = startUp();
registerRootComponent(() => createElement(App, { start }));
