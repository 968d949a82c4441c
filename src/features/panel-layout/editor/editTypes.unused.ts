/** Reasons of the service why a house cannot have a plan yet. */
export const SystemLayoutUseSceneType = {
  DEFAULT: { key: 0, value: 'DEFAULT' },
  NO_COLLECTOR: {
    key: 1,
    value: 'NO_COLLECTOR',
    content: 'system_layout_text_3',
    buttonTitle: 'system_layout_text_1',
  },
  WAIT_NETWORKING: {
    key: 2,
    value: 'WAIT_NETWORKING',
    content: 'system_layout_text_4',
    buttonTitle: 'system_layout_text_2',
  },
  INIT_OPITIMIZER_SYSTEM_LAYOUT: {
    key: 3,
    value: 'INIT_OPITIMIZER_SYSTEM_LAYOUT',
    content: 'system_layout_text_4',
    buttonTitle: 'system_layout_text_2',
  },
  INIT_NORMAL_SYSTEM_LAYOUT: {
    key: 4,
    value: 'INIT_NORMAL_SYSTEM_LAYOUT',
    content: 'system_layout_text_4',
    buttonTitle: 'system_layout_text_2',
  },
} as const;
