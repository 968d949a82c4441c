import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { createDateFormatter } from '@/core/settings';
import { space } from '@/core/theme/layout';
import { parseCurrentDateTime, parseDateComponent } from '@/core/values/dates';
import { SubmitButton } from '@/ui/controls/buttons';
import { MenuCellView } from '@/ui/controls/cells';
import { OptionBoxes } from '@/ui/controls/OptionBoxes';
import { Card, SectionTitle } from '@/ui/page/Card';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { PageView } from '@/ui/page/PageView';
import { SubText } from '@/ui/text/SubText';
import {
  type DisplayChoice,
  dateOptions,
  decimalOptions,
  isSameDateOrder,
  temperatureOptions,
  timeOptions,
} from './displayChoices';
import { useDisplaySettingPage } from './useDisplaySettingPage';

const translate = <Row extends { title: Parameters<typeof i18nt>[0] }>(options: readonly Row[]) =>
  options.map((option) => ({ ...option, title: i18nt(option.title) }));

export function DisplaySettingPage() {
  const { choice, isNew, save, openFontSize, pickTemperature, pickDateAndTime, pickDecimalPoint } =
    useDisplaySettingPage();
  const dateLabel = i18nt('display_set_6');
  const timeLabel = i18nt('display_set_7');
  return (
    <PageView
      header={<CommonHeaderView title={i18nt('display_set_1')} />}
      footer={<SubmitButton title={i18nt('save')} onPress={save} />}
      style={styles.page}
    >
      {AppConfig.IS_USE_CUSTOM_FONT_SIZE && (
        <>
          <SectionTitle>{i18nt('font_settings_1')}</SectionTitle>
          <Card isPadded={false}>
            <MenuCellView
              leftTitle={i18nt('font_settings_2')}
              rightValue={i18nt(choice.fontType.title)}
              isNew={isNew}
              onPress={openFontSize}
            />
          </Card>
        </>
      )}
      <SectionTitle>{i18nt('display_set_2')}</SectionTitle>
      <Card>
        <OptionBoxes
          label={i18nt('display_set_2')}
          options={translate(temperatureOptions)}
          isSelected={(unit) => unit === choice.tempUnit}
          onSelect={pickTemperature}
        />
      </Card>
      <SectionTitle>{i18nt('display_set_5')}</SectionTitle>
      <Card style={styles.card}>
        <SubText preset="note">{dateLabel}</SubText>
        <OptionBoxes
          label={dateLabel}
          options={dateOptions}
          isSelected={(order) => isSameDateOrder(order, choice)}
          onSelect={pickDateAndTime}
        />
        <SubText preset="note">{timeLabel}</SubText>
        <OptionBoxes
          label={timeLabel}
          options={translate(timeOptions)}
          isSelected={(is24Hour) => is24Hour === choice.is24Hour}
          onSelect={(is24Hour) => pickDateAndTime({ is24Hour })}
        />
        <DateExample {...choice} />
      </Card>
      <SectionTitle>{i18nt('display_set_9')}</SectionTitle>
      <Card style={styles.card}>
        <OptionBoxes
          label={i18nt('display_set_9')}
          options={decimalOptions.map((option) => ({ ...option, isTitleHidden: true }))}
          isSelected={(point) => point === choice.decimalPointType}
          onSelect={pickDecimalPoint}
        />
        <Example>{decimalOptions.find(({ value }) => value === choice.decimalPointType)?.title}</Example>
      </Card>
    </PageView>
  );
}

/** Shows the current time in the chosen format. */
function DateExample({ dateDisplayType, dateFormatType, is24Hour }: DisplayChoice) {
  const [now] = useState(parseCurrentDateTime);
  const { YYYY_MM_DD_HH_mm } = createDateFormatter(dateDisplayType, dateFormatType);
  return <Example>{parseDateComponent(now, YYYY_MM_DD_HH_mm, is24Hour)}</Example>;
}

const Example = ({ children }: { children?: string }) => (
  <View style={styles.example}>
    <SubText preset="note" tone="quiet">
      {i18nt('display_set_8')}
    </SubText>
    <SubText preset="figure" style={styles.value}>
      {children}
    </SubText>
  </View>
);

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  card: { gap: space.m },
  example: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.m },
  value: { flexGrow: 1, textAlign: 'right' },
});
