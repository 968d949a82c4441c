import type { OwnTable } from './en';

export const ownNl: OwnTable = {
  own_house_unprotected:
    'Uw woning is aangemaakt, maar nog niet beveiligd: bedrijven die het serienummer van een apparaat kennen, kunnen deze zien.',
  own_map_locate: 'Waar ben ik?',
  own_map_satellite: 'Satellietweergave',
  own_map_zoom_in: 'Inzoomen',
  own_map_zoom_out: 'Uitzoomen',
  own_consent_not_saved:
    'Uw toestemming kon niet worden opgeslagen. Het apparaat werkt; de app vraagt het u opnieuw.',
  own_nmi_mistyped: 'Dit NMI bevat een typefout. Vergelijk het met uw energierekening.',
  own_no_answer_yet:
    'Nog steeds geen antwoord. U kunt verdergaan; uw wijziging kan alsnog worden doorgevoerd.',
  own_not_updated: 'Bijwerken is mislukt',
  own_phone_cannot_set_up:
    'Deze telefoon kan geen apparaten instellen. Uw apparaat blijft in de woning; breng het met een andere telefoon online.',
  own_takes_longer:
    'Dit duurt langer dan gewoonlijk. U kunt blijven wachten, of stoppen en bekijken wat kan helpen.',
  own_stop_waiting: 'Niet langer wachten',
  own_earlier: 'Eerder',
  own_later: 'Later',
};
