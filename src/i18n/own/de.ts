import type { OwnTable } from './en';

export const ownDe: OwnTable = {
  own_house_unprotected:
    'Ihre Anlage wurde hinzugefügt, ist aber noch nicht geschützt: Unternehmen, die die Seriennummer eines Geräts kennen, könnten sie sehen.',
  own_map_locate: 'Wo bin ich?',
  own_map_satellite: 'Satellitenansicht',
  own_map_zoom_in: 'Vergrößern',
  own_map_zoom_out: 'Verkleinern',
  own_consent_not_saved:
    'Ihre Zustimmung konnte nicht gespeichert werden. Das Gerät funktioniert; die App fragt Sie später noch einmal.',
  own_nmi_mistyped: 'Dieser NMI enthält einen Tippfehler. Vergleichen Sie ihn mit Ihrer Stromrechnung.',
  own_no_answer_yet: 'Noch keine Antwort. Sie können weitermachen; Ihre Änderung kann noch wirksam werden.',
  own_layout_whole: 'Gesamten Anlagenplan anzeigen',
  own_earlier: 'Früher',
  own_later: 'Später',
  own_not_updated: 'Konnte nicht aktualisiert werden',
  own_no_house: 'Wählen Sie zuerst eine Anlage, zu der das Gerät hinzugefügt werden soll.',
  own_no_gateway:
    'Dieses Gerät ist noch mit keinem Gateway verbunden. Deshalb lässt sich kein Netzwerk einrichten.',
  own_phone_cannot_set_up:
    'Dieses Smartphone kann keine Geräte einrichten. Ihr Gerät bleibt in der Anlage; richten Sie es mit einem anderen Smartphone ein.',
  own_takes_longer:
    'Das dauert länger als üblich. Sie können weiter warten oder abbrechen und nachsehen, was helfen kann.',
  own_business_not_added: 'Das Unternehmen konnte nicht hinzugefügt werden',
  own_business_no_access: 'Das Unternehmen kann Ihre Anlage noch nicht sehen',
  own_business_has_access: 'Das Unternehmen kann Ihre Anlage möglicherweise weiterhin sehen',
  own_business_not_removed: 'Das Unternehmen konnte nicht entfernt werden',
  own_share_no_role: 'Die Rolle konnte nicht vergeben werden',
  own_share_not_open: 'Die Rolle ist vergeben, aber die Anlage ist noch nicht freigegeben',
  own_try_again: 'Bitte versuchen Sie es erneut. Was schon erledigt ist, wird nicht doppelt ausgeführt.',
  own_stop_waiting: 'Nicht länger warten',
  own_plant_azimuth_tip: 'Die Richtung, in die die Module zeigen: 180° ist Süden.',
  own_plant_company: 'Unternehmen des Eigentümers',
  own_plant_cost: 'Anlagenkosten',
  own_plant_elsewhere: 'Der Ort auf der Karte liegt in einer anderen Region. Stimmt das?',
  own_plant_id: 'Anlagen-ID',
  own_plant_owner: 'Eigentümer',
  own_plant_refund: 'Tägliche Rückzahlung',
  own_plant_region_open: 'Sie können die Region noch genauer angeben. Trotzdem so lassen?',
  own_plant_subsidy: 'Förderung pro kWh',
  own_plant_tilt_tip: 'Der Winkel zwischen Modulen und Boden.',
  own_plant_type: 'Art der Installation',
  own_plant_type_tip: 'Wo die Module montiert sind.',
  own_module_upright: 'Hochkant',
  own_module_lying: 'Quer',
  own_layout_not_saved: 'Es wurde noch nichts gespeichert. Ihre Änderungen sind noch da.',
  own_layout_wiring_not_saved: 'Die Geräte sind gespeichert, die Verschaltung noch nicht.',
  own_layout_not_checked:
    'Es ließ sich nicht prüfen, ob es für Ihre Anlage schon einen Anlagenplan gibt. Deshalb wurde nichts gespeichert. Bitte versuchen Sie es erneut.',
  own_optimizer_history_left:
    'Die Daten des alten Optimierers werden nicht auf den neuen übertragen. Das lässt sich später nicht nachholen.',
  own_optimizer_leave_history: 'Nicht übertragen',
};
