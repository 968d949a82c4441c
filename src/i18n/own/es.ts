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
  own_layout_whole: 'Ver toda la distribución',
  own_earlier: 'Antes',
  own_later: 'Después',
  own_not_updated: 'No se ha podido actualizar',
  own_no_house: 'Elige primero una casa: el dispositivo se añadirá a ella.',
  own_no_gateway:
    'Este dispositivo aún no está conectado a ninguna pasarela, así que no hay red que configurar.',
  own_phone_cannot_set_up:
    'Este móvil no puede configurar dispositivos. El dispositivo sigue en tu casa; usa otro móvil para configurarlo.',
  own_takes_longer:
    'Está tardando más de lo normal. Puedes seguir esperando, o parar y ver qué puede ayudar.',
  own_business_not_added: 'No se ha podido añadir la empresa',
  own_business_no_access: 'La empresa aún no puede ver tu casa',
  own_business_has_access: 'Es posible que la empresa siga viendo tu casa',
  own_business_not_removed: 'No se ha podido quitar la empresa',
  own_share_no_role: 'No se ha podido asignar el rol',
  own_share_not_open: 'El rol está asignado, pero la casa aún no se ha compartido',
  own_try_again: 'Inténtalo de nuevo: lo que ya está hecho no se repite.',
  own_stop_waiting: 'Dejar de esperar',
  own_plant_azimuth_tip: 'La dirección a la que miran los paneles: 180° es el sur.',
  own_plant_company: 'Empresa del propietario',
  own_plant_cost: 'Coste de la instalación',
  own_plant_elsewhere: 'El punto del mapa está en otra región. ¿Es correcto?',
  own_plant_id: 'ID de la casa',
  own_plant_owner: 'Propietario',
  own_plant_refund: 'Devolución diaria',
  own_plant_region_open: 'Puedes indicar la región con más detalle. ¿Dejarla así?',
  own_plant_subsidy: 'Subvención por kWh',
  own_plant_tilt_tip: 'El ángulo entre los paneles y el suelo.',
  own_plant_type: 'Tipo de instalación',
  own_plant_type_tip: 'Dónde están los paneles.',
  own_module_upright: 'Vertical',
  own_module_lying: 'Horizontal',
  own_layout_not_saved: 'Aún no se ha guardado nada. Tus cambios siguen aquí.',
  own_layout_wiring_not_saved: 'Los dispositivos se han guardado; las conexiones eléctricas, todavía no.',
  own_layout_not_checked:
    'No se ha podido comprobar si tu casa ya tiene una distribución, así que no se ha guardado nada. Inténtalo de nuevo.',
  own_optimizer_history_left:
    'El historial del optimizador original no pasará al nuevo. Más adelante ya no se podrá hacer.',
  own_optimizer_leave_history: 'No pasar los datos',
};
