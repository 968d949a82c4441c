import { CoverModalView } from './CoverModalView';

export const OverlayModalPosition = { top: 'top', center: 'center', bottom: 'bottom' } as const;

/** The same component, under the name that pickers and lists use. */
export const OverlayModalView = CoverModalView;
