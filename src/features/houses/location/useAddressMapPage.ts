import { useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { useParams } from '@/core/navigation/params';
import { returnResult } from '@/core/navigation/results';
import type { Position } from '@/domain/places/model';
import { type Address, findAddress, typeAddress } from './address';

export interface ChosenPlace {
  address: Address;
  /** Only set if the house was moved. */
  moved?: Position;
}

declare module '@/core/navigation/params' {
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
declare module '@/core/navigation/results' {
  interface RouteResults {
    place: ChosenPlace;
  }
}

const { TEXT_ADDR_LENGTH_MAX } = AppConfig.INPUT;

export function useAddressMapPage() {
  const { backTo, isInChina, ...given } = useParams('AddressMapPage');
  const [address, setAddress] = useState(given.address);
  /** The map may report the address with a delay. By then people may have typed one. */
  const takeFound = (found?: string) =>
    setAddress((former) => findAddress(former, found?.slice(0, TEXT_ADDR_LENGTH_MAX)));
  const [moved, setMoved] = useState<Position>();
  const moveTo = ({ latitude, longitude, address: found }: Position & { address?: string }) => {
    takeFound(found);
    setMoved({ latitude, longitude });
  };

  return {
    address: {
      value: address.text,
      maxLength: TEXT_ADDR_LENGTH_MAX,
      onChangeText: (text: string) => setAddress(typeAddress(text)),
    },
    map: { position: moved ?? given.position, isInChina, onMove: moveTo, onLocate: moveTo },
    confirm: () => returnResult('place', { address, moved }, backTo),
  };
}
