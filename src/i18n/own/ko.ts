import type { OwnTable } from './en';

export const ownKo: OwnTable = {
  own_house_unprotected:
    '가정을 만들었지만 아직 보호되지 않았습니다. 장치의 일련번호를 아는 업체가 이 가정을 볼 수 있습니다.',
  own_map_locate: '내 위치',
  own_map_satellite: '위성 지도',
  own_map_zoom_in: '확대',
  own_map_zoom_out: '축소',
  own_consent_not_saved: '동의 내용을 저장하지 못했습니다. 장치는 작동하며, 앱에서 다시 확인할 예정입니다.',
  own_nmi_mistyped: 'NMI가 잘못 입력되었습니다. 전기 요금 고지서와 비교하세요.',
  own_no_answer_yet: '아직 응답이 없습니다. 계속 사용하셔도 되며, 변경 사항은 나중에 적용될 수 있습니다.',
  own_not_updated: '업데이트하지 못했습니다',
  own_phone_cannot_set_up:
    '이 휴대폰으로는 장치를 설정할 수 없습니다. 장치는 가정에 그대로 남아 있으니 다른 휴대폰으로 온라인에 연결하세요.',
  own_takes_longer:
    '평소보다 오래 걸리고 있습니다. 계속 기다리거나, 중지하고 해결 방법을 확인할 수 있습니다.',
  own_stop_waiting: '그만 기다리기',
  own_earlier: '이전',
  own_later: '다음',
};
