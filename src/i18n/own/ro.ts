import type { OwnTable } from './en';

export const ownRo: OwnTable = {
  own_house_unprotected:
    'Casa a fost creată, dar nu este încă protejată: firmele care cunosc numărul de serie al unui dispozitiv ar putea să o vadă.',
  own_map_locate: 'Unde sunt?',
  own_map_satellite: 'Vedere din satelit',
  own_map_zoom_in: 'Mărire',
  own_map_zoom_out: 'Micșorare',
  own_consent_not_saved:
    'Acordul dvs. nu a putut fi salvat. Dispozitivul funcționează; aplicația vă va întreba din nou.',
  own_nmi_mistyped: 'Acest NMI conține o greșeală de tastare. Comparați-l cu factura de energie electrică.',
  own_no_answer_yet: 'Încă nu există răspuns. Puteți continua; modificarea se poate aplica mai târziu.',
  own_layout_whole: 'Afișați toată schema',
  own_earlier: 'Mai devreme',
  own_later: 'Mai târziu',
  own_not_updated: 'Actualizarea nu a reușit',
  own_no_gateway:
    'Acest dispozitiv nu este conectat încă la niciun gateway, deci nu există o rețea de configurat.',
  own_phone_cannot_set_up:
    'Acest telefon nu poate configura dispozitive. Dispozitivul rămâne în casa dvs.; folosiți alt telefon pentru a-l pune online.',
  own_takes_longer:
    'Durează mai mult decât de obicei. Puteți aștepta în continuare sau puteți renunța și vedea ce ar putea ajuta.',
  own_business_not_added: 'Firma nu a putut fi adăugată',
  own_business_no_access: 'Firma nu vă poate vedea încă locuința',
  own_business_has_access: 'Este posibil ca firma să vă vadă în continuare locuința',
  own_business_not_removed: 'Firma nu a putut fi eliminată',
  own_share_no_role: 'Rolul nu a putut fi atribuit',
  own_share_not_open: 'Rolul a fost atribuit, dar casa nu este încă partajată',
  own_try_again: 'Încercați din nou: ce s-a făcut deja nu se repetă.',
  own_stop_waiting: 'Nu mai așteptați',
  own_plant_azimuth_tip: 'Direcția în care sunt orientate panourile: 180° înseamnă sud.',
  own_plant_company: 'Firma proprietarului',
  own_plant_cost: 'Cost de construcție',
  own_plant_elsewhere: 'Punctul de pe hartă se află în altă regiune. Este corect?',
  own_plant_id: 'ID-ul casei',
  own_plant_owner: 'Proprietar',
  own_plant_refund: 'Rată zilnică',
  own_plant_region_open: 'Regiunea poate fi aleasă mai exact. O lăsați așa?',
  own_plant_subsidy: 'Subvenție pe kWh',
  own_plant_tilt_tip: 'Unghiul dintre panouri și sol.',
  own_plant_type: 'Tipul instalației',
  own_plant_type_tip: 'Unde sunt montate panourile.',
  own_no_house: 'Alegeți mai întâi o locuință: dispozitivul va fi adăugat acolo.',
  own_module_upright: 'Vertical',
  own_module_lying: 'Orizontal',
  own_layout_not_saved: 'Nu s-a salvat încă nimic. Modificările dvs. sunt în continuare aici.',
  own_layout_wiring_not_saved: 'Dispozitivele sunt salvate, conexiunile electrice încă nu.',
  own_layout_not_checked:
    'Nu s-a putut verifica dacă locuința dvs. are deja o schemă, așa că nu s-a salvat nimic. Încercați din nou.',
  own_optimizer_history_left:
    'Datele optimizatorului vechi nu vor fi mutate la cel nou. Mai târziu nu se mai poate face acest lucru.',
  own_optimizer_leave_history: 'Nu le mutați',
  own_rate_per_kwh: 'XX cenți/kWh',
  own_rate_basic_price: '+ preț de bază: XX EUR/lună',
  own_rate_question_day: 'Prețul energiei pentru casa dvs. se schimbă pe parcursul zilei?',
  own_rate_question_weekday: 'Prețul energiei pentru casa dvs. diferă între zilele lucrătoare și sărbători?',
  own_rate_question_month: 'Prețul energiei pentru casa dvs. crește pe parcursul lunii, odată cu consumul?',
  own_rate_question_year:
    'Prețul energiei pentru casa dvs. crește pe parcursul anului, în funcție de consumul total?',
  own_rate_question_season: 'Prețul energiei pentru casa dvs. variază în funcție de anotimp?',
  own_schedule_timer: 'X1X, X3X la X2X',
  own_supply_mode_preview: 'Doar pentru comparație: în casa dvs. nu se schimbă nimic.',
};
