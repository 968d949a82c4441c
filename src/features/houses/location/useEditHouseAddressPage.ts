import { useMemo, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { useResult } from '@/core/navigation/results';
import { isRegionInChina } from '@/core/values/regions';
import { toRegionRecord } from '@/domain/house/editing/newHouse';
import type { HouseToEdit } from '@/domain/house/editing/saveHouse';
import { verifyHouseAddress } from '@/domain/house/editing/texts';
import { getPosition, toLatLng } from '@/domain/house/place/position';
import { transformHouseDetailInfo } from '@/domain/house/reading/transforms';
import type { Position } from '@/domain/places/model';
import { useAnswer } from '@/store/useAnswer';
import { hasIds, type RegionChain } from '../regions/regionChain';
import { useHouseSaving } from '../useHouseSaving';
import { typeAddress } from './address';

declare module '@/core/navigation/params' {
  interface RouteParams {
    EditHouseAddressPage: HouseToEdit;
  }
}

const backTo = 'EditHouseAddressPage';

export function useEditHouseAddressPage() {
  const house = useParams('EditHouseAddressPage');
  const stored = useMemo(() => transformHouseDetailInfo(house.originData), [house.originData]);
  const { canSave, save } = useHouseSaving(house);

  const [address, setAddress] = useState(typeAddress(stored.address ?? ''));
  const [moved, setMoved] = useState<Position | null>(null);
  const position = moved ?? getPosition(stored);
  /** For display only. It is never saved, since some levels may have failed to load. */
  const storedRegion = useAnswer(
    JSON.stringify(stored.region),
    (ask) => ask(EffectActions.REQUEST_REGION_INFO, { regionIds: stored.region }),
    { isKept: true },
  );
  const [pickedRegion, setPickedRegion] = useState<RegionChain | null>(null);
  const region = pickedRegion ?? storedRegion.data ?? [];
  useResult('region', setPickedRegion);
  useResult('place', (chosen) => {
    setAddress(chosen.address);
    if (chosen.moved) setMoved(chosen.moved);
  });

  const [isChecked, setChecked] = useState(false);
  const addressFault = verifyHouseAddress(address.text);
  const regionFault = pickedRegion || stored.region.nationId ? null : 'ah_no_location';
  const isInChina = isRegionInChina(pickedRegion?.[0]?.id ?? stored.region.nationId);

  return {
    place: {
      region,
      isRegionUnread: !region.length && Boolean(stored.region.nationId),
      regionError: isChecked && regionFault ? i18nt(regionFault) : undefined,
      openRegions: () => navigateByRoot('RegionPickerPage', { region, backTo }),
      address: {
        value: address.text,
        errorText: isChecked && addressFault ? i18nt(addressFault) : undefined,
        onChangeText: (text: string) => setAddress(typeAddress(text)),
      },
      position,
      isInChina,
      openMap: () => navigateByRoot('AddressMapPage', { address, position, isInChina, backTo }),
    },
    canSave,
    save() {
      setChecked(true);
      if (addressFault || regionFault) return;
      // A new region sets its time zone. In the stored one, a zone that was set by hand must stay.
      const isMoved = pickedRegion && !hasIds(pickedRegion, stored.region);
      return save({
        station: {
          location: { address: address.text, ...toLatLng(moved) },
          region: isMoved ? toRegionRecord(pickedRegion) : undefined,
        },
      });
    },
  };
}
