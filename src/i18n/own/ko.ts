import type { OwnTable } from './en';

export const ownKo: OwnTable = {
  own_house_unprotected:
    '가정을 만들었지만 아직 보호되지 않았습니다. 장치의 일련번호를 아는 업체가 이 가정을 볼 수 있습니다.',
  own_map_locate: '내 위치',
  own_map_satellite: '위성 지도',
  own_map_zoom_in: '확대',
  own_map_zoom_out: '축소',
  own_nmi_mistyped: 'NMI가 잘못 입력되었습니다. 전기 요금 고지서와 비교하세요.',
  own_no_answer_yet: '아직 응답이 없습니다. 계속 사용하셔도 되며, 변경 사항은 나중에 적용될 수 있습니다.',
  own_not_updated: '업데이트하지 못했습니다',
};
