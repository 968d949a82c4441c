import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { useResult } from '@/core/navigation/results';
import { TOUCH_SIZE } from '@/core/theme/layout';
import { type DateComponent, parseCurrentDateTime, parseDateComponent } from '@/core/values/dates';
import { getPunctuation } from '@/core/values/texts';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { type DatePickerHandle, DatePickerModalView } from '@/ui/dates/DatePickerModalView';
import { ExplainButton } from '@/ui/forms/ExplainButton';
import { FormPage } from '@/ui/forms/FormPage';
import { SelectField } from '@/ui/forms/SelectField';
import { SubText } from '@/ui/text/SubText';
import { showDemoNotice } from '../showDemoNotice';
import { findTariffCode, LOCATIONS, TARIFF_CODES, type TariffCodeInfo, UTILITY_NAMES } from './samples';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** Names of the current choices. */
    SetElectricityTariffPolicyPage: { location?: string; utilityName?: string; tariffCode?: string };
  }
}
declare module '@/core/navigation/results' {
  interface RouteResults {
    tariff: Picks;
  }
}

interface Picks {
  location?: string;
  utilityName?: string;
  tariffCode?: TariffCodeInfo;
}

/** Chooses the location of the house, its utility, the rate and the start date. */
export function SetElectricityTariffPolicyPage() {
  const { location, utilityName, tariffCode } = useParams('SetElectricityTariffPolicyPage');
  const [picks, setPicks] = useState<Picks>({
    location,
    utilityName,
    tariffCode: findTariffCode(tariffCode),
  });
  useResult('tariff', (pick) => setPicks((known) => ({ ...known, ...pick })));
  const [date, setDate] = useState<DateComponent>(() => parseCurrentDateTime()!);
  const calendar = useRef<DatePickerHandle>(null);

  const dateTitle = i18nt('tariff_effective_date');
  const look = { placeholder: i18nt('tariff_not_set2'), isLeadingOn: true };
  return (
    <FormPage submitText={i18nt('tariff_next')} onSubmit={showDemoNotice}>
      <SelectField
        {...look}
        title={i18nt('tariff_location')}
        value={picks.location}
        onPress={() =>
          navigateByRoot('PickItemPage', {
            list: LOCATIONS,
            selectItem: picks.location,
            pageTitle: i18nt('pick_item_title_1'),
            field: 'location',
          })
        }
      />
      <SelectField
        {...look}
        title={i18nt('tariff_utility_name')}
        value={picks.utilityName}
        onPress={
          picks.location
            ? () =>
                navigateByRoot('PickItemPage', {
                  list: UTILITY_NAMES,
                  selectItem: picks.utilityName,
                  pageTitle: i18nt('pick_item_title_2'),
                  field: 'utilityName',
                })
            : undefined
        }
      />
      <SelectField
        {...look}
        title={i18nt('tariff_tariff_code')}
        value={picks.tariffCode?.title}
        onPress={
          picks.utilityName
            ? () =>
                navigateByRoot('TariffCodeListPage', {
                  list: TARIFF_CODES,
                  selectItem: picks.tariffCode,
                  utilityName: picks.utilityName,
                })
            : undefined
        }
      />
      <SelectField
        title={dateTitle}
        besideTitle={<ExplainButton title={dateTitle} text={i18nt('tariff_effective_date_exp')} />}
        placeholder={i18nt('tariff_select_date')}
        value={parseDateComponent(date)}
        onPress={() => calendar.current?.showPicker({ date, title: dateTitle })}
      />
      <SubTouchableOpacity onPress={showDemoNotice} style={styles.manually}>
        <SubText preset="note">
          {i18nt('tariff_my_rate_is_not_listed') + getPunctuation().blank}
          <SubText preset="note" tone="accent">
            {i18nt('tariff_add_it_manually')}
          </SubText>
        </SubText>
      </SubTouchableOpacity>
      <DatePickerModalView ref={calendar} onConfirmPress={(day) => 'year' in day && setDate(day)} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  manually: { minHeight: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
});
