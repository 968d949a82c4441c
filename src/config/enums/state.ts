/** State of a list that is pulled to refresh and loads more at its end. */
export const RefreshStateType = {
  Idle: 'Idle',
  HeaderRefreshing: 'HeaderRefreshing',
  Loading: 'Loading',
  FooterRefreshing: 'FooterRefreshing',
  NoMoreData: 'NoMoreData',
  Failure: 'Failure',
  EmptyData: 'EmptyData',
} as const;
export type RefreshStateType = (typeof RefreshStateType)[keyof typeof RefreshStateType];

/** Whether a house or a device sends its data at the quick pace. */
export const QuickRefreshState = {
  NOT_SUPPORT: 'NOT_SUPPORT',
  NOT_START: 'NOT_START',
  STARTING: 'STARTING',
  ENABLE: 'ENABLE',
} as const;
export type QuickRefreshState = keyof typeof QuickRefreshState;
