import { useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { nativeEvents } from '@/core/native/modules';
import { openCounted } from '@/core/navigation/openCounted';
import { useParams } from '@/core/navigation/params';
import { useResult } from '@/core/navigation/results';
import { normalizeNumberSeparator } from '@/core/values/numbers';
import { isCurrentHouse } from '@/domain/house/current/slice';
import { normalizeMergeElectricPrice } from '@/domain/house/editing/formNumbers';
import type { HouseToEdit } from '@/domain/house/editing/saveHouse';
import { transformHouseDetailInfo } from '@/domain/house/reading/transforms';
import type { Choice } from '@/domain/places/model';
import { useChoiceName } from '@/domain/places/useChoiceName';
import { useAppDispatch } from '@/store/hooks';
import { useHouseSaving } from '../useHouseSaving';

declare module '@/core/navigation/params' {
  interface RouteParams {
    ElectricityPricePage: HouseToEdit;
  }
}

export function useElectricityPricePage() {
  const params = useParams('ElectricityPricePage');
  const { houseId, originData } = params;
  const dispatch = useAppDispatch();
  const { canSave, save } = useHouseSaving(params);

  // Undefined until people change something. The stored values are used until then.
  const [typed, setTyped] = useState<string>();
  const [picked, setPicked] = useState<Choice>();
  useResult('currency', setPicked);

  const { priceInfo } = transformHouseDetailInfo(originData);
  const currency = picked?.code ?? priceInfo.currency;
  const price = typed ?? priceInfo.price ?? '';
  const storedName = useChoiceName(EffectActions.REQUEST_CURRENCY_LIST, currency);

  /** The income on Home depends on the price. */
  const tellHome = () =>
    dispatch((_, getState) => {
      if (isCurrentHouse(getState(), houseId)) nativeEvents.emit(EffectActions.EVENT_UPDATE_HOUSE_PRICE_DATA);
    });
  return {
    currencyName: picked?.displayName ?? storedName,
    openCurrencies: openCounted('CurrencyListPage', EventNameType.MINE_INFO_CURRE_TEXT, { currency }),
    price: { value: price, onChangeText: (text: string) => setTyped(normalizeMergeElectricPrice(text)) },
    canSave: canSave && Boolean(currency && price),
    save: () =>
      save(
        {
          finance: {
            mergeElectricPrice: typed && normalizeNumberSeparator(typed),
            currency: picked?.code,
          },
        },
        tellHome,
      ),
  };
}
