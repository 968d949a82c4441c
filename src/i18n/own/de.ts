import type { OwnTable } from './en';

export const ownDe: OwnTable = {
  own_house_unprotected:
    'Ihre Anlage ist angelegt, aber noch nicht geschützt: Firmen, die die Seriennummer eines Geräts kennen, könnten sie sehen.',
  own_map_locate: 'Wo bin ich?',
  own_map_satellite: 'Satellitenansicht',
  own_map_zoom_in: 'Vergrößern',
  own_map_zoom_out: 'Verkleinern',
  own_consent_not_saved:
    'Ihre Zustimmung konnte nicht gespeichert werden. Das Gerät funktioniert; die App fragt Sie noch einmal.',
  own_nmi_mistyped: 'Diese NMI enthält einen Tippfehler. Vergleichen Sie sie mit Ihrer Stromrechnung.',
  own_no_answer_yet: 'Noch keine Antwort. Sie können weitermachen; Ihre Änderung kann noch wirksam werden.',
  own_not_updated: 'Konnte nicht aktualisiert werden',
  own_phone_cannot_set_up:
    'Dieses Smartphone kann keine Geräte einrichten. Ihr Gerät bleibt in der Anlage; bringen Sie es mit einem anderen Smartphone online.',
  own_takes_longer:
    'Das dauert länger als üblich. Sie können weiter warten oder abbrechen und nachsehen, was helfen kann.',
  own_stop_waiting: 'Nicht länger warten',
  own_earlier: 'Früher',
  own_later: 'Später',
};
