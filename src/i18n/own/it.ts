import type { OwnTable } from './en';

export const ownIt: OwnTable = {
  own_house_unprotected:
    'La casa è stata creata, ma non è ancora protetta: le aziende che conoscono il numero di serie di un dispositivo potrebbero vederla.',
  own_protection_from: 'Aziende non autorizzate',
  own_protection_on: 'Solo le aziende con cui condividi questa casa possono vederne i dati',
  own_protection_off:
    'Qualsiasi azienda che conosce il numero di serie di un dispositivo può vedere i dati della casa',
  own_house_made_before:
    'La casa era già stata creata al primo tentativo. Controlla qui ciò che hai modificato da allora.',
  own_house_leave: "Non vedrai più questa casa. Per chi l'ha creata non cambia nulla.",
  own_role_elsewhere: 'X1X ha il ruolo “X2X” in altre case. Un nuovo ruolo vale anche lì.',
  own_role_unchecked:
    'Non è stato possibile controllare altre case. Se XX vi ha accesso, un nuovo ruolo vale anche lì.',
  own_house_leave_company:
    "Nessuno nella tua azienda vedrà più questa casa. Solo chi l'ha creata può condividerla di nuovo.",
  own_house_gone: 'Questa casa è stata eliminata o non è più condivisa con te.',
  own_house_switch: "Passa a un'altra casa.",
  own_too_long: 'Al massimo XX caratteri.',
  own_map_locate: 'Dove sono?',
  own_map_satellite: 'Vista satellite',
  own_map_zoom_in: 'Ingrandisci',
  own_map_zoom_out: 'Riduci',
  own_consent_not_saved:
    "Impossibile salvare il tuo consenso. Il dispositivo funziona; l'app te lo chiederà di nuovo.",
  own_nmi_mistyped: 'Questo NMI contiene un errore di battitura. Confrontalo con la bolletta della luce.',
  own_still_waiting: 'Ancora nessuna risposta. Puoi aspettare o andare avanti.',
  own_no_answer_yet:
    'Ancora nessuna risposta. Puoi andare avanti: la modifica potrebbe ancora avere effetto.',
  own_house_created: 'La tua casa “XX” è stata creata',
  own_house_twice:
    'La tua casa “XX” è stata creata due volte perché la connessione si è interrotta. Elimina quella che non ti serve.',
  own_left_done: "L'operazione di prima è stata completata",
  own_left_failed: "L'operazione di prima non è riuscita",
  own_display_saved:
    "Le nuove impostazioni di visualizzazione si applicano dopo il riavvio. Vuoi riavviare l'app ora?",
  own_answer_lost:
    "La connessione si è interrotta prima della risposta. L'operazione potrebbe essere riuscita comunque: controlla prima di riprovare.",
  own_code_used:
    'Il codice di verifica non è più valido. Se un tentativo precedente è rimasto senza risposta, potrebbe essere riuscito: prova prima ad accedere.',
  own_password_earlier:
    "L'operazione di prima è stata completata. Accedi con la password che avevi inserito in quel momento.",
  own_password_either:
    'La nuova password potrebbe essere già valida. Accedi con quella o, se viene rifiutata, con la vecchia. Se nessuna delle due funziona, reimposta la password.',
  own_member_unknown: "Questa persona deve prima registrarsi nell'app.",
  own_server_down: 'Il server non è raggiungibile',
  own_not_saved: 'Impossibile salvare la modifica',
  own_layout_whole: 'Mostra tutto il layout',
  own_layout_hold: 'Per spostare, tieni premuto e trascina.',
  own_layout_no_wiring: 'Nessun collegamento elettrico ancora tracciato',
  own_earlier: 'Periodo precedente',
  own_later: 'Periodo successivo',
  own_hour: 'Ora',
  own_minute: 'Minuti',
  own_seconds: 'XX s',
  own_not_updated: 'Aggiornamento non riuscito',
  own_no_network: 'Senza rete',
  own_phone_cannot_set_up:
    'Questo telefono non può configurare dispositivi. Il dispositivo resta nella casa; usa un altro telefono per metterlo online.',
  own_takes_longer:
    'Ci vuole più tempo del solito. Puoi continuare ad aspettare, oppure interrompere e vedere cosa può aiutare.',
  own_business_not_added: "Impossibile aggiungere l'azienda",
  own_business_no_access: "L'azienda non può ancora vedere la tua casa",
  own_business_has_access: "L'azienda potrebbe ancora vedere la tua casa",
  own_business_not_removed: "Impossibile rimuovere l'azienda",
  own_share_old_role: 'La casa è condivisa, ma ancora con il ruolo precedente',
  own_share_not_open: 'La casa non è ancora condivisa',
  own_try_again: 'Riprova: quello che è già fatto non si ripete.',
  own_stop_waiting: 'Smetti di aspettare',
  own_no_torch: 'Questa fotocamera non ha una luce.',
  own_exact_position:
    'Consenti anche la posizione esatta. Altrimenti il telefono non indica quale Wi-Fi usa.',
  own_phone_no_local: 'Questo telefono non può collegarsi direttamente ai dispositivi.',
  own_plant_azimuth_tip: 'La direzione verso cui sono rivolti i pannelli: 180° è sud.',
  own_plant_company: 'Azienda del proprietario',
  own_plant_cost: "Costo dell'impianto",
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
  own_layout_changed_meanwhile:
    "Il layout salvato è cambiato da quando l'hai aperto. Vuoi sovrascriverlo con il tuo?",
  own_layout_modules: 'Moduli',
  own_layout_connections: 'Collegamenti elettrici',
  own_layout_maybe_saved:
    'Nessuna risposta. Le tue modifiche potrebbero essere già salvate. Qui le vedi ancora.',
  own_layout_still_saving: 'Le tue modifiche di prima sono ancora in fase di salvataggio.',
  own_layout_other_inverter:
    'Questa stringa è già collegata a un altro inverter. Vuoi collegarla a quello selezionato?',
  own_layout_same_string: 'Questo modulo appartiene alla stessa stringa?',
  own_optimizer_in_place: 'Il nuovo ottimizzatore ha già un posto sul tetto. Quel posto resterebbe vuoto.',
  own_settings_changed_meanwhile:
    'Le impostazioni salvate sono cambiate da quando le hai aperte. Vuoi sovrascriverle con le tue?',
  own_schedule_saved: 'Il programma è salvato, ma il dispositivo non lo segue ancora.',
  own_plan_over_night: 'Dividi la notte a mezzanotte in due fasce orarie.',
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
  own_no_position: 'Impossibile determinare la tua posizione. Riprova.',
  own_check_unavailable: 'La verifica di sicurezza non è al momento disponibile.',
  own_no_navigation_app: "Su questo telefono non c'è nessuna app di navigazione.",
  own_map_app_baidu: 'Baidu Maps',
  own_map_app_amap: 'Amap',
  own_map_app_google: 'Google Maps',
  own_map_app_tencent: 'Tencent Maps',
  own_map_app_apple: 'Apple Maps',
};
