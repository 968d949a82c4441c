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
  own_not_updated: 'Nie udało się zaktualizować',
  own_phone_cannot_set_up:
    'Ten telefon nie może konfigurować urządzeń. Urządzenie pozostaje w domu; połącz je z internetem za pomocą innego telefonu.',
  own_takes_longer:
    'To trwa dłużej niż zwykle. Możesz dalej czekać albo przerwać i sprawdzić, co może pomóc.',
  own_stop_waiting: 'Nie czekaj',
  own_earlier: 'Wcześniej',
  own_later: 'Później',
};
