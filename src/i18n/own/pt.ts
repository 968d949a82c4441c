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
  own_layout_whole: 'Mostrar todo o layout',
  own_earlier: 'Antes',
  own_later: 'Depois',
  own_not_updated: 'Não foi possível atualizar',
  own_no_gateway:
    'Este dispositivo ainda não está conectado a nenhum gateway, então não há rede para configurar.',
  own_phone_cannot_set_up:
    'Este celular não consegue configurar dispositivos. O dispositivo continua na sua casa; use outro celular para deixá-lo online.',
  own_takes_longer:
    'Está demorando mais que o normal. Você pode continuar esperando ou parar e ver o que pode ajudar.',
  own_business_not_added: 'Não foi possível adicionar a empresa',
  own_business_no_access: 'A empresa ainda não pode ver sua casa',
  own_business_has_access: 'A empresa talvez ainda possa ver sua casa',
  own_business_not_removed: 'Não foi possível remover a empresa',
  own_share_no_role: 'Não foi possível atribuir a função',
  own_share_not_open: 'A função foi atribuída, mas a casa ainda não foi compartilhada',
  own_try_again: 'Tente de novo: o que já foi feito não se repete.',
  own_stop_waiting: 'Parar de esperar',
  own_plant_azimuth_tip: 'A direção para a qual os módulos estão voltados: 180° é o sul.',
  own_plant_company: 'Empresa do proprietário',
  own_plant_cost: 'Custo de construção',
  own_plant_elsewhere: 'O ponto no mapa fica em outra região. Está certo?',
  own_plant_id: 'ID da casa',
  own_plant_owner: 'Proprietário',
  own_plant_refund: 'Parcela diária',
  own_plant_region_open: 'Dá para indicar a região com mais precisão. Deixar assim?',
  own_plant_subsidy: 'Subsídio por kWh',
  own_plant_tilt_tip: 'O ângulo entre os módulos e o chão.',
  own_plant_type: 'Tipo de instalação',
  own_plant_type_tip: 'Onde os módulos estão instalados.',
  own_no_house: 'Escolha primeiro uma casa: o dispositivo será adicionado a ela.',
  own_module_upright: 'Vertical',
  own_module_lying: 'Horizontal',
  own_layout_not_saved: 'Nada foi salvo ainda. Suas alterações continuam aqui.',
  own_layout_wiring_not_saved: 'Os dispositivos foram salvos; as conexões elétricas, ainda não.',
  own_layout_not_checked:
    'Não foi possível verificar se a sua casa já tem um layout, por isso nada foi salvo. Tente de novo.',
  own_optimizer_history_left:
    'O histórico do otimizador antigo não será transferido para o novo. Não será possível fazer isso depois.',
  own_optimizer_leave_history: 'Não transferir',
  own_rate_per_kwh: 'XX centavos de euro/kWh',
  own_rate_basic_price: '+ preço básico: XX EUR/mês',
  own_rate_question_day: 'O preço da energia da sua casa muda ao longo do dia?',
  own_rate_question_weekday: 'O preço da energia da sua casa é diferente em dias úteis e feriados?',
  own_rate_question_month: 'O preço da energia da sua casa sobe ao longo do mês conforme o consumo aumenta?',
  own_rate_question_year:
    'O preço da energia da sua casa sobe ao longo do ano de acordo com o consumo total?',
  own_rate_question_season: 'O preço da energia da sua casa varia conforme a estação do ano?',
  own_schedule_timer: 'X1X · X3X às X2X',
  own_supply_mode_preview: 'Apenas para comparação: nada muda na sua casa.',
};
