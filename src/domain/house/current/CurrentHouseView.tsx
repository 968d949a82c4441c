import { Fragment, type ReactNode } from 'react';
import { useAppSelector } from '@/store/hooks';
import { PageView } from '@/ui/page/PageView';
import type { HouseId } from '../model/records';
import { HouseDeletedView } from './houseStates';

/** For pages about the current house, which may be deleted or no longer shared while they are open. */
export function CurrentHouseView({ children }: { children(houseId: HouseId): ReactNode }) {
  const houseId = useAppSelector(({ house }) => house.houseId);
  const isDeleted = useAppSelector(({ house }) => house.isDeleted);
  if (houseId !== null && !isDeleted) return <Fragment key={houseId}>{children(houseId)}</Fragment>;
  return (
    <PageView isScrolling={false}>
      <HouseDeletedView />
    </PageView>
  );
}
