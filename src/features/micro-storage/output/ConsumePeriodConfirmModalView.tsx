import { View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import type { DemandChartSegment } from '@/domain/micro-storage/plans/demand';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { DialogCard } from '@/ui/overlays/DialogCard';
import { DemandChart } from './DemandChart';

interface ConsumePeriodConfirmModalViewProps {
  /** Day to confirm. Null while the dialog is closed. */
  segments: DemandChartSegment[] | null;
  onCancel(): void;
  onConfirm(): void;
}

/** Shows the whole day for confirmation before it is saved. */
export const ConsumePeriodConfirmModalView = ({
  segments,
  onCancel,
  onConfirm,
}: ConsumePeriodConfirmModalViewProps) => (
  <CoverModalView visible={segments !== null} position="center" onCancel={onCancel}>
    <View style={{ paddingHorizontal: space.l }}>
      <DialogCard
        title={i18nt('consume_period_modal_1')}
        message={i18nt('consume_period_modal_2')}
        buttons={[
          { title: i18nt('cancel'), preset: 'secondary', onPress: onCancel },
          { title: i18nt('confirm'), onPress: onConfirm },
        ]}
      >
        <View style={{ height: 200 }}>
          <DemandChart segments={segments ?? []} />
        </View>
      </DialogCard>
    </View>
  </CoverModalView>
);
