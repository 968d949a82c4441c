import type { OwnTable } from './en';

export const ownIt: OwnTable = {
  own_house_unprotected:
    'La casa è stata creata, ma non è ancora protetta: le aziende che conoscono il numero di serie di un dispositivo potrebbero vederla.',
  own_map_locate: 'Dove sono?',
  own_map_satellite: 'Vista satellite',
  own_map_zoom_in: 'Ingrandisci',
  own_map_zoom_out: 'Riduci',
  own_nmi_mistyped: 'Questo NMI contiene un errore di battitura. Confrontalo con la bolletta della luce.',
  own_no_answer_yet:
    'Ancora nessuna risposta. Puoi andare avanti: la modifica potrebbe ancora avere effetto.',
  own_not_updated: 'Aggiornamento non riuscito',
};
