import type { OwnTable } from './en';

export const ownSl: OwnTable = {
  own_house_unprotected:
    'Dom je ustvarjen, vendar še ni zaščiten: podjetja, ki poznajo serijsko številko naprave, bi ga lahko videla.',
  own_map_locate: 'Kje sem?',
  own_map_satellite: 'Satelitski pogled',
  own_map_zoom_in: 'Približaj',
  own_map_zoom_out: 'Oddalji',
  own_consent_not_saved:
    'Vašega soglasja ni bilo mogoče shraniti. Naprava deluje; aplikacija vas bo vprašala znova.',
  own_nmi_mistyped: 'V tem NMI je tipkarska napaka. Primerjajte ga z računom za elektriko.',
  own_no_answer_yet: 'Odgovora še ni. Lahko nadaljujete; vaša sprememba lahko še začne veljati.',
  own_not_updated: 'Posodobitev ni uspela',
  own_phone_cannot_set_up:
    'Ta telefon ne more nastaviti naprav. Naprava ostane v domu; v omrežje jo povežite z drugim telefonom.',
  own_takes_longer:
    'To traja dlje kot običajno. Lahko počakate ali pa prekinete in preverite, kaj lahko pomaga.',
  own_stop_waiting: 'Ne čakaj več',
  own_earlier: 'Prej',
  own_later: 'Pozneje',
};
