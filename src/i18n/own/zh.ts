import type { OwnTextKey } from './en';

export const ownZh: Record<OwnTextKey, string> = {
  own_house_unprotected: '家庭已创建，但尚未受到保护：知道设备序列号的商家可能会看到该家庭。',
  own_map_locate: '我的位置',
  own_map_satellite: '卫星视图',
  own_map_zoom_in: '放大',
  own_map_zoom_out: '缩小',
  own_consent_not_saved: '未能保存您的授权，设备可正常使用，稍后会再次询问',
  own_nmi_mistyped: 'NMI输入有误，请与电费账单核对',
  own_no_answer_yet: '暂未收到响应。您可以继续其他操作，已提交的更改可能稍后生效。',
  own_not_updated: '未能更新',
  own_phone_cannot_set_up: '此手机无法配置设备。设备仍保留在您的家中，请用其他手机为其配置网络',
  own_takes_longer: '耗时比平时更长。您可以继续等待，或停止并查看排查建议',
  own_stop_waiting: '停止等待',
};
