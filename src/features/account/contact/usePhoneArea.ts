import { useState } from 'react';
import { useDataCenter } from '@/domain/account/session/useDataCenter';
import type { PhoneArea } from '@/domain/places/model';
import { findPhoneAreaInfo } from '@/domain/places/usePhoneAreas';

/** Returns the phone prefix of the chosen country until people choose another one. */
export function usePhoneArea(areas: PhoneArea[]) {
  const country = useDataCenter().dcUserArea?.code;
  const [chosen, setChosen] = useState<{ area: PhoneArea; country?: string } | null>(null);
  const own = findPhoneAreaInfo(areas, country);
  const area = chosen && chosen.country === country ? chosen.area : own;
  /** Of a remembered number only the prefix may be known. Several countries can share it. */
  const isSamePrefix = (other: PhoneArea | null) => other?.phonePrefix === area?.phonePrefix;
  return {
    phoneArea: area?.areaCode ? area : ([own, ...areas].find(isSamePrefix) ?? area),
    choosePhoneArea: (area: PhoneArea) => setChosen({ area, country }),
  };
}
