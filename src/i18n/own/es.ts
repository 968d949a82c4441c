import type { OwnTable } from './en';

export const ownEs: OwnTable = {
  own_house_unprotected:
    'La casa se ha creado, pero aún no está protegida: las empresas que conozcan el número de serie de un dispositivo podrían verla.',
  own_map_locate: '¿Dónde estoy?',
  own_map_satellite: 'Vista de satélite',
  own_map_zoom_in: 'Acercar',
  own_map_zoom_out: 'Alejar',
  own_consent_not_saved:
    'No se ha podido guardar tu consentimiento. El dispositivo funciona; la aplicación te lo volverá a pedir.',
  own_nmi_mistyped: 'Este NMI tiene una errata. Compáralo con tu factura de la luz.',
  own_no_answer_yet: 'Sigue sin haber respuesta. Puedes continuar: el cambio aún puede aplicarse.',
  own_not_updated: 'No se ha podido actualizar',
  own_phone_cannot_set_up:
    'Este móvil no puede configurar dispositivos. El dispositivo sigue en tu casa; usa otro móvil para conectarlo.',
  own_takes_longer:
    'Está tardando más de lo normal. Puedes seguir esperando, o parar y ver qué puede ayudar.',
  own_stop_waiting: 'Dejar de esperar',
  own_earlier: 'Antes',
  own_later: 'Después',
};
