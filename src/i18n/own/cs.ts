import type { OwnTable } from './en';

export const ownCs: OwnTable = {
  own_house_unprotected:
    'Domácnost je vytvořená, ale zatím není chráněná: firmy, které znají sériové číslo některého zařízení, by ji mohly vidět.',
  own_map_locate: 'Kde jsem?',
  own_map_satellite: 'Satelitní mapa',
  own_map_zoom_in: 'Přiblížit',
  own_map_zoom_out: 'Oddálit',
  own_consent_not_saved: 'Váš souhlas se nepodařilo uložit. Zařízení funguje; aplikace se vás zeptá znovu.',
  own_nmi_mistyped: 'V NMI je překlep. Porovnejte ho s vyúčtováním za elektřinu.',
  own_no_answer_yet: 'Odpověď stále nepřichází. Můžete pokračovat; vaše změna se ještě může projevit.',
  own_not_updated: 'Nepodařilo se aktualizovat',
  own_phone_cannot_set_up:
    'Tento telefon neumí zařízení nastavit. Zařízení zůstane v domácnosti; připojte ho k internetu jiným telefonem.',
  own_takes_longer:
    'Trvá to déle než obvykle. Můžete dál čekat, nebo to zastavit a podívat se, co by mohlo pomoct.',
  own_stop_waiting: 'Nečekat',
  own_earlier: 'Dříve',
  own_later: 'Později',
};
