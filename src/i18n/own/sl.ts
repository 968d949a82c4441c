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
  own_layout_whole: 'Pokaži celotno razporeditev',
  own_earlier: 'Prej',
  own_later: 'Kasneje',
  own_not_updated: 'Posodobitev ni uspela',
  own_no_gateway: 'Ta naprava še ni povezana z nobenim prehodom, zato ni omrežja, ki bi ga nastavili.',
  own_phone_cannot_set_up:
    'Ta telefon ne more nastaviti naprav. Naprava ostane v domu; v omrežje jo povežite z drugim telefonom.',
  own_takes_longer:
    'To traja dlje kot običajno. Lahko počakate ali pa prekinete in preverite, kaj lahko pomaga.',
  own_business_not_added: 'Podjetja ni bilo mogoče dodati',
  own_business_no_access: 'Podjetje še ne vidi vašega doma',
  own_business_has_access: 'Podjetje morda še vedno vidi vaš dom',
  own_business_not_removed: 'Podjetja ni bilo mogoče odstraniti',
  own_share_no_role: 'Vloge ni bilo mogoče dodeliti',
  own_share_not_open: 'Vloga je dodeljena, vendar dom še ni deljen',
  own_try_again: 'Poskusite znova: kar je že opravljeno, se ne ponovi.',
  own_stop_waiting: 'Nehaj čakati',
  own_plant_azimuth_tip: 'Smer, v katero so obrnjeni moduli: 180° je jug.',
  own_plant_company: 'Podjetje lastnika',
  own_plant_cost: 'Strošek gradnje',
  own_plant_elsewhere: 'Točka na zemljevidu je v drugi regiji. Je tako prav?',
  own_plant_id: 'ID doma',
  own_plant_owner: 'Lastnik',
  own_plant_refund: 'Dnevni obrok',
  own_plant_region_open: 'Regijo lahko izberete natančneje. Želite pustiti tako?',
  own_plant_subsidy: 'Subvencija na kWh',
  own_plant_tilt_tip: 'Kot med moduli in tlemi.',
  own_plant_type: 'Vrsta postavitve',
  own_plant_type_tip: 'Kje so nameščeni moduli.',
  own_no_house: 'Najprej izberite dom, naprava bo dodana vanj.',
  own_module_upright: 'Pokončno',
  own_module_lying: 'Ležeče',
  own_layout_not_saved: 'Nič še ni shranjeno. Vaše spremembe so še vedno tukaj.',
  own_layout_wiring_not_saved: 'Naprave so shranjene, električne povezave pa še ne.',
  own_layout_not_checked:
    'Ni bilo mogoče preveriti, ali vaš dom že ima razporeditev, zato ni nič shranjeno. Poskusite znova.',
  own_optimizer_history_left:
    'Pretekli podatki starega optimizatorja ne bodo preneseni na novega. Pozneje tega ne bo mogoče storiti.',
  own_optimizer_leave_history: 'Ne prenesi',
};
