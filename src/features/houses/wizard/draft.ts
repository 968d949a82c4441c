import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { createShared } from '@/core/shared';
import type { DateComponent } from '@/core/values/dates';
import type { SentHouse } from '@/domain/house/editing/sentHouses';
import type { EnergyAnswers } from '@/domain/house/model/energyAnswers';
import { isSamePlace } from '@/domain/house/place/position';
import type { PhonePosition, Position, RegionInfo } from '@/domain/places/model';
import { type Address, findAddress, NO_ADDRESS } from '../location/address';
import type { ChosenPlace } from '../location/useAddressMapPage';
import { isSameRegion, type RegionChain } from '../regions/regionChain';

/** Everything people have entered in the wizard so far. */
export interface HouseDraft extends Partial<EnergyAnswers> {
  name: string;
  address: Address;
  region: RegionChain;
  /** True if chosen from the lists. The map then no longer changes the region. */
  isRegionPicked: boolean;
  position: Position | null;
  /** True if placed on the map. Choosing a region then no longer moves the house. */
  isPlaced: boolean;
  /** 1 if the phone is in mainland China, whose maps differ, otherwise 2. */
  local?: number;
  nmi?: string;
  /** kWp, with the user's own decimal separator. */
  capacity?: string;
  productionDate?: DateComponent;
  /** Set with the first attempt to create the house; all others share it. */
  sent?: SentHouse;
}

export const EMPTY: HouseDraft = {
  name: '',
  address: NO_ADDRESS,
  region: [],
  isRegionPicked: false,
  position: null,
  isPlaced: false,
};

type Change = Partial<HouseDraft> | ((draft: HouseDraft) => Partial<HouseDraft>);

const shared = createShared(EMPTY);
export const getDraft = shared.get;
export const changeDraft = (part: Change) =>
  shared.set({ ...getDraft(), ...(typeof part === 'function' ? part(getDraft()) : part) });

/** All pages of the wizard share one draft, so that going back and forth loses nothing. */
export const useDraft = () => [shared.useValue(), changeDraft] as const;

/**
 * For the first page: deletes the draft when people leave it. Not when Android closes the window, since the next one
 * opens the same pages again.
 */
export function useDraftEnd(isFirstPage = true): void {
  const navigation = useNavigation();
  const { key } = useRoute();
  useEffect(() => {
    if (!isFirstPage) return;
    return () => {
      const isLeft = !navigation.getState()?.routes.some((route) => route.key === key);
      if (isLeft) shared.set(EMPTY);
    };
  }, [isFirstPage, navigation, key]);
}

const toPosition = ({ latitude, longitude }: Partial<RegionInfo> = {}): Position | null =>
  latitude && longitude ? { latitude: Number(latitude), longitude: Number(longitude) } : null;

const isFree = ({ region, isPlaced }: HouseDraft) => !region.length && !isPlaced;

/** Fills in the phone's position, but only where people have not chosen anything. */
export const takeFix =
  ({ latitude, longitude, address, local }: PhonePosition) =>
  (former: HouseDraft): Partial<HouseDraft> =>
    isFree(former)
      ? {
          local,
          address: findAddress(former.address, address),
          position: former.position ?? { latitude, longitude },
        }
      : {};
/**
 * Takes the region that was found for a position, unless the house has been moved or people have chosen one. On
 * water, for example, there is none.
 */
export const takeFoundRegion =
  (position: Position, region: RegionChain) =>
  (former: HouseDraft): Partial<HouseDraft> =>
    region.length && !former.isRegionPicked && isSamePlace(former.position, position) ? { region } : {};

export const takeRegion =
  (region: RegionChain) =>
  ({ region: former, isPlaced, address }: HouseDraft): Partial<HouseDraft> => ({
    region,
    isRegionPicked: true,
    // The phone's position is useless for a house in another region.
    ...(!isPlaced &&
      !isSameRegion(region, former) && {
        address: findAddress(address),
        position: toPosition(region.at(-1)),
      }),
  });

/** The region of another position has yet to be found. */
export const takePlace =
  ({ address, moved }: ChosenPlace) =>
  ({ isRegionPicked, region }: HouseDraft): Partial<HouseDraft> => ({
    address,
    ...(moved && { position: moved, isPlaced: true, region: isRegionPicked ? region : [] }),
  });
