import { EffectActions } from '@/config/EffectActions';
import { saveHouse } from '@/domain/house/editing/saveHouse';
import { findGridType } from '@/domain/house/model/energyAnswers';
import { useAppDispatch } from '@/store/hooks';
import { useHouseSaving } from '../useHouseSaving';
import { createHouse } from './createHouse';
import { useDraft } from './draft';
import { type HouseOfAnswers, useEnergyAnswers } from './useEnergyAnswers';

/** Creates the house from the draft and opens it. */
function useHouseCreation() {
  const dispatch = useAppDispatch();
  const [draft] = useDraft();
  const { answers, sentCapacity, hasNmi } = useEnergyAnswers({});

  return async () => {
    const { region, position, nmi, productionDate } = draft;
    const { power, solar, battery } = answers;
    if (!power || !solar) return;
    await dispatch(
      createHouse({
        name: draft.name.trim(),
        address: draft.address.text.trim(),
        region,
        position,
        currency: region[0]?.defaultCurrency,
        powerMode: power.key,
        solarMode: solar.key,
        batteryMode: battery?.key,
        gridType: findGridType(answers)?.key,
        capacity: sentCapacity,
        ...(hasNmi && { nmi, productionDate }),
      }),
    );
  };
}

/** Action of the last question: creates a new house, or saves the answers of an existing one. */
export function useEnergyAnswersSaving(house: HouseOfAnswers) {
  const { houseId } = house;
  const create = useHouseCreation();
  const { canSave, run } = useHouseSaving(house);
  const { answers, sentCapacity } = useEnergyAnswers(house);
  const { power, solar, battery } = answers;

  const saveAnswers = () =>
    run(async (send) => {
      if (!power || !solar) return;
      const installedCapacity = sentCapacity;
      if (installedCapacity) await saveHouse(send, houseId, { station: { installedCapacity } });
      const chosen = { powerMode: power.key, solarMode: solar.key, batteryMode: battery?.key };
      await send(EffectActions.REQUEST_UPDATE_HOUSE_ANSWER, { houseId, ...chosen }, 'own_not_saved');
    });
  return houseId ? { canFinish: canSave, finish: saveAnswers } : { canFinish: true, finish: create };
}
