import type { OwnTable } from './en';

export const ownNl: OwnTable = {
  own_house_unprotected:
    'Uw woning is aangemaakt, maar nog niet beveiligd: bedrijven die het serienummer van een apparaat kennen, kunnen deze zien.',
  own_map_locate: 'Waar ben ik?',
  own_map_satellite: 'Satellietweergave',
  own_map_zoom_in: 'Inzoomen',
  own_map_zoom_out: 'Uitzoomen',
  own_consent_not_saved:
    'Uw toestemming kon niet worden opgeslagen. Het apparaat werkt wel; de app vraagt het u later opnieuw.',
  own_nmi_mistyped: 'Deze NMI bevat een typefout. Vergelijk het nummer met uw energierekening.',
  own_no_answer_yet:
    'Nog steeds geen antwoord. U kunt verdergaan; uw wijziging kan alsnog worden doorgevoerd.',
  own_layout_whole: 'Het hele legplan tonen',
  own_earlier: 'Vorige periode',
  own_later: 'Volgende periode',
  own_not_updated: 'Bijwerken is mislukt',
  own_no_gateway:
    'Dit apparaat is nog niet met een gateway verbonden, dus er is geen netwerk om in te stellen.',
  own_phone_cannot_set_up:
    'Deze telefoon kan geen apparaten instellen. Uw apparaat blijft in de woning; breng het met een andere telefoon online.',
  own_takes_longer:
    'Dit duurt langer dan normaal. U kunt blijven wachten, of stoppen en kijken wat kan helpen.',
  own_business_not_added: 'Het bedrijf kon niet worden toegevoegd',
  own_business_no_access: 'Het bedrijf kan uw woning nog niet zien',
  own_business_has_access: 'Het bedrijf kan uw woning mogelijk nog zien',
  own_business_not_removed: 'Het bedrijf kon niet worden verwijderd',
  own_share_no_role: 'De rol kon niet worden toegekend',
  own_share_not_open: 'De rol is toegekend, maar de woning is nog niet gedeeld',
  own_try_again: 'Probeer het opnieuw: wat al gedaan is, gebeurt niet nog een keer.',
  own_stop_waiting: 'Niet langer wachten',
  own_plant_azimuth_tip: 'De richting waarin de panelen wijzen: 180° is het zuiden.',
  own_plant_company: 'Bedrijf van de eigenaar',
  own_plant_cost: 'Bouwkosten',
  own_plant_elsewhere: 'De plek op de kaart ligt in een andere regio. Klopt dat?',
  own_plant_id: 'ID van de woning',
  own_plant_owner: 'Eigenaar',
  own_plant_refund: 'Aflossing per dag',
  own_plant_region_open: 'De regio kan nauwkeuriger worden gekozen. Zo laten?',
  own_plant_subsidy: 'Subsidie per kWh',
  own_plant_tilt_tip: 'De hoek tussen de panelen en de grond.',
  own_plant_type: 'Soort installatie',
  own_plant_type_tip: 'Waar de panelen staan.',
  own_no_house: 'Kies eerst een woning, daaraan wordt het apparaat toegevoegd.',
  own_module_upright: 'Staand',
  own_module_lying: 'Liggend',
  own_layout_not_saved: 'Er is nog niets opgeslagen. Uw wijzigingen zijn er nog.',
  own_layout_wiring_not_saved: 'De apparaten zijn opgeslagen, de elektrische verbindingen nog niet.',
  own_layout_not_checked:
    'Er kon niet worden nagegaan of uw woning al een legplan heeft. Daarom is er niets opgeslagen. Probeer het opnieuw.',
  own_optimizer_history_left:
    'De historie van de oude optimizer wordt niet overgezet naar de nieuwe. Dat kan later niet alsnog.',
  own_optimizer_leave_history: 'Niet overzetten',
  own_rate_per_kwh: 'XX cent/kWh',
  own_rate_basic_price: '+ basisprijs: XX EUR/maand',
  own_rate_question_day: 'Verandert uw stroomprijs in de loop van de dag?',
  own_rate_question_weekday: 'Verschilt uw stroomprijs tussen werkdagen en feestdagen?',
  own_rate_question_month: 'Stijgt uw stroomprijs in de loop van de maand naarmate u meer verbruikt?',
  own_rate_question_year: 'Stijgt uw stroomprijs in de loop van het jaar met uw totale verbruik?',
  own_rate_question_season: 'Verschilt uw stroomprijs per seizoen?',
  own_schedule_timer: 'X1X · X3X: X2X',
  own_supply_mode_preview: 'Alleen ter vergelijking: er verandert niets in uw woning.',
};
