import { useState } from 'react';
import { AppConfig } from '../../../config/AppConfig';
import { EffectActions } from '../../../config/EffectActions';
import { useParams } from '../../../core/navigation/params';
import { returnResult } from '../../../core/navigation/results';
import type { PhonePosition, Position } from '../../../domain/places/model';
import { silent } from '../../../net/client';
import { useAsk } from '../../../store/hooks';
import type { RegionChain } from '../regions/regionChain';
import { type Address, findAddress, typeAddress } from './address';
import type { MapPoint } from './mapPage';

export interface ChosenPlace {
  address: Address;
  /** Only set if the house was moved. The region is empty if it was not found. */
  moved?: { position: Position; region: RegionChain };
}

declare module '../../../core/navigation/params' {
  interface RouteParams {
    AddressMapPage: {
      address: Address;
      position: Position | null;
      isInChina: boolean;
      /** Receives the `ChosenPlace`. */
      backTo: AnyRoute;
    };
  }
}
declare module '../../../core/navigation/results' {
  interface RouteResults {
    place: ChosenPlace;
  }
}

const { TEXT_ADDR_LENGTH_MAX } = AppConfig.INPUT;

export function useAddressMapPage() {
  const { backTo, isInChina, ...given } = useParams('AddressMapPage');
  const ask = useAsk();
  const [address, setAddress] = useState(given.address);
  /** The map may report the address with a delay. By then people may have typed one. */
  const takeFound = (found?: string) =>
    setAddress((former) => findAddress(former, found?.slice(0, TEXT_ADDR_LENGTH_MAX)));
  const [position, setPosition] = useState(given.position);
  /** Region of the new position. Undefined until the house is moved, null while loading. */
  const [region, setRegion] = useState<RegionChain | null>();

  const moveTo = async ({ latitude, longitude }: Position) => {
    setPosition({ latitude, longitude });
    setRegion(null);
    const answer = await ask(EffectActions.REQUEST_REGION_LEVEL, { latitude, longitude, ...silent });
    if (answer) setRegion(answer.isSuccess ? answer.data : []);
  };

  return {
    address: {
      value: address.text,
      maxLength: TEXT_ADDR_LENGTH_MAX,
      onChangeText: (text: string) => setAddress(typeAddress(text)),
    },
    map: {
      position,
      isInChina,
      onMove(point: MapPoint) {
        takeFound(point.address);
        void moveTo(point);
      },
      onLocate(fix: PhonePosition) {
        takeFound(fix.address);
        void moveTo(fix);
      },
    },
    isReady: region !== null,
    confirm() {
      const moved = position && region ? { position, region } : undefined;
      returnResult('place', { address, moved }, backTo);
    },
  };
}
