import { useState } from 'react';
import { useDataCenter } from '../../../domain/account/session/useDataCenter';
import type { PhoneArea } from '../../../domain/places/model';
import { findPhoneAreaInfo } from '../../../domain/places/usePhoneAreas';

/** Returns the phone prefix of the chosen country until people choose another one. */
export function usePhoneArea(areas: PhoneArea[]) {
  const country = useDataCenter().dcUserArea?.code;
  const [chosen, setChosen] = useState<{ area: PhoneArea; country?: string } | null>(null);
  const isForHere = chosen && chosen.country === country;
  return {
    phoneArea: isForHere ? chosen.area : findPhoneAreaInfo(areas, country),
    choosePhoneArea: (area: PhoneArea) => setChosen({ area, country }),
  };
}
