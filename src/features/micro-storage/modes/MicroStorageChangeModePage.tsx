import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { addAlphaToColor } from '@/core/theme/colors';
import { radius, space } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { UnitType, unitConvert } from '@/core/values/units';
import { getSupportedMicroStorageWorkModeList, MicroStorageWorkMode } from '@/domain/micro-storage/model';
import {
  type CdPlanConfirmModalHandle,
  CdPlanConfirmModalView,
} from '@/domain/micro-storage/views/CdPlanConfirmModalView';
import { useHouseTariff } from '@/domain/tariffs/useHouseTariff';
import { SubmitButton } from '@/ui/controls/buttons';
import { FormPage } from '@/ui/forms/FormPage';
import { Icon } from '@/ui/icons/Icon';
import { CommonLoadingView } from '@/ui/states/loading';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';
import { useMicroStorageChangeModePage } from './useMicroStorageChangeModePage';
import { WorkModeCell } from './WorkModeCell';

const { PERSONAL_USE, ELEC_COST } = MicroStorageWorkMode;

/** Chooses the mode of a battery unit. */
export function MicroStorageChangeModePage() {
  const { appColor } = useUserInterfaceStyle();
  const modal = useRef<CdPlanConfirmModalHandle>(null);
  const { buyTariff } = useHouseTariff();
  const [isOffered, setOffered] = useState(false);
  const page = useMicroStorageChangeModePage((today, isToPublish) => {
    setOffered(isToPublish);
    modal.current?.show(today, buyTariff?.priceList, isToPublish);
  });
  const bars: Record<string, React.ReactNode> = {
    [PERSONAL_USE.key]: (
      <>
        <SubText preset="note">{labelled(i18nt('ms_home_3'))}</SubText>
        <ValueText value={unitConvert({ value: page.load, type: UnitType.POWER })} />
        <View style={styles.link}>
          {page.isOutputPending && <CommonLoadingView />}
          <SubmitButton preset="text" title={i18nt('manual_setting')} onPress={page.openOutput} />
        </View>
      </>
    ),
    [ELEC_COST.key]: (
      <View style={styles.link}>
        <SubmitButton
          preset="text"
          title={i18nt(page.showToday ? 'use_mode_tips_1' : 'edit')}
          onPress={page.showToday ?? page.edit}
        />
      </View>
    ),
  };
  return (
    <>
      <FormPage canSubmit={page.canSave} onSubmit={page.save} style={styles.page}>
        {page.hasConflict && (
          <View
            role="alert"
            style={[styles.banner, { backgroundColor: addAlphaToColor(appColor.chart_orange_4, 10) }]}
          >
            <Icon name="tongzhi" size={20} color={appColor.chart_orange_4} />
            <SubText preset="note" color={appColor.chart_orange_4} style={styles.warning}>
              {i18nt('smart_mode_energy_mode_tip')}
            </SubText>
          </View>
        )}
        {getSupportedMicroStorageWorkModeList().map((mode) => (
          <WorkModeCell
            key={mode.key}
            mode={mode}
            isSelected={mode.key === page.targetMode}
            onPress={() => page.choose(mode.key)}
          >
            {bars[mode.key]}
          </WorkModeCell>
        ))}
      </FormPage>
      <CdPlanConfirmModalView
        ref={modal}
        timezone={page.timezone}
        cofirm={i18nt('edit')}
        cancel={i18nt(isOffered ? 'confirm' : 'close')}
        onCofirmPress={page.edit}
        onCancelPress={(isToPublish) => {
          if (isToPublish) void page.publishPlan();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: space.m },
  banner: { flexDirection: 'row', gap: space.s, padding: space.m, borderRadius: radius.card },
  warning: { flex: 1 },
  link: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center' },
});
