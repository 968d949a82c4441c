import type { OwnTable } from './en';

export const ownSv: OwnTable = {
  own_house_unprotected:
    'Hemmet har skapats men är inte skyddat än: företag som känner till en enhets serienummer kan se det.',
  own_map_locate: 'Var är jag?',
  own_map_satellite: 'Satellitvy',
  own_map_zoom_in: 'Zooma in',
  own_map_zoom_out: 'Zooma ut',
  own_consent_not_saved: 'Ditt samtycke kunde inte sparas. Enheten fungerar; appen frågar dig igen.',
  own_nmi_mistyped: 'NMI är felskrivet. Jämför det med din elräkning.',
  own_no_answer_yet: 'Fortfarande inget svar. Du kan fortsätta; din ändring kan ändå gå igenom.',
  own_not_updated: 'Kunde inte uppdateras',
  own_phone_cannot_set_up:
    'Den här mobilen kan inte ställa in enheter. Enheten finns kvar i hemmet; använd en annan mobil för att koppla upp den.',
  own_takes_longer:
    'Det tar längre tid än vanligt. Du kan vänta kvar, eller avbryta och se vad som kan hjälpa.',
  own_stop_waiting: 'Sluta vänta',
  own_earlier: 'Tidigare',
  own_later: 'Senare',
};
