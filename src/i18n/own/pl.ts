import type { OwnTable } from './en';

export const ownPl: OwnTable = {
  own_house_unprotected:
    'Dom został utworzony, ale nie jest jeszcze chroniony: firmy, które znają numer seryjny urządzenia, mogą go zobaczyć.',
  own_protection_from: 'Nieupoważnione firmy',
  own_protection_on: 'Dane tego domu widzą tylko firmy, którym go udostępniasz',
  own_protection_off: 'Dane tego domu może zobaczyć każda firma, która zna numer seryjny urządzenia',
  own_house_made_before:
    'Dom został utworzony już przy pierwszej próbie. Sprawdź tutaj, co od tego czasu zmieniono.',
  own_house_leave:
    'Ten dom nie będzie już widoczny u Ciebie. Dla osoby, która go utworzyła, nic się nie zmieni.',
  own_role_elsewhere: 'X1X ma w innych domach rolę „X2X”. Nowa rola będzie obowiązywać także tam.',
  own_role_unchecked:
    'Nie udało się sprawdzić innych domów. Jeśli X1X ma do nich dostęp, nowa rola będzie obowiązywać także tam.',
  own_house_leave_company:
    'Nikt w Twojej firmie nie będzie już widzieć tego domu. Ponownie udostępnić go może tylko osoba, która go utworzyła.',
  own_house_gone: 'Ten dom został usunięty lub nie jest już Ci udostępniany.',
  own_house_switch: 'Przejdź do innego domu.',
  own_too_long: 'Maksymalnie XX znaków.',
  own_map_locate: 'Gdzie jestem?',
  own_map_satellite: 'Widok satelitarny',
  own_map_zoom_in: 'Powiększ',
  own_map_zoom_out: 'Pomniejsz',
  own_consent_not_saved:
    'Nie udało się zapisać Twojej zgody. Urządzenie działa, a aplikacja zapyta Cię ponownie.',
  own_nmi_mistyped: 'W tym NMI jest literówka. Porównaj go z rachunkiem za prąd.',
  own_still_waiting: 'Wciąż nie ma odpowiedzi. Możesz poczekać albo kontynuować.',
  own_no_answer_yet:
    'Wciąż nie ma odpowiedzi. Możesz kontynuować: Twoja zmiana może jeszcze zostać zapisana.',
  own_house_created: 'Dom „XX” został utworzony',
  own_house_twice:
    'Dom „XX” został utworzony dwa razy, bo połączenie zostało przerwane. Usuń ten, którego nie potrzebujesz.',
  own_left_done: 'Wcześniejsza operacja już się zakończyła',
  own_left_failed: 'Wcześniejsza operacja się nie udała',
  own_display_saved:
    'Nowe ustawienia wyświetlania zaczną działać po ponownym uruchomieniu. Uruchomić aplikację ponownie teraz?',
  own_answer_lost:
    'Połączenie zostało przerwane przed otrzymaniem odpowiedzi. Operacja mogła się mimo to udać: sprawdź, zanim spróbujesz ponownie.',
  own_code_used:
    'Kod weryfikacyjny stracił ważność. Jeśli wcześniejsza próba pozostała bez odpowiedzi, mogła się udać: najpierw spróbuj się zalogować.',
  own_password_earlier:
    'Wcześniejsza operacja już się zakończyła. Zaloguj się hasłem, które zostało wtedy wprowadzone.',
  own_password_either:
    'Możliwe, że nowe hasło już obowiązuje. Zaloguj się nim, a jeśli zostanie odrzucone, użyj starego.',
  own_member_unknown: 'Ta osoba musi się najpierw zarejestrować w aplikacji.',
  own_not_saved: 'Nie udało się zapisać zmiany',
  own_layout_whole: 'Pokaż cały układ',
  own_layout_hold: 'Aby przesunąć, przytrzymaj i przeciągnij.',
  own_layout_no_wiring: 'Nie narysowano jeszcze żadnych połączeń elektrycznych',
  own_earlier: 'Poprzedni okres',
  own_later: 'Następny okres',
  own_hour: 'Godzina',
  own_minute: 'Minuta',
  own_seconds: 'XX s',
  own_not_updated: 'Nie udało się zaktualizować',
  own_no_network: 'Bez sieci',
  own_phone_cannot_set_up:
    'Ten telefon nie może konfigurować urządzeń. Urządzenie pozostaje w domu; połącz je z internetem za pomocą innego telefonu.',
  own_takes_longer:
    'To trwa dłużej niż zwykle. Możesz dalej czekać albo przerwać i sprawdzić, co może pomóc.',
  own_business_not_added: 'Nie udało się dodać firmy',
  own_business_no_access: 'Firma nie widzi jeszcze Twojego domu',
  own_business_has_access: 'Firma może nadal widzieć Twój dom',
  own_business_not_removed: 'Nie udało się usunąć firmy',
  own_share_old_role: 'Dom jest udostępniony, ale nadal z poprzednią rolą',
  own_share_not_open: 'Dom nie jest jeszcze udostępniony',
  own_try_again: 'Spróbuj ponownie: to, co już zrobione, nie wykona się drugi raz.',
  own_stop_waiting: 'Przestań czekać',
  own_no_torch: 'Ten aparat nie ma latarki.',
  own_phone_no_local: 'Ten telefon nie może połączyć się bezpośrednio z urządzeniami.',
  own_plant_azimuth_tip: 'Kierunek, w który zwrócone są panele: 180° to południe.',
  own_plant_company: 'Firma właściciela',
  own_plant_cost: 'Koszt instalacji',
  own_plant_elsewhere: 'Punkt na mapie leży w innym regionie. Czy tak ma być?',
  own_plant_id: 'ID domu',
  own_plant_owner: 'Właściciel',
  own_plant_refund: 'Dzienna rata',
  own_plant_region_open: 'Region można wybrać dokładniej. Zostawić jak jest?',
  own_plant_subsidy: 'Dopłata do kWh',
  own_plant_tilt_tip: 'Kąt między panelami a ziemią.',
  own_plant_type: 'Rodzaj instalacji',
  own_plant_type_tip: 'Gdzie zamontowano panele.',
  own_no_house: 'Najpierw wybierz dom, do którego zostanie dodane urządzenie.',
  own_module_upright: 'Pionowo',
  own_module_lying: 'Poziomo',
  own_layout_not_saved: 'Nic nie zostało jeszcze zapisane. Twoje zmiany nadal tu są.',
  own_layout_wiring_not_saved: 'Urządzenia są zapisane, połączenia elektryczne jeszcze nie.',
  own_layout_changed_meanwhile:
    'Zapisany układ zmienił się od czasu jego otwarcia. Czy chcesz go zastąpić swoim?',
  own_layout_modules: 'Panele',
  own_layout_connections: 'Połączenia elektryczne',
  own_layout_maybe_saved: 'Brak odpowiedzi. Twoje zmiany mogły już zostać zapisane. Tutaj nadal je widzisz.',
  own_layout_still_saving: 'Twoje wcześniejsze zmiany są jeszcze zapisywane.',
  own_layout_other_inverter:
    'Ten string jest już połączony z innym falownikiem. Czy chcesz połączyć go z wybranym?',
  own_layout_next_string:
    'Ten string jest połączony ze swoim falownikiem. Czy ten panel zaczyna następny string?',
  own_optimizer_in_place: 'Nowy optymalizator ma już swoje miejsce na dachu. To miejsce pozostanie puste.',
  own_settings_changed_meanwhile:
    'Zapisane ustawienia zmieniły się od czasu ich otwarcia. Czy chcesz je zastąpić swoimi?',
  own_schedule_saved: 'Harmonogram jest zapisany, ale urządzenie jeszcze go nie realizuje.',
  own_plan_over_night: 'Podziel noc o północy na dwa przedziały czasu.',
  own_optimizer_history_left:
    'Dane historyczne starego optymalizatora nie zostaną przeniesione do nowego. Później nie będzie można tego zrobić.',
  own_optimizer_leave_history: 'Nie przenoś',
  own_rate_per_kwh: 'XX ct/kWh',
  own_rate_basic_price: '+ cena podstawowa: XX EUR/miesiąc',
  own_rate_question_day: 'Czy cena prądu w Twoim domu zmienia się w ciągu dnia?',
  own_rate_question_weekday: 'Czy cena prądu w Twoim domu jest inna w dni robocze i w święta?',
  own_rate_question_month: 'Czy cena prądu w Twoim domu rośnie w ciągu miesiąca wraz ze zużyciem?',
  own_rate_question_year: 'Czy cena prądu w Twoim domu rośnie w ciągu roku wraz z łącznym zużyciem?',
  own_rate_question_season: 'Czy cena prądu w Twoim domu zależy od pory roku?',
  own_schedule_timer: 'X1X · X3X: X2X',
  own_supply_mode_preview: 'Tylko do porównania: w Twoim domu nic się nie zmieni.',
  own_no_position: 'Nie udało się ustalić Twojej lokalizacji. Spróbuj ponownie.',
  own_check_unavailable: 'Weryfikacja bezpieczeństwa jest teraz niedostępna.',
  own_no_navigation_app: 'W tym telefonie nie ma aplikacji do nawigacji.',
  own_map_app_baidu: 'Baidu Maps',
  own_map_app_amap: 'Amap',
  own_map_app_google: 'Google Maps',
  own_map_app_tencent: 'Tencent Maps',
  own_map_app_apple: 'Apple Maps',
};
