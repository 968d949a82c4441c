import type { OwnTable } from './en';

export const ownVi: OwnTable = {
  own_house_unprotected:
    'Đã tạo nhà nhưng nhà chưa được bảo vệ: doanh nghiệp biết số sê-ri của một thiết bị có thể xem được nhà này.',
  own_map_locate: 'Tôi đang ở đâu?',
  own_map_satellite: 'Chế độ xem vệ tinh',
  own_map_zoom_in: 'Phóng to',
  own_map_zoom_out: 'Thu nhỏ',
  own_consent_not_saved: 'Không lưu được sự đồng ý của bạn. Thiết bị vẫn hoạt động; ứng dụng sẽ hỏi lại bạn.',
  own_nmi_mistyped: 'NMI này bị nhập sai. Hãy so lại với hóa đơn tiền điện.',
  own_no_answer_yet:
    'Vẫn chưa có phản hồi. Bạn có thể tiếp tục; thay đổi của bạn vẫn có thể có hiệu lực sau đó.',
  own_not_updated: 'Không cập nhật được',
  own_phone_cannot_set_up:
    'Điện thoại này không thể cài đặt thiết bị. Thiết bị vẫn ở trong nhà của bạn; hãy dùng điện thoại khác để đưa thiết bị lên mạng.',
  own_takes_longer: 'Việc này lâu hơn bình thường. Bạn có thể chờ tiếp, hoặc dừng lại và xem cách khắc phục.',
  own_stop_waiting: 'Không chờ nữa',
  own_earlier: 'Trước',
  own_later: 'Sau',
};
