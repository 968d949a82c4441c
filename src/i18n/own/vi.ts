import type { OwnTable } from './en';

export const ownVi: OwnTable = {
  own_house_unprotected:
    'Đã tạo nhà nhưng nhà chưa được bảo vệ: doanh nghiệp biết số sê-ri của một thiết bị có thể xem được nhà này.',
  own_map_locate: 'Tôi đang ở đâu?',
  own_map_satellite: 'Chế độ xem vệ tinh',
  own_map_zoom_in: 'Phóng to',
  own_map_zoom_out: 'Thu nhỏ',
  own_nmi_mistyped: 'NMI này bị nhập sai. Hãy so lại với hóa đơn tiền điện.',
  own_no_answer_yet:
    'Vẫn chưa có phản hồi. Bạn có thể tiếp tục; thay đổi của bạn vẫn có thể có hiệu lực sau đó.',
  own_not_updated: 'Không cập nhật được',
};
