import type { OwnTextKey } from './en';

export const ownZh: Record<OwnTextKey, string> = {
  own_nmi_mistyped: 'NMI输入有误，请与电费账单核对',
  own_not_updated: '未能更新',
};
