import { createContext, useContext } from 'react';

/** True around values that could not be updated. Nothing inside may then pass for the present state. */
export const StaleContext = createContext(false);
export const useIsStale = (): boolean => useContext(StaleContext);
