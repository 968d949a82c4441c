import type { OwnTable } from './en';

export const ownPl: OwnTable = {
  own_house_unprotected:
    'Dom został utworzony, ale nie jest jeszcze chroniony: firmy, które znają numer seryjny urządzenia, mogą go zobaczyć.',
  own_map_locate: 'Gdzie jestem?',
  own_map_satellite: 'Widok satelitarny',
  own_map_zoom_in: 'Powiększ',
  own_map_zoom_out: 'Pomniejsz',
  own_consent_not_saved:
    'Nie udało się zapisać Twojej zgody. Urządzenie działa, a aplikacja zapyta Cię ponownie.',
  own_nmi_mistyped: 'W tym NMI jest literówka. Porównaj go z rachunkiem za prąd.',
  own_no_answer_yet:
    'Wciąż nie ma odpowiedzi. Możesz kontynuować: Twoja zmiana może jeszcze zostać zapisana.',
  own_layout_whole: 'Pokaż cały układ',
  own_earlier: 'Wcześniej',
  own_later: 'Później',
  own_not_updated: 'Nie udało się zaktualizować',
  own_no_gateway:
    'To urządzenie nie jest jeszcze połączone z żadną bramką, więc nie ma sieci do skonfigurowania.',
  own_phone_cannot_set_up:
    'Ten telefon nie może konfigurować urządzeń. Urządzenie pozostaje w domu; połącz je z internetem za pomocą innego telefonu.',
  own_takes_longer:
    'To trwa dłużej niż zwykle. Możesz dalej czekać albo przerwać i sprawdzić, co może pomóc.',
  own_business_not_added: 'Nie udało się dodać firmy',
  own_business_no_access: 'Firma nie widzi jeszcze Twojego domu',
  own_business_has_access: 'Firma może nadal widzieć Twój dom',
  own_business_not_removed: 'Nie udało się usunąć firmy',
  own_share_no_role: 'Nie udało się nadać roli',
  own_share_not_open: 'Rola została nadana, ale dom nie jest jeszcze udostępniony',
  own_try_again: 'Spróbuj ponownie: to, co już zrobione, nie wykona się drugi raz.',
  own_stop_waiting: 'Przestań czekać',
  own_plant_azimuth_tip: 'Kierunek, w który zwrócone są panele: 180° to południe.',
  own_plant_company: 'Firma właściciela',
  own_plant_cost: 'Koszt budowy',
  own_plant_elsewhere: 'Punkt na mapie leży w innym regionie. Czy tak ma być?',
  own_plant_id: 'ID domu',
  own_plant_owner: 'Właściciel',
  own_plant_refund: 'Dzienna rata',
  own_plant_region_open: 'Region można wybrać dokładniej. Zostawić jak jest?',
  own_plant_subsidy: 'Dopłata za kWh',
  own_plant_tilt_tip: 'Kąt między panelami a ziemią.',
  own_plant_type: 'Rodzaj instalacji',
  own_plant_type_tip: 'Gdzie zamontowano panele.',
  own_no_house: 'Najpierw wybierz dom, do którego zostanie dodane urządzenie.',
  own_module_upright: 'Pionowo',
  own_module_lying: 'Poziomo',
  own_layout_not_saved: 'Nic nie zostało jeszcze zapisane. Twoje zmiany nadal tu są.',
  own_layout_wiring_not_saved: 'Urządzenia są zapisane, połączenia elektryczne jeszcze nie.',
  own_layout_not_checked:
    'Nie udało się sprawdzić, czy Twój dom ma już układ systemu, więc nic nie zostało zapisane. Spróbuj ponownie.',
  own_optimizer_history_left:
    'Dane historyczne starego optymalizatora nie zostaną przeniesione do nowego. Później nie będzie można tego zrobić.',
  own_optimizer_leave_history: 'Nie przenoś',
  own_rate_per_kwh: 'XX centów/kWh',
  own_rate_basic_price: '+ cena podstawowa: XX EUR/miesiąc',
  own_rate_question_day: 'Czy cena prądu w Twoim domu zmienia się w ciągu dnia?',
  own_rate_question_weekday: 'Czy cena prądu w Twoim domu jest inna w dni robocze i w święta?',
  own_rate_question_month: 'Czy cena prądu w Twoim domu rośnie w ciągu miesiąca wraz ze zużyciem?',
  own_rate_question_year: 'Czy cena prądu w Twoim domu rośnie w ciągu roku wraz z łącznym zużyciem?',
  own_rate_question_season: 'Czy cena prądu w Twoim domu zależy od pory roku?',
  own_schedule_timer: 'X1X · X3X: X2X',
  own_supply_mode_preview: 'Tylko do porównania: w Twoim domu nic się nie zmieni.',
};
