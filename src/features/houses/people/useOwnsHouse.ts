import type { HouseId } from '../../../domain/house/model/records';
import { isCurrentHouse } from '../../../domain/house/slice';
import { useAppSelector } from '../../../store/hooks';

/** Only the owner decides who can see a house. False until the owner is known. */
export const useOwnsHouse = (houseId: HouseId | null): boolean =>
  useAppSelector((state) => isCurrentHouse(state, houseId) && state.house.permission?.isFromOuter === false);
