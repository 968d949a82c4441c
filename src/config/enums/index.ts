export * from './account';
export * from './alarm';
export * from './display';
export * from './language';
export * from './permission';
export * from './plant';
export * from './state';
