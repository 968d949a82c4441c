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
  own_layout_whole: 'Mostra tutto il layout',
  own_earlier: 'Prima',
  own_later: 'Dopo',
  own_not_updated: 'Aggiornamento non riuscito',
  own_no_gateway:
    "Questo dispositivo non è ancora collegato a un gateway, quindi non c'è una rete da configurare.",
  own_phone_cannot_set_up:
    'Questo telefono non può configurare dispositivi. Il dispositivo resta nella casa; usa un altro telefono per metterlo online.',
  own_takes_longer:
    'Ci vuole più tempo del solito. Puoi continuare ad aspettare, oppure interrompere e vedere cosa può aiutare.',
  own_business_not_added: "Impossibile aggiungere l'azienda",
  own_business_no_access: "L'azienda non può ancora vedere la tua casa",
  own_business_has_access: "L'azienda potrebbe ancora vedere la tua casa",
  own_business_not_removed: "Impossibile rimuovere l'azienda",
  own_share_no_role: 'Impossibile assegnare il ruolo',
  own_share_not_open: 'Il ruolo è stato assegnato, ma la casa non è ancora condivisa',
  own_try_again: 'Riprova: quello che è già fatto non si ripete.',
  own_stop_waiting: 'Smetti di aspettare',
  own_plant_azimuth_tip: 'La direzione verso cui sono rivolti i pannelli: 180° è sud.',
  own_plant_company: 'Azienda del proprietario',
  own_plant_cost: 'Costo di costruzione',
  own_plant_elsewhere: "Il punto sulla mappa si trova in un'altra regione. È corretto?",
  own_plant_id: 'ID della casa',
  own_plant_owner: 'Proprietario',
  own_plant_refund: 'Rata giornaliera',
  own_plant_region_open: 'La regione si può indicare con più precisione. Vuoi lasciarla così?',
  own_plant_subsidy: 'Incentivo per kWh',
  own_plant_tilt_tip: "L'angolo tra i pannelli e il suolo.",
  own_plant_type: 'Tipo di installazione',
  own_plant_type_tip: 'Dove si trovano i pannelli.',
  own_no_house: 'Scegli prima una casa: il dispositivo verrà aggiunto lì.',
  own_module_upright: 'Verticale',
  own_module_lying: 'Orizzontale',
  own_layout_not_saved: 'Non è stato ancora salvato nulla. Le tue modifiche sono ancora qui.',
  own_layout_wiring_not_saved: 'I dispositivi sono stati salvati, i collegamenti elettrici non ancora.',
  own_layout_not_checked:
    'Non è stato possibile verificare se per il tuo impianto esiste già un layout, quindi non è stato salvato nulla. Riprova.',
  own_optimizer_history_left:
    'I dati storici del vecchio ottimizzatore non passeranno a quello nuovo. Non sarà possibile trasferirli in un secondo momento.',
  own_optimizer_leave_history: 'Non trasferire',
  own_rate_per_kwh: 'XX centesimi/kWh',
  own_rate_basic_price: '+ prezzo base: XX EUR/mese',
  own_rate_question_day: 'Il prezzo della tua energia cambia nel corso della giornata?',
  own_rate_question_weekday: 'Il prezzo della tua energia è diverso tra giorni feriali e festivi?',
  own_rate_question_month: "Il prezzo della tua energia sale nel corso del mese con l'aumentare dei consumi?",
  own_rate_question_year: "Il prezzo della tua energia sale nel corso dell'anno in base ai consumi totali?",
  own_rate_question_season: 'Il prezzo della tua energia cambia in base alla stagione?',
  own_schedule_timer: 'X1X · X3X: X2X',
  own_supply_mode_preview: 'Solo per confronto: nella tua casa non cambia nulla.',
};
