import type { ReactNode } from 'react';

/** Changes nothing on phones, where the app is open only once. */
export const OtherTabs = ({ children }: { children: ReactNode }): ReactNode => children;
