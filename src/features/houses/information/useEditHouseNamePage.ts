import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { changeCurrentHouse } from '@/domain/house/current/currentHouse';
import { isCurrentHouse } from '@/domain/house/current/slice';
import type { HouseToEdit } from '@/domain/house/editing/saveHouse';
import { verifyHouseName } from '@/domain/house/editing/texts';
import { transformHouseDetailInfo } from '@/domain/house/reading/transforms';
import { useAppDispatch } from '@/store/hooks';
import { useForm } from '@/ui/forms/useForm';
import { useHouseSaving } from '../useHouseSaving';

declare module '@/core/navigation/params' {
  interface RouteParams {
    EditHouseNamePage: HouseToEdit;
  }
}

export function useEditHouseNamePage() {
  const params = useParams('EditHouseNamePage');
  const { houseId, originData } = params;
  const dispatch = useAppDispatch();
  const { canSave, save } = useHouseSaving(params);
  const stored = transformHouseDetailInfo(originData);
  const { texts, propsOf, setFault } = useForm({ name: stored.name ?? '' });

  return {
    input: propsOf('name'),
    canSave,
    save() {
      const name = texts.name.trim();
      const fault = verifyHouseName(name);
      if (fault) return setFault({ field: 'name', text: i18nt(fault) });
      return save({ station: { name } }, () =>
        dispatch((_, getState) => {
          if (isCurrentHouse(getState(), houseId)) changeCurrentHouse({ dispatch, houseId, houseName: name });
        }),
      );
    },
  };
}
