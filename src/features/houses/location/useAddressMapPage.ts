import { useState } from 'react';
import { AppConfig } from '../../../config/AppConfig';
import { EffectActions } from '../../../config/EffectActions';
import { useParams } from '../../../core/navigation/params';
import { returnPost } from '../../../core/navigation/post';
import type { PhonePosition, Position } from '../../../domain/places/model';
import { silent } from '../../../net/client';
import { useAsk } from '../../../store/hooks';
import type { MapPoint } from './mapPage';
import type { RegionChain } from './regionChain';

export interface ChosenPlace {
  address: string;
  /** Only where the house has been moved; the region is empty when nobody could tell it. */
  moved?: { position: Position; region: RegionChain };
}

declare module '../../../core/navigation/params' {
  interface RouteParams {
    AddressMapPage: {
      address: string;
      position: Position | null;
      isInChina: boolean;
      /** Gets the `ChosenPlace`, under "post". */
      backTo: AnyRoute;
    };
  }
}

const { TEXT_ADDR_LENGTH_MAX } = AppConfig.INPUT;

export function useAddressMapPage() {
  const { backTo, isInChina, ...given } = useParams('AddressMapPage');
  const ask = useAsk();
  const [found, setFound] = useState(given.address);
  /** Stays wherever the house is moved: the map names a place some time after the tap. */
  const [typed, setTyped] = useState('');
  const address = (typed || found).slice(0, TEXT_ADDR_LENGTH_MAX);
  const [position, setPosition] = useState(given.position);
  /** Of the new position: null while it is looked up, none as long as the house has not been moved. */
  const [region, setRegion] = useState<RegionChain | null>();

  const changeAddress = (text: string) => {
    setTyped(text);
    setFound('');
  };
  const moveTo = async ({ latitude, longitude }: Position) => {
    setPosition({ latitude, longitude });
    setRegion(null);
    const answer = await ask(EffectActions.REQUEST_REGION_LEVEL, { latitude, longitude, ...silent });
    if (answer) setRegion(answer.isSuccess ? answer.data : []);
  };

  return {
    address: { value: address, onChangeText: changeAddress },
    map: {
      position,
      isInChina,
      onMove(point: MapPoint) {
        setFound(point.address);
        void moveTo(point);
      },
      onLocate(fix: PhonePosition) {
        // What has come with another point of the map does not belong to this one.
        if (region !== undefined || !address) setFound(fix.address ?? '');
        void moveTo(fix);
      },
    },
    isReady: region !== null,
    confirm() {
      const moved = position && region ? { position, region } : undefined;
      returnPost({ address, moved } satisfies ChosenPlace, backTo);
    },
  };
}
