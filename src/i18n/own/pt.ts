import type { OwnTable } from './en';

export const ownPt: OwnTable = {
  own_house_unprotected:
    'A casa foi criada, mas ainda não está protegida: empresas que conhecem o número de série de um dispositivo podem vê-la.',
  own_map_locate: 'Onde estou?',
  own_map_satellite: 'Vista de satélite',
  own_map_zoom_in: 'Aproximar',
  own_map_zoom_out: 'Afastar',
  own_consent_not_saved:
    'Não foi possível salvar seu consentimento. O dispositivo funciona; o aplicativo vai perguntar de novo.',
  own_nmi_mistyped: 'Este NMI tem um erro de digitação. Compare com a sua conta de luz.',
  own_no_answer_yet: 'Ainda não há resposta. Você pode continuar: a alteração ainda pode ser aplicada.',
  own_not_updated: 'Não foi possível atualizar',
  own_phone_cannot_set_up:
    'Este celular não consegue configurar dispositivos. O dispositivo continua na sua casa; use outro celular para deixá-lo online.',
  own_takes_longer:
    'Está demorando mais que o normal. Você pode continuar esperando, ou parar e ver o que pode ajudar.',
  own_stop_waiting: 'Parar de esperar',
  own_earlier: 'Antes',
  own_later: 'Depois',
};
