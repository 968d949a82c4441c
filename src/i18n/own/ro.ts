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
  own_not_updated: 'Actualizarea nu a reușit',
  own_phone_cannot_set_up:
    'Acest telefon nu poate configura dispozitive. Dispozitivul rămâne în casa dvs.; folosiți alt telefon pentru a-l pune online.',
  own_takes_longer:
    'Durează mai mult decât de obicei. Puteți aștepta în continuare sau puteți opri și vedea ce ar putea ajuta.',
  own_stop_waiting: 'Nu mai așteptați',
  own_earlier: 'Mai devreme',
  own_later: 'Mai târziu',
};
