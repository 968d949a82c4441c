import { type Ref, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import type { ZoneName } from '@/core/values/dates';
import type { PriceSegment } from '@/domain/tariffs/detail';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { type DialogButton, DialogCard } from '@/ui/overlays/DialogCard';
import type { CdPlan } from '../plans/week';
import { CdPlanItemView } from './CdPlanItemView';
import { CdPlanTariffInfoView } from './CdPlanTariffInfoView';

type DayPlan = Partial<CdPlan>;

export interface CdPlanConfirmModalHandle {
  /** `flag` is passed back by both buttons. Its meaning is up to the page. */
  show(plan?: DayPlan, tariffList?: PriceSegment[] | null, flag?: boolean): void;
  hidden(): void;
}

export interface CdPlanConfirmModalViewProps {
  ref?: Ref<CdPlanConfirmModalHandle>;
  title?: string;
  tips?: string;
  /** Title of the button that goes on. */
  cofirm?: string;
  /** Title of the other button. By default it cancels, otherwise it is the filled one. */
  cancel?: string;
  /** Without it the button that goes on is hidden. */
  onCofirmPress?(flag?: boolean): void;
  /** Called by the other button. A tap outside only does the same if that button cancels. */
  onCancelPress?(flag?: boolean): void;
  timezone?: ZoneName;
}

/** Shows the plan of a day, with prices if known, and two buttons to continue. */
export function CdPlanConfirmModalView({
  ref,
  title = i18nt('cd_plan_confirm_modal_1'),
  tips = i18nt('cd_plan_confirm_modal_4'),
  cofirm = i18nt('confirm'),
  cancel,
  onCofirmPress,
  onCancelPress,
  timezone,
}: CdPlanConfirmModalViewProps) {
  const [isVisible, setVisible] = useState(false);
  const [{ plan, tariffList, flag }, setShown] = useState<{
    plan: DayPlan;
    tariffList?: PriceSegment[] | null;
    flag?: boolean;
  }>({ plan: {} });
  const hidden = () => setVisible(false);
  useImperativeHandle(ref, () => ({
    show(nextPlan = {}, nextTariffList, nextFlag) {
      setShown({ plan: nextPlan, tariffList: nextTariffList, flag: nextFlag });
      setVisible(true);
    },
    hidden,
  }));
  const closeAnd = (go?: (flag?: boolean) => void) => () => {
    hidden();
    go?.(flag);
  };
  // As in all dialogs, the filled button comes last.
  const look = (isFilled: boolean) => (isFilled ? 'primary' : 'secondary');
  const goOn: DialogButton[] = onCofirmPress
    ? [{ title: cofirm, preset: look(!cancel), onPress: closeAnd(onCofirmPress) }]
    : [];
  const other: DialogButton = {
    title: cancel ?? i18nt('cancel'),
    preset: look(Boolean(cancel)),
    onPress: closeAnd(onCancelPress),
  };
  return (
    <CoverModalView
      visible={isVisible}
      position="center"
      onCancel={cancel ? hidden : closeAnd(onCancelPress)}
    >
      <View style={{ paddingHorizontal: space.l }}>
        <DialogCard title={title} message={tips} buttons={cancel ? [...goOn, other] : [other, ...goOn]}>
          {tariffList?.length ? (
            <CdPlanTariffInfoView cdPlan={plan} tariffDataList={tariffList} timezone={timezone} />
          ) : (
            <CdPlanItemView {...plan} />
          )}
        </DialogCard>
      </View>
    </CoverModalView>
  );
}
