import type { OwnTable } from './en';

export const ownSv: OwnTable = {
  own_house_unprotected:
    'Hemmet har skapats men är inte skyddat än: företag som känner till en enhets serienummer kan se det.',
  own_map_locate: 'Var är jag?',
  own_map_satellite: 'Satellitvy',
  own_map_zoom_in: 'Zooma in',
  own_map_zoom_out: 'Zooma ut',
  own_consent_not_saved: 'Ditt samtycke kunde inte sparas. Enheten fungerar; appen frågar dig igen.',
  own_nmi_mistyped: 'NMI-numret är felskrivet. Jämför det med din elräkning.',
  own_no_answer_yet: 'Fortfarande inget svar. Du kan fortsätta; din ändring kan ändå gå igenom.',
  own_layout_whole: 'Visa hela layouten',
  own_earlier: 'Föregående period',
  own_later: 'Nästa period',
  own_not_updated: 'Kunde inte uppdateras',
  own_no_gateway:
    'Den här enheten är inte ansluten till någon gateway än, så det finns inget nätverk att ställa in.',
  own_phone_cannot_set_up:
    'Den här mobilen kan inte ställa in enheter. Enheten finns kvar i hemmet; använd en annan mobil för att koppla upp den.',
  own_takes_longer:
    'Det tar längre tid än vanligt. Du kan fortsätta vänta, eller avbryta och se vad som kan hjälpa.',
  own_business_not_added: 'Företaget kunde inte läggas till',
  own_business_no_access: 'Företaget kan inte se ditt hem än',
  own_business_has_access: 'Företaget kan kanske fortfarande se ditt hem',
  own_business_not_removed: 'Företaget kunde inte tas bort',
  own_share_no_role: 'Rollen kunde inte tilldelas',
  own_share_not_open: 'Rollen har tilldelats, men hemmet är inte delat än',
  own_try_again: 'Försök igen: det som redan är gjort görs inte två gånger.',
  own_stop_waiting: 'Sluta vänta',
  own_plant_azimuth_tip: 'Riktningen som panelerna är vända mot: 180° är söder.',
  own_plant_company: 'Ägarens företag',
  own_plant_cost: 'Byggkostnad',
  own_plant_elsewhere: 'Platsen på kartan ligger i en annan region. Stämmer det?',
  own_plant_id: 'Hem-ID',
  own_plant_owner: 'Ägare',
  own_plant_refund: 'Återbetalning per dag',
  own_plant_region_open: 'Regionen kan väljas mer exakt. Vill du låta den vara så här?',
  own_plant_subsidy: 'Bidrag per kWh',
  own_plant_tilt_tip: 'Vinkeln mellan panelerna och marken.',
  own_plant_type: 'Typ av installation',
  own_plant_type_tip: 'Var panelerna står.',
  own_no_house: 'Välj först ett hem, enheten läggs till där.',
  own_module_upright: 'Stående',
  own_module_lying: 'Liggande',
  own_layout_not_saved: 'Inget har sparats än. Dina ändringar finns kvar.',
  own_layout_wiring_not_saved: 'Enheterna är sparade, elkopplingarna ännu inte.',
  own_layout_not_checked:
    'Det gick inte att kontrollera om ditt hem redan har en layout, så inget har sparats. Försök igen.',
  own_optimizer_history_left:
    'Den gamla optimerarens historik flyttas inte till den nya. Det går inte att göra i efterhand.',
  own_optimizer_leave_history: 'Flytta inte',
};
