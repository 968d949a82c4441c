import type { OwnTable } from './en';

export const ownEs: OwnTable = {
  own_house_unprotected:
    'La casa se ha creado, pero aún no está protegida: las empresas que conozcan el número de serie de un dispositivo podrían verla.',
  own_protection_from: 'Empresas no autorizadas',
  own_protection_on: 'Solo las empresas con las que compartes esta casa pueden ver sus datos',
  own_protection_off:
    'Cualquier empresa que conozca el número de serie de un dispositivo puede ver los datos de la casa',
  own_house_made_before:
    'La casa ya se había creado en el primer intento. Comprueba aquí lo que has cambiado desde entonces.',
  own_house_leave: 'Dejarás de ver esta casa. Para quien la creó no cambia nada.',
  own_role_elsewhere: 'X1X tiene el rol «X2X» en otras casas. Un rol nuevo también se aplica allí.',
  own_role_unchecked:
    'No se pudieron comprobar otras casas. Si X1X tiene acceso a ellas, un rol nuevo también se aplica allí.',
  own_house_leave_company:
    'Toda tu empresa dejará de ver esta casa. Solo quien la creó puede volver a compartirla.',
  own_house_gone: 'Esta casa se ha eliminado o ya no se comparte contigo.',
  own_house_switch: 'Cambia a otra casa.',
  own_too_long: 'Como máximo, XX caracteres.',
  own_map_locate: '¿Dónde estoy?',
  own_map_satellite: 'Vista de satélite',
  own_map_zoom_in: 'Acercar',
  own_map_zoom_out: 'Alejar',
  own_consent_not_saved:
    'No se ha podido guardar tu consentimiento. El dispositivo funciona; la app te lo volverá a pedir.',
  own_nmi_mistyped: 'Este NMI tiene una errata. Compáralo con tu factura de la luz.',
  own_still_waiting: 'Sigue sin haber respuesta. Puedes esperar o continuar.',
  own_no_answer_yet: 'Sigue sin haber respuesta. Puedes continuar: el cambio aún puede aplicarse.',
  own_house_created: 'Se ha creado tu casa «XX»',
  own_house_twice:
    'Tu casa «XX» se ha creado dos veces porque se cortó la conexión. Elimina la que no necesites.',
  own_left_done: 'La operación de antes ya ha terminado',
  own_left_failed: 'La operación de antes no ha funcionado',
  own_display_saved:
    'Los nuevos ajustes de pantalla se aplicarán al reiniciar. ¿Quieres reiniciar la aplicación ahora?',
  own_answer_lost:
    'La conexión se cortó antes de recibir respuesta. Puede que se haya hecho igualmente: compruébalo antes de volver a intentarlo.',
  own_code_used:
    'Tu código de verificación ya no es válido. Si un intento anterior quedó sin respuesta, puede que funcionara: prueba primero a iniciar sesión.',
  own_password_earlier:
    'La operación de antes ya ha terminado. Inicia sesión con la contraseña que introdujiste entonces.',
  own_password_either:
    'Puede que tu nueva contraseña ya sea válida. Inicia sesión con ella o, si no se acepta, con la anterior.',
  own_member_unknown: 'Esta persona tiene que crear antes una cuenta en la app.',
  own_not_saved: 'No se ha podido guardar el cambio',
  own_layout_whole: 'Ver toda la distribución',
  own_layout_hold: 'Para mover, mantén pulsado y arrastra.',
  own_layout_no_wiring: 'Aún no se ha dibujado ninguna conexión eléctrica',
  own_earlier: 'Periodo anterior',
  own_later: 'Periodo siguiente',
  own_hour: 'Hora',
  own_minute: 'Minuto',
  own_seconds: 'XX s',
  own_not_updated: 'No se ha podido actualizar',
  own_no_house: 'Elige primero una casa: el dispositivo se añadirá a ella.',
  own_no_network: 'Aún sin red',
  own_phone_cannot_set_up:
    'Este móvil no puede configurar dispositivos. El dispositivo sigue en tu casa; usa otro móvil para configurarlo.',
  own_takes_longer:
    'Está tardando más de lo normal. Puedes seguir esperando, o parar y ver qué puede ayudar.',
  own_business_not_added: 'No se ha podido añadir la empresa',
  own_business_no_access: 'La empresa aún no puede ver tu casa',
  own_business_has_access: 'Es posible que la empresa siga viendo tu casa',
  own_business_not_removed: 'No se ha podido quitar la empresa',
  own_share_old_role: 'La casa se ha compartido, pero todavía con el rol anterior',
  own_share_not_open: 'La casa aún no se ha compartido',
  own_try_again: 'Inténtalo de nuevo: lo que ya está hecho no se repite.',
  own_stop_waiting: 'Dejar de esperar',
  own_no_torch: 'Esta cámara no tiene luz.',
  own_phone_no_local: 'Este móvil no puede conectarse directamente a los dispositivos.',
  own_plant_azimuth_tip: 'La dirección a la que miran los paneles: 180° es el sur.',
  own_plant_company: 'Empresa del propietario',
  own_plant_cost: 'Coste de la instalación',
  own_plant_elsewhere: 'El punto del mapa está en otra región. ¿Es correcto?',
  own_plant_id: 'ID de la casa',
  own_plant_owner: 'Propietario',
  own_plant_refund: 'Cuota diaria',
  own_plant_region_open: 'Puedes indicar la región con más detalle. ¿Dejarla así?',
  own_plant_subsidy: 'Subvención por kWh',
  own_plant_tilt_tip: 'El ángulo entre los paneles y el suelo.',
  own_plant_type: 'Tipo de instalación',
  own_plant_type_tip: 'Dónde están los paneles.',
  own_module_upright: 'Vertical',
  own_module_lying: 'Horizontal',
  own_layout_not_saved: 'Aún no se ha guardado nada. Tus cambios siguen aquí.',
  own_layout_wiring_not_saved: 'Los dispositivos se han guardado; las conexiones eléctricas, todavía no.',
  own_layout_changed_meanwhile:
    'La distribución guardada ha cambiado desde que la abriste. ¿Quieres reemplazarla por la tuya?',
  own_layout_modules: 'Paneles',
  own_layout_connections: 'Conexiones eléctricas',
  own_layout_maybe_saved:
    'No hay respuesta. Puede que tus cambios ya se hayan guardado. Aquí sigues viéndolos.',
  own_layout_still_saving: 'Tus cambios de antes aún se están guardando.',
  own_layout_other_inverter:
    'Esta serie ya está conectada a otro inversor. ¿Quieres conectarla al seleccionado?',
  own_layout_next_string:
    'Esta serie está conectada a su inversor. ¿Empieza la siguiente serie con este panel?',
  own_optimizer_in_place: 'El optimizador nuevo ya tiene un lugar en el tejado. Ese lugar quedaría vacío.',
  own_settings_changed_meanwhile:
    'Los ajustes guardados han cambiado desde que los abriste. ¿Quieres reemplazarlos por los tuyos?',
  own_schedule_saved: 'Tu programación está guardada, pero el dispositivo aún no la sigue.',
  own_plan_over_night: 'Divide la noche a medianoche en dos tramos.',
  own_optimizer_history_left:
    'El historial del optimizador original no pasará al nuevo. Más adelante ya no se podrá hacer.',
  own_optimizer_leave_history: 'No pasar los datos',
  own_rate_per_kwh: 'XX céntimos/kWh',
  own_rate_basic_price: '+ precio base: XX EUR/mes',
  own_rate_question_day: '¿Cambia el precio de tu luz a lo largo del día?',
  own_rate_question_weekday: '¿Cambia el precio de tu luz entre los días laborables y los festivos?',
  own_rate_question_month: '¿Sube el precio de tu luz a lo largo del mes a medida que aumenta el consumo?',
  own_rate_question_year: '¿Sube el precio de tu luz a lo largo del año según el consumo total?',
  own_rate_question_season: '¿Cambia el precio de tu luz según la estación del año?',
  own_schedule_timer: 'X1X · X3X: X2X',
  own_supply_mode_preview: 'Solo para comparar: no se cambia nada en tu casa.',
  own_no_position: 'No se ha podido determinar tu ubicación. Inténtalo de nuevo.',
  own_check_unavailable: 'La verificación de seguridad no está disponible en este momento.',
  own_no_navigation_app: 'No hay ninguna app de navegación en este móvil.',
  own_map_app_baidu: 'Baidu Maps',
  own_map_app_amap: 'Amap',
  own_map_app_google: 'Google Maps',
  own_map_app_tencent: 'Tencent Maps',
  own_map_app_apple: 'Apple Maps',
};
