import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { i18nt } from '@/core/i18n';
import { HorizontalProgressLine } from '@/ui/forms/progress';
import { type ListPickerHandle, ListPickerModalView } from '@/ui/overlays/ListPickerModalView';
import { NavigationBack } from '@/ui/page/NavigationBack';
import { ChangeOpPickNewOpView, ChangeOpStepSucView, ChangeOpStepTipsView } from './steps';
import { nameOptimizer, OpChangeStep, useChangeOptimizer } from './useChangeOptimizer';

const STEPS: readonly string[] = Object.values(OpChangeStep);

/** Guides people through registering an optimizer that was replaced on the roof. */
export function OpChangePage() {
  const navigation = useNavigation();
  const change = useChangeOptimizer();
  const { currentStep, oldOpSn, newOpSn, optimizerList, backToTips } = change;
  const picker = useRef<ListPickerHandle>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the way back changes with the step alone
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () =>
        currentStep === OpChangeStep.STEP_SUC ? null : (
          <NavigationBack onBack={currentStep === OpChangeStep.STEP_TIPS ? undefined : backToTips} />
        ),
    });
  }, [navigation, currentStep]);

  const showList = () => {
    change.switchAutoRefreshOpList(true);
    picker.current?.showPicker();
  };
  const progress = (
    <HorizontalProgressLine
      label={i18nt('optimizer_change_0')}
      total={STEPS.length}
      progress={STEPS.indexOf(currentStep) + 1}
    />
  );
  return (
    <>
      {currentStep === OpChangeStep.STEP_TIPS && (
        <ChangeOpStepTipsView progress={progress} onNextPress={change.gotoPickNewOp} />
      )}
      {currentStep === OpChangeStep.STEP_PICK_NEW_OP && (
        <ChangeOpPickNewOpView
          progress={progress}
          oldSn={oldOpSn}
          newSn={newOpSn}
          onNextPress={change.canReplace ? change.gotoChange : undefined}
          onShowListPress={change.canChoose ? showList : undefined}
        />
      )}
      {currentStep === OpChangeStep.STEP_SUC && (
        <ChangeOpStepSucView
          progress={progress}
          oldSn={oldOpSn}
          newSn={newOpSn}
          isMigrating={change.isMigrating}
          onMigratePress={change.migrateData}
          onDeleteDataPress={change.deleteData}
        />
      )}
      <ListPickerModalView
        ref={picker}
        data={optimizerList}
        getItemContent={nameOptimizer}
        selectedIndex={newOpSn === null ? -1 : optimizerList.findLastIndex(({ sn }) => sn === newOpSn)}
        isAlwaysLoading
        onItemPress={change.saveNewSn}
        onCancelPress={() => change.switchAutoRefreshOpList(false)}
      />
    </>
  );
}
