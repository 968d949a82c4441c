import { EffectActions } from '../../../config/EffectActions';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { navigateByRoot, popToAndPushActionByRoot } from '../../../core/navigation/navigation';
import { useHouseList } from '../../../domain/account/useHouseList';
import { changeCurrentHouse } from '../../../domain/house/currentHouse';
import { changePart, saveHouse } from '../../../domain/house/editing/saveHouse';
import type { HouseId } from '../../../domain/house/model/records';
import { findGridType } from '../../../domain/house/model/ways';
import type { NewHouse } from '../../../domain/house/transforms/newHouse';
import { silent, withFailureTold } from '../../../net/client';
import { useAppDispatch, useAsk } from '../../../store/hooks';
import { useHouseSaving } from '../useHouseSaving';
import { findMadeHouse, useDraft } from './draft';
import { type HouseOfAnswers, useAnswers } from './useAnswers';

/** Creates the house of the draft, and leads to it. */
function useHouseCreation() {
  const ask = useAsk();
  const dispatch = useAppDispatch();
  const [draft, change] = useDraft();
  const { updateHouseList } = useHouseList();
  const { answers, sentCapacity, hasNmi } = useAnswers({});

  /** Until this succeeds, any business that knows a serial number can see the house. Only this step is repeated. */
  const protect = async (houseId: HouseId): Promise<void> => {
    const answer = await ask(EffectActions.REQUEST_UPDATE_HOUSE_AUTH, {
      houseId,
      isOpen: true,
      isShowLoading: true,
      ...silent,
    });
    if (!answer || answer.isSuccess) return;
    const isAgain = await HudUtil.ask({
      message: i18nt('own_house_unprotected'),
      confirmText: i18nt('retry'),
      cancelText: i18nt('device_link_27'),
    });
    if (isAgain) await protect(houseId);
  };

  const open = async ({ houseId, houseName }: { houseId: HouseId; houseName: string | null }) => {
    await protect(houseId);
    changeCurrentHouse({ dispatch, houseId, houseName });
    // So that Home can switch between the houses.
    void updateHouseList(silent);
    popToAndPushActionByRoot('Root', 'TabbarNavigator');
  };

  return async () => {
    const { region, position, nmi, productionDate, sent } = draft;
    const { power, solar, battery } = answers;
    if (!power || !solar) return;
    const house: NewHouse = {
      name: draft.name.trim(),
      address: draft.address.trim(),
      region,
      position,
      currency: region[0]?.defaultCurrency,
      powerMode: power.key,
      solarMode: solar.key,
      batteryMode: battery?.key,
      gridType: findGridType(answers)?.key,
      capacity: sentCapacity,
      ...(hasNmi && { nmi, productionDate }),
    };
    const hooks = { isShowLoading: true, ...withFailureTold };
    const answer = await ask(EffectActions.REQUEST_HOUSE_LIST, hooks);
    if (!answer?.isSuccess) return;
    const { list } = answer.data;

    const made = findMadeHouse(draft, list);
    if (made) {
      const { houseId, houseName, permission, asSent } = made;
      await open({ houseId, houseName });
      if (JSON.stringify(asSent) === JSON.stringify(house)) return;
      navigateByRoot('FamilyInformationPage', { houseId, permission });
      await HudUtil.tell({ message: i18nt('own_house_made_before') });
      return;
    }
    const former = sent?.former ?? list.map(({ houseId }) => houseId);
    change({ sent: { houses: [house, ...(sent?.houses ?? [])], former } });
    const created = await ask(EffectActions.REQUEST_ADD_HOUSE, { ...house, ...hooks });
    if (created?.isSuccess) await open(created.data);
  };
}

/** What the last question does: create a new house, or save the answers of an existing one. */
export function useAnswersSaving(house: HouseOfAnswers) {
  const { houseId } = house;
  const create = useHouseCreation();
  const { canSave, run } = useHouseSaving(house);
  const { answers, sentCapacity } = useAnswers(house);
  const { power, solar, battery } = answers;

  const saveAnswers = () =>
    run(async (ask) => {
      const installedCapacity = sentCapacity;
      const isCapacitySaved =
        !installedCapacity ||
        (await saveHouse(
          ask,
          houseId,
          changePart('station', () => ({ installedCapacity })),
        ));
      if (!isCapacitySaved || !power || !solar) return false;
      const answer = await ask(EffectActions.REQUEST_UPDATE_HOUSE_ANSWER, {
        houseId,
        powerMode: power.key,
        solarMode: solar.key,
        batteryMode: battery?.key,
        ...withFailureTold,
      });
      return Boolean(answer?.isSuccess);
    });
  return houseId ? { canFinish: canSave, finish: saveAnswers } : { canFinish: true, finish: create };
}
