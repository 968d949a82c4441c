import { useCallback, useEffect, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt, type TextKey } from '@/core/i18n';
import { navigateByRoot, popToAndPushActionByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { useResult } from '@/core/navigation/results';
import { usePolling } from '@/core/usePolling';
import { checkIsInChinaByLocationAndLanguage, isRegionInChina } from '@/core/values/regions';
import { verifyHouseAddress, verifyHouseName } from '@/domain/house/editing/texts';
import { checkShouldShowNMI } from '@/domain/house/model/nmi';
import { useAnswer } from '@/store/useAnswer';
import { useLeaveGuard } from '@/ui/leaving/useLeaveGuard';
import { typeAddress } from '../location/address';
import { checkIsLocatable, usePhoneFix } from '../location/usePhoneFix';
import { takeFix, takeFoundRegion, takePlace, takeRegion, useDraft, useDraftEnd } from './draft';

declare module '@/core/navigation/params' {
  interface RouteParams {
    AddHousePage: { isFromRegister: boolean };
  }
}

/** People who have refused the phone's position are told how to allow it. */
const LOOK_AGAIN_MS = 2000;

/**
 * Fills in the phone's position, the place that people choose on the map, and the region of either. Returns why the
 * phone's position is missing.
 */
function usePlaces() {
  const [{ position, isRegionPicked }, change] = useDraft();
  const question = position && !isRegionPicked ? JSON.stringify(position) : null;
  const { data: region } = useAnswer(
    question,
    (ask) => ask(EffectActions.REQUEST_REGION_LEVEL, { ...position! }),
    { isKept: true },
  );
  useEffect(() => {
    if (position && region) change(takeFoundRegion(position, region));
  }, [position, region, change]);
  const [hint, setHint] = useState<string>();
  const { locate } = usePhoneFix((fix) => change(takeFix(fix)), setHint);
  useEffect(() => void locate(), [locate]);
  const isRefused = !position && hint === i18nt('no_permission_location');
  usePolling(
    useCallback(async () => {
      if (!(await checkIsLocatable())) return;
      setHint(undefined);
      void locate();
    }, [locate]),
    isRefused ? LOOK_AGAIN_MS : null,
  );
  useResult('place', (place) => change(takePlace(place)));
  return position ? undefined : hint;
}

type Field = 'name' | 'region' | 'address';

export function useAddHousePage() {
  const { isFromRegister } = useParams('AddHousePage');
  const [draft, change] = useDraft();
  useDraftEnd();
  const hint = usePlaces();
  useResult('region', (region) => change(takeRegion(region)));

  const { name, region, address, position, local } = draft;
  const [country] = region;
  const isInChina = country ? isRegionInChina(country.id) : checkIsInChinaByLocationAndLanguage(local);

  // True after the first attempt to continue. Missing fields are marked from then on.
  const [isChecked, setChecked] = useState(false);
  const faults: Record<Field, TextKey | null> = {
    name: verifyHouseName(name),
    region: region.length ? null : 'ah_no_location',
    address: verifyHouseAddress(address.text),
  };
  const faultOf = (field: Field) => (isChecked && faults[field] ? i18nt(faults[field]) : undefined);

  /** Right after the registration there is no page to go back to. */
  const addLater = () => {
    addFirebaseLogEvent(EventNameType.MINE_HOUSE_ADDLATER_BTN);
    popToAndPushActionByRoot('Root', 'TabbarNavigator');
  };
  useLeaveGuard(isFromRegister, addLater);

  return {
    isFromRegister,
    addLater,
    total: checkShouldShowNMI(country?.id) ? 5 : 4,
    name: { value: name, errorText: faultOf('name'), onChangeText: (text: string) => change({ name: text }) },
    place: {
      region,
      regionError: faultOf('region'),
      openRegions: () => navigateByRoot('RegionPickerPage', { region, backTo: 'AddHousePage' }),
      address: {
        value: address.text,
        errorText: faultOf('address'),
        hint,
        onChangeText: (text: string) => change({ address: typeAddress(text) }),
      },
      position,
      isInChina,
      openMap: () =>
        navigateByRoot('AddressMapPage', { address, position, isInChina, backTo: 'AddHousePage' }),
    },
    goOn() {
      addFirebaseLogEvent(EventNameType.MINE_HOUSE_ADD_BTN);
      setChecked(true);
      if (Object.values(faults).some(Boolean)) return;
      navigateByRoot(checkShouldShowNMI(country?.id) ? 'EditNmiPage' : 'PickPowerSupplyModePage');
    },
  };
}
