import type { OwnTable } from './en';

export const ownEs: OwnTable = {
  own_house_unprotected:
    'La casa se ha creado, pero aún no está protegida: las empresas que conozcan el número de serie de un dispositivo podrían verla.',
  own_map_locate: '¿Dónde estoy?',
  own_map_satellite: 'Vista de satélite',
  own_map_zoom_in: 'Acercar',
  own_map_zoom_out: 'Alejar',
  own_nmi_mistyped: 'Este NMI tiene una errata. Compáralo con tu factura de la luz.',
  own_no_answer_yet: 'Sigue sin haber respuesta. Puedes continuar: el cambio aún puede aplicarse.',
  own_not_updated: 'No se ha podido actualizar',
};
