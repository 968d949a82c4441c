import type { OwnTable } from './en';

export const ownFr: OwnTable = {
  own_house_unprotected:
    "Votre logement est créé, mais pas encore protégé\u00a0: les entreprises qui connaissent le numéro de série d'un appareil pourraient le voir.",
  own_map_locate: 'Où suis-je\u00a0?',
  own_map_satellite: 'Vue satellite',
  own_map_zoom_in: 'Zoomer',
  own_map_zoom_out: 'Dézoomer',
  own_consent_not_saved:
    "Impossible d'enregistrer votre accord. L'appareil fonctionne\u00a0; l'application vous le redemandera.",
  own_nmi_mistyped: "Ce NMI contient une faute de frappe. Comparez-le avec votre facture d'électricité.",
  own_no_answer_yet:
    'Toujours pas de réponse. Vous pouvez continuer\u00a0; votre modification peut encore être prise en compte.',
  own_not_updated: "Impossible d'actualiser",
  own_phone_cannot_set_up:
    "Ce téléphone ne peut pas configurer d'appareils. Votre appareil reste dans le logement\u00a0; utilisez un autre téléphone pour le mettre en ligne.",
  own_takes_longer:
    "Cela prend plus de temps que d'habitude. Vous pouvez continuer d'attendre, ou arrêter et voir ce qui peut aider.",
  own_stop_waiting: 'Ne plus attendre',
  own_earlier: 'Plus tôt',
  own_later: 'Plus tard',
};
