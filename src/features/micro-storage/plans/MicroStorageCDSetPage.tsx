import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { parseWeekDayListLabel } from '@/domain/micro-storage/plans/weekDays';
import {
  type CdPlanConfirmModalHandle,
  CdPlanConfirmModalView,
} from '@/domain/micro-storage/views/CdPlanConfirmModalView';
import { CdPlanItemView } from '@/domain/micro-storage/views/CdPlanItemView';
import { useHouseTariff } from '@/domain/tariffs/useHouseTariff';
import { SubmitButton, TouchableIconFont } from '@/ui/controls/buttons';
import { FormPage } from '@/ui/forms/FormPage';
import { Card } from '@/ui/page/Card';
import { EmptyAddView } from '@/ui/states/EmptyAddView';
import { DefaultPageError, DefaultPageLoading } from '@/ui/states/PageScaffoldView';
import { SubText } from '@/ui/text/SubText';
import { useMicroStorageCDSetPage } from './useMicroStorageCDSetPage';

/** Shows the plan of a battery for the whole week. */
export function MicroStorageCDSetPage() {
  const { appColor } = useUserInterfaceStyle();
  const navigation = useNavigation();
  const modal = useRef<CdPlanConfirmModalHandle>(null);
  const { buyTariff } = useHouseTariff();
  const page = useMicroStorageCDSetPage((today) => modal.current?.show(today, buyTariff?.priceList));
  const { answer, groups, canAdd, add } = page;
  const hasPlans = groups.length > 0;
  const addText = i18nt('device_micro_storage_cd_set_4');

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () =>
        canAdd && hasPlans ? (
          <TouchableIconFont name="blueadd" label={addText} color={appColor.mainTheme} onPress={add} />
        ) : null,
    });
  });

  return (
    <>
      <FormPage
        canSubmit={answer.data !== undefined}
        submitPreset={hasPlans ? 'primary' : 'secondary'}
        onSubmit={page.save}
        unsaved={page.unsaved}
        style={styles.page}
      >
        {answer.state === 'loading' && <DefaultPageLoading />}
        {answer.state === 'failed' && <DefaultPageError onRefresh={answer.retry} />}
        {hasPlans && <SubText preset="note">{i18nt('device_micro_storage_cd_set_2')}</SubText>}
        {groups.map((group, index) => (
          <Card key={group.dayList.join()} style={styles.group}>
            <View style={styles.head}>
              <SubText preset="headline" style={styles.days}>
                {parseWeekDayListLabel(group.dayList)}
              </SubText>
              <SubmitButton preset="text" title={i18nt('edit')} onPress={() => page.edit(index)} />
            </View>
            <CdPlanItemView
              chargeList={group.chargeList}
              disChargeList={group.disChargeList}
              staticList={group.staticList}
            />
          </Card>
        ))}
        {answer.data && !hasPlans && (
          <EmptyAddView
            title={i18nt('device_micro_storage_cd_set_3')}
            content={i18nt('device_micro_storage_cd_set_2')}
            addText={addText}
            onAdd={add}
          />
        )}
      </FormPage>
      <CdPlanConfirmModalView
        ref={modal}
        timezone={page.timezone}
        onCofirmPress={page.publishPlan}
        onCancelPress={page.postpone}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: space.m },
  group: { gap: space.xs, paddingTop: space.s },
  // The button has its own margin.
  head: { marginRight: -space.l, flexDirection: 'row', alignItems: 'center' },
  days: { flex: 1, paddingVertical: space.s },
});
