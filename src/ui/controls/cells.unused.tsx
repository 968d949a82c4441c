import { MenuCellView } from './cells';

/** The same row, under the name that forms use. */
export const HorizontalSelectionCell = MenuCellView;
