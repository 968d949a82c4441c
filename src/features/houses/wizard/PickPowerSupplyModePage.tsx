import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { PowerByGridAnswer } from '@/domain/house/model/answers';
import { useAssets } from '@/ui/pictures/assets';
import { useDraftEnd } from './draft';
import { QuestionStep } from './QuestionStep';
import { type HouseOfAnswers, useEnergyAnswers } from './useEnergyAnswers';

declare module '@/core/navigation/params' {
  interface RouteParams {
    PickPowerSupplyModePage: HouseOfAnswers;
  }
}

const PICTURES = { GRID: 'powered_by_grid', OFF_GRID: 'off_grid' } as const;

/** First question. For an existing house it is also the first page. */
export function PickPowerSupplyModePage() {
  const house = useParams('PickPowerSupplyModePage');
  const assets = useAssets();
  const { answers, change, getProgress } = useEnergyAnswers(house);
  useDraftEnd(Boolean(house.houseId));
  return (
    <QuestionStep
      {...getProgress(1)}
      heading={i18nt('ah_powered_by_tips')}
      answers={Object.values(PowerByGridAnswer)}
      getPicture={({ key }) => assets[PICTURES[key]]}
      selected={answers.power}
      onSelect={(power) => change({ power })}
      submitText={i18nt('add_house_next')}
      onSubmit={() =>
        answers.power
          ? navigateByRoot('PickSolarUseModePage', house)
          : HudUtil.showFault(i18nt('ah_no_power_mode'))
      }
    />
  );
}
