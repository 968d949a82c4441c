import type { OwnTable } from './en';

export const ownCs: OwnTable = {
  own_house_unprotected:
    'Domácnost je vytvořená, ale zatím není chráněná: firmy, které znají sériové číslo některého zařízení, by ji mohly vidět.',
  own_map_locate: 'Kde jsem?',
  own_map_satellite: 'Satelitní mapa',
  own_map_zoom_in: 'Přiblížit',
  own_map_zoom_out: 'Oddálit',
  own_nmi_mistyped: 'V NMI je překlep. Porovnejte ho s vyúčtováním za elektřinu.',
  own_no_answer_yet: 'Odpověď stále nepřichází. Můžete pokračovat; vaše změna se ještě může projevit.',
  own_not_updated: 'Nepodařilo se aktualizovat',
};
