import type { OwnTable } from './en';

export const ownRu: OwnTable = {
  own_house_unprotected:
    'Дом создан, но пока не защищён: его могут увидеть компании, которым известен серийный номер одного из устройств.',
  own_map_locate: 'Где я?',
  own_map_satellite: 'Вид со спутника',
  own_map_zoom_in: 'Приблизить',
  own_map_zoom_out: 'Отдалить',
  own_nmi_mistyped: 'В NMI опечатка. Сверьте его со счётом за электричество.',
  own_no_answer_yet: 'Ответа пока нет. Можно продолжать: изменение ещё может вступить в силу.',
  own_not_updated: 'Не удалось обновить',
};
