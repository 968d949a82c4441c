import { type Ref, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { i18nt } from '../../../../core/i18n';
import { space } from '../../../../core/theme/layout';
import type { ZoneName } from '../../../../core/values/dates';
import { CoverModalView } from '../../../../ui/overlays/CoverModalView';
import { DialogCard } from '../../../../ui/overlays/DialogCard';
import type { CdPlan } from '../plans/week';
import { CdPlanItemView } from './CdPlanItemView';

type DayPlan = Partial<CdPlan>;

export interface CdPlanConfirmModalHandle {
  /** `flag` comes back with either button: what they mean is up to the page. */
  show(plan?: DayPlan, tariffList?: unknown, flag?: boolean): void;
  hidden(): void;
}

export interface CdPlanConfirmModalViewProps {
  ref?: Ref<CdPlanConfirmModalHandle>;
  title?: string;
  tips?: string;
  /** The neutral button on the left. */
  cofirm?: string;
  /** The filled one on the right. */
  cancel?: string;
  /** After the left button. */
  onCofirmPress?(flag?: boolean): void;
  /** After the right button; a tap beside only closes. */
  onCancelPress?(flag?: boolean): void;
  timezone?: ZoneName;
}

/** Shows the plan of a day with two ways to go on. */
export function CdPlanConfirmModalView({
  ref,
  title = i18nt('cd_plan_confirm_modal_1'),
  tips = i18nt('cd_plan_confirm_modal_4'),
  cofirm = i18nt('confirm'),
  cancel = i18nt('cancel'),
  onCofirmPress,
  onCancelPress,
}: CdPlanConfirmModalViewProps) {
  const [isVisible, setVisible] = useState(false);
  const [{ plan, flag }, setShown] = useState<{ plan: DayPlan; flag?: boolean }>({ plan: {} });
  const hidden = () => setVisible(false);
  useImperativeHandle(ref, () => ({
    show(nextPlan = {}, _tariffList, nextFlag) {
      setShown({ plan: nextPlan, flag: nextFlag });
      setVisible(true);
    },
    hidden,
  }));
  const closeAnd = (go?: (flag?: boolean) => void) => () => {
    hidden();
    go?.(flag);
  };
  return (
    <CoverModalView visible={isVisible} position="center" onCancel={hidden}>
      <View style={{ paddingHorizontal: space.l }}>
        <DialogCard
          title={title}
          message={tips}
          buttons={[
            { title: cofirm, preset: 'secondary', onPress: closeAnd(onCofirmPress) },
            { title: cancel, onPress: closeAnd(onCancelPress) },
          ]}
        >
          <CdPlanItemView {...plan} />
        </DialogCard>
      </View>
    </CoverModalView>
  );
}
