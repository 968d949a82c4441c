import { StackActions, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { getReplacementKey } from '@/config/StorageKeys';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { readStored, StorageUtil } from '@/core/storage';
import { usePolling } from '@/core/usePolling';
import { toRecord, toText } from '@/core/values/json';
import { labelled, withRemark } from '@/core/values/texts';
import type { DeviceId, OptimizerItem } from '@/domain/device/model/records';
import { DeviceStatus } from '@/domain/device/model/statuses';
import { checkIsReplaced } from '@/domain/panel-layout/replacement';
import { silent } from '@/net/client';
import { tellFailure } from '@/store/finish';
import { request, useAppDispatch, useAppSelector, useAsk } from '@/store/hooks';
import { tellLateResult } from '@/store/lateWrites';
import { useAnswer } from '@/store/useAnswer';
import { waitForEnd } from '@/store/waits';
import { useLeaveGuard } from '@/ui/leaving/useLeaveGuard';

declare module '@/core/navigation/params' {
  interface RouteParams {
    OpChangePage: {
      device?: { deviceSn?: string; gatewayId?: DeviceId | null };
      /** Set once this one has replaced the device. */
      newSn?: string;
    };
  }
}

export const OpChangeStep = {
  STEP_TIPS: 'STEP_TIPS',
  STEP_PICK_NEW_OP: 'STEP_PICK_NEW_OP',
  STEP_SUC: 'STEP_SUC',
} as const;
type Step = (typeof OpChangeStep)[keyof typeof OpChangeStep];

const REFRESH_MS = 5000;

type Old = { deviceSn?: string; gatewayId?: DeviceId | null };
/**
 * Returns the possible replacements: all other optimizers that are online through the same logger. New ones come
 * before their neighbours, which already work in another place of the roof.
 */
export function findCandidates(
  all: readonly OptimizerItem[],
  { deviceSn, gatewayId }: Old,
  isInPlace: (optimizer: OptimizerItem) => boolean,
): OptimizerItem[] {
  const candidates = all.filter(
    (each) =>
      toText(each.gatewayId) === toText(gatewayId) &&
      each.sn !== deviceSn &&
      each.state.key === DeviceStatus.NORMAL.key,
  );
  return [...candidates.filter((each) => !isInPlace(each)), ...candidates.filter(isInPlace)];
}

/** "Serial number (name)", as labels on the roof have only the number. */
export const nameOptimizer = ({ sn, name }: Pick<OptimizerItem, 'sn' | 'name'>): string =>
  name && name !== sn ? withRemark(sn ?? AppConfig.NO_DATA_SHOW, name) : (sn ?? AppConfig.NO_DATA_SHOW);

/** Replaces an optimizer by another one, which can take over its history. */
export function useChangeOptimizer() {
  const { device = {}, newSn } = useParams('OpChangePage');
  const { deviceSn: oldOpSn, gatewayId = null } = device;
  const navigation = useNavigation();
  const userId = useAppSelector(({ user }) => user.id);
  const houseId = useAppSelector(({ house }) => house.houseId);
  const ask = useAsk(houseId);
  const dispatch = useAppDispatch();
  const [step, setStep] = useState<Step>(OpChangeStep.STEP_TIPS);
  const currentStep = newSn ? OpChangeStep.STEP_SUC : step;
  const [chosenSn, setChosenSn] = useState<string | null>(null);
  const newOpSn = newSn ?? chosenSn;
  const [all, setAll] = useState<OptimizerItem[]>([]);
  const [isPicking, setPicking] = useState(false);
  /** The replacement was sent, but nobody knows whether the service has done it. */
  const [isUnsure, setUnsure] = useState(false);
  const [isOnItsWay, setOnItsWay] = useState(false);
  const [isMigrating, setMigrating] = useState(false);
  const [isDone, setDone] = useState(false);

  const isListComing = useRef(false);
  const reloadOpList = useCallback(async () => {
    // On a slow line each request would end the one before, and the list would stay empty.
    if (houseId === null || isListComing.current) return;
    isListComing.current = true;
    const answer = await ask(EffectActions.REQUEST_OPTIMIZER_LIST, { houseId });
    isListComing.current = false;
    if (answer?.isSuccess) setAll(answer.data);
  }, [ask, houseId]);
  usePolling(reloadOpList, isPicking ? REFRESH_MS : null);

  const { data: plan } = useAnswer(houseId === null ? null : String(houseId), (ask) =>
    ask(EffectActions.REQUEST_PLANT_SYSTEM_LAYOUT_PHYSICAL, { plantId: houseId! }),
  );
  const isInPlace = useMemo(() => {
    const places = plan?.panelList.flatMap(({ cellList }) => cellList) ?? [];
    const placed = new Set(places.map(({ deviceSn }) => deviceSn));
    return ({ sn, isNew }: OptimizerItem) => (places.length ? placed.has(sn) : !isNew);
  }, [plan]);
  const optimizerList = useMemo(
    () => findCandidates(all, { deviceSn: oldOpSn, gatewayId }, isInPlace),
    [all, oldOpSn, gatewayId, isInPlace],
  );

  /** One row too far in a long list would take a working optimizer from its place, for good. */
  function askToReplace(): Promise<boolean> {
    const find = (wanted?: string | null) => all.find(({ sn }) => sn === wanted);
    const nameOf = (wanted?: string | null) =>
      nameOptimizer(find(wanted) ?? { sn: wanted ?? null, name: null });
    const chosen = find(newOpSn);
    const isDanger = chosen !== undefined && isInPlace(chosen);
    return HudUtil.ask({
      title: i18nt('optimizer_change_0'),
      message: [
        labelled(i18nt('optimizer_change_11'), nameOf(oldOpSn)),
        labelled(i18nt('optimizer_change_12'), nameOf(newOpSn)),
        ...(isDanger ? ['', i18nt('own_optimizer_in_place')] : []),
      ].join('\n'),
      isDanger,
    });
  }

  /** Also closes the screen of the old optimizer, which no longer exists. */
  useEffect(() => {
    if (!isDone) return;
    const below = navigation.getState()?.routes.at(-2)?.name;
    navigation.dispatch(StackActions.pop(below === 'DeviceHomeOptimizerPage' ? 2 : 1));
  }, [isDone, navigation]);

  const goToLastStep = (sn = newOpSn) => navigation.setParams({ newSn: sn } as never);
  /** Goes on to the last step if the old optimizer is gone, although no answer has said so. */
  async function lookForEnd(sentSn = newOpSn): Promise<boolean> {
    if (houseId === null || !oldOpSn || !sentSn) return false;
    const asked = { houseId, isShowLoading: true, ...silent };
    const list = await ask(EffectActions.REQUEST_OPTIMIZER_LIST, asked);
    const isGone = checkIsReplaced(list, { oldSn: oldOpSn, newSn: sentSn }) ?? false;
    if (isGone) goToLastStep(sentSn);
    return isGone;
  }

  const askToLeaveHistory = () =>
    HudUtil.ask({
      title: i18nt('optimizer_change_13'),
      message: i18nt('own_optimizer_history_left'),
      confirmText: i18nt('own_optimizer_leave_history'),
      isDanger: true,
    });
  const key = getReplacementKey(userId ?? '', oldOpSn);
  const forget = () => void StorageUtil.removeDataAsync(key);
  async function deleteData(): Promise<void> {
    if (!(await askToLeaveHistory())) return;
    forget();
    setDone(true);
  }
  // The history can only be moved from the last step, so leaving it needs a confirmation.
  const isReplaced = currentStep === OpChangeStep.STEP_SUC;
  const isSent = isReplaced || isUnsure;
  // Closing the app decides nothing: the next start returns here.
  useEffect(() => {
    if (!isSent || userId === null) return;
    const left = { houseId, gatewayId, oldSn: oldOpSn, newSn: newOpSn, isUnsure: !isReplaced };
    void StorageUtil.saveDataAsync(key, left);
  }, [isSent, isReplaced, userId, key, houseId, gatewayId, oldOpSn, newOpSn]);
  useLeaveGuard(isSent && !isDone, async (leave) => {
    if (isMigrating) return leave();
    if (isReplaced) return deleteData();
    // It may still go through. The next start then returns to the last step.
    if (!(await lookForEnd())) leave();
  });

  return {
    currentStep,
    oldOpSn,
    newOpSn,
    /** Until the end is known it stays the one that was sent, which takes over the history. */
    canChoose: !isUnsure,
    /** Also false while nobody waits for it: people would send it twice. */
    canReplace: !isOnItsWay,
    optimizerList,
    gotoPickNewOp() {
      setStep(OpChangeStep.STEP_PICK_NEW_OP);
      void reloadOpList();
    },
    backToTips: () => setStep(OpChangeStep.STEP_TIPS),
    switchAutoRefreshOpList: setPicking,
    saveNewSn({ sn }: OptimizerItem) {
      setChosenSn(sn);
      setPicking(false);
    },
    async gotoChange() {
      if (houseId === null || !oldOpSn || !newOpSn) return;
      // An attempt without an answer. People may have left the page since, and come back to choose another one.
      const earlier = await readStored(key, (stored) => stored ?? undefined);
      const sentSn = toText(toRecord(earlier)['newSn']);
      if ((sentSn && (await lookForEnd(sentSn))) || !(await askToReplace())) return;
      const asked = { houseId, gatewayId, oldSn: oldOpSn, newSn: newOpSn, ...silent };
      setUnsure(true);
      setOnItsWay(true);
      // Not sent by the page, because it must know the end even if people have stopped waiting.
      const answer = await waitForEnd(request(dispatch, EffectActions.REQUEST_ADD_OPTIMIZER, asked));
      setOnItsWay(false);
      if (!answer.isSuccess && !answer.isLost) {
        setUnsure(false);
        // The earlier attempt may have gone through: the next start looks for it.
        void StorageUtil.saveDataAsync(key, earlier);
      }
      if (!navigation.isFocused()) return tellLateResult(answer);
      if (answer.isSuccess) return goToLastStep();
      await tellFailure('set_failed', answer);
      // The network may be back by the time people have read that.
      if (answer.isLost) await lookForEnd();
    },
    deleteData,
    isMigrating,
    async migrateData() {
      if (!oldOpSn || !newOpSn) return;
      const asked = { gatewayId, oldSn: oldOpSn, newSn: newOpSn, ...silent };
      setMigrating(true);
      // Not sent by the page, because people may leave it meanwhile.
      const answer = await waitForEnd(request(dispatch, EffectActions.REQUEST_MIGRATE_DATA, asked));
      setMigrating(false);
      if (answer.isSuccess) forget();
      if (!navigation.isFocused()) return tellLateResult(answer);
      if (!answer.isSuccess) return void tellFailure('set_failed', answer);
      HudUtil.showSuccess({
        message: i18nt('set_success'),
        confirmText: i18nt('i_know'),
        confirmCallback: () => setDone(true),
      });
    },
  };
}
