import { type ComponentType, lazy } from 'react';

export type Screen = ComponentType;
/** Loads a screen when it is first opened. */
export const late = (load: () => Promise<Screen>): Screen => lazy(async () => ({ default: await load() }));
