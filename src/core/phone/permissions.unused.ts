import { ask, features } from './permissions';

export const checkAndRequestPermissionForWrite = () => ask(features.write);
