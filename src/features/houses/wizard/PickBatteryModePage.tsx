import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { getBatteryAnswers } from '@/domain/house/model/energyAnswers';
import { useAssets } from '@/ui/pictures/assets';
import { QuestionStep } from './QuestionStep';
import { type HouseOfAnswers, useEnergyAnswers } from './useEnergyAnswers';
import { useEnergyAnswersSaving } from './useEnergyAnswersSaving';

declare module '@/core/navigation/params' {
  interface RouteParams {
    PickBatteryModePage: HouseOfAnswers;
  }
}

export function PickBatteryModePage() {
  const house = useParams('PickBatteryModePage');
  const { equipped_battery, equipped_no_battery } = useAssets();
  const { answers, change, getProgress } = useEnergyAnswers(house);
  const { canFinish, finish } = useEnergyAnswersSaving(house);
  return (
    <QuestionStep
      {...getProgress(3)}
      heading={i18nt('ah_battery_tips')}
      answers={getBatteryAnswers(answers)}
      getPicture={({ key }) => (key === '1' ? equipped_battery : equipped_no_battery)}
      selected={answers.battery}
      onSelect={(battery) => change({ battery })}
      submitText={i18nt('complete')}
      canSubmit={canFinish}
      onSubmit={() => (answers.battery ? finish() : HudUtil.showFault(i18nt('ah_no_battery_mode')))}
    />
  );
}
