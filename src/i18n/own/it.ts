import type { OwnTable } from './en';

export const ownIt: OwnTable = {
  own_house_unprotected:
    'La casa è stata creata, ma non è ancora protetta: le aziende che conoscono il numero di serie di un dispositivo potrebbero vederla.',
  own_map_locate: 'Dove sono?',
  own_map_satellite: 'Vista satellite',
  own_map_zoom_in: 'Ingrandisci',
  own_map_zoom_out: 'Riduci',
  own_consent_not_saved:
    "Impossibile salvare il tuo consenso. Il dispositivo funziona; l'app te lo chiederà di nuovo.",
  own_nmi_mistyped: 'Questo NMI contiene un errore di battitura. Confrontalo con la bolletta della luce.',
  own_no_answer_yet:
    'Ancora nessuna risposta. Puoi andare avanti: la modifica potrebbe ancora avere effetto.',
  own_not_updated: 'Aggiornamento non riuscito',
  own_phone_cannot_set_up:
    'Questo telefono non può configurare dispositivi. Il dispositivo resta nella casa; usa un altro telefono per metterlo online.',
  own_takes_longer:
    'Ci vuole più tempo del solito. Puoi continuare ad aspettare, oppure interrompere e vedere cosa può aiutare.',
  own_stop_waiting: 'Non aspettare',
  own_earlier: 'Prima',
  own_later: 'Dopo',
};
