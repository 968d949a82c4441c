import { useState } from 'react';
import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { normalizeCapacity } from '@/domain/house/editing/formNumbers';
import { getBatteryAnswers, getSolarAnswers, hasPanels } from '@/domain/house/model/energyAnswers';
import { useAssets } from '@/ui/pictures/assets';
import { CapacityInput } from './CapacityInput';
import { QuestionStep } from './QuestionStep';
import { type HouseOfAnswers, useEnergyAnswers } from './useEnergyAnswers';
import { useEnergyAnswersSaving } from './useEnergyAnswersSaving';

declare module '@/core/navigation/params' {
  interface RouteParams {
    PickSolarUseModePage: HouseOfAnswers;
  }
}

const PICTURES = {
  NO: 'solar_use_none',
  SELF_USE_AND_SALE: 'solar_use_self_sell',
  ONLY_SALE: 'solar_use_sell',
  ONLY_SELF_USE: 'solar_use_self',
} as const;

/** Asks how the house uses solar panels and how large they are. Some answers make this the last page. */
export function PickSolarUseModePage() {
  const house = useParams('PickSolarUseModePage');
  const assets = useAssets();
  const { answers, capacity, sentCapacity, change, getProgress } = useEnergyAnswers(house);
  const { canFinish, finish } = useEnergyAnswersSaving(house);
  const [fault, setFault] = useState<TextKey | null>(null);
  const { power, solar } = answers;
  const isLast = solar !== null && !getBatteryAnswers(answers).length;

  const goOn = () => {
    if (!solar) return HudUtil.showFault(i18nt('ah_no_solar_mode'));
    if (hasPanels(solar) && !capacity) return setFault('installed_capacity_3');
    if (hasPanels(solar) && !(Number(sentCapacity) > 0)) return setFault('installed_capacity_4');
    return isLast ? finish() : navigateByRoot('PickBatteryModePage', house);
  };
  return (
    <QuestionStep
      {...getProgress(2)}
      heading={i18nt('ah_solar_use_tips')}
      answers={getSolarAnswers(power)}
      getPicture={({ key }) => assets[PICTURES[key]]}
      selected={solar}
      onSelect={(answer) => {
        setFault(null);
        change({ solar: answer });
      }}
      submitText={i18nt(isLast ? 'complete' : 'add_house_next')}
      canSubmit={!isLast || canFinish}
      onSubmit={goOn}
    >
      {hasPanels(solar) && (
        <CapacityInput
          title={i18nt('installed_capacity_1')}
          placeholder={i18nt('installed_capacity_2')}
          value={capacity}
          errorText={fault ? i18nt(fault) : undefined}
          onChangeText={(text) => {
            setFault(null);
            change({ capacity: normalizeCapacity(text) });
          }}
        />
      )}
    </QuestionStep>
  );
}
