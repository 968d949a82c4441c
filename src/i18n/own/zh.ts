import type { OwnTextKey } from './en';

export const ownZh: Record<OwnTextKey, string> = {
  own_house_unprotected: '家庭已创建，但尚未受到保护：知道设备序列号的商家可能会看到该家庭。',
  own_map_locate: '我的位置',
  own_map_satellite: '卫星视图',
  own_map_zoom_in: '放大',
  own_map_zoom_out: '缩小',
  own_nmi_mistyped: 'NMI输入有误，请与电费账单核对',
  own_not_updated: '未能更新',
};
