import type { OwnTable } from './en';

export const ownSl: OwnTable = {
  own_house_unprotected:
    'Dom je ustvarjen, vendar še ni zaščiten: podjetja, ki poznajo serijsko številko naprave, bi ga lahko videla.',
  own_map_locate: 'Kje sem?',
  own_map_satellite: 'Satelitski pogled',
  own_map_zoom_in: 'Približaj',
  own_map_zoom_out: 'Oddalji',
  own_nmi_mistyped: 'V tem NMI je tipkarska napaka. Primerjajte ga z računom za elektriko.',
  own_no_answer_yet: 'Odgovora še ni. Lahko nadaljujete; vaša sprememba lahko še začne veljati.',
  own_not_updated: 'Posodobitev ni uspela',
};
