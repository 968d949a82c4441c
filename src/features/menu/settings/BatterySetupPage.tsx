import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { MenuCellView } from '@/ui/controls/cells';
import { Slider } from '@/ui/controls/Slider';
import { Switcher } from '@/ui/controls/Switcher';
import { Card, SectionTitle } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';

/** Stores nothing. The reserve of a battery is set on the battery's own screen. */
export function BatterySetupPage() {
  const [percent, setPercent] = useState(0);
  const [isFromGrid, setFromGrid] = useState(true);
  const [reserve, fromGrid] = [i18nt('battery_set_2'), i18nt('battery_set_4')];
  return (
    <PageView>
      <SectionTitle right={<ValueText value={{ value: percent, unit: '%' }} />}>{reserve}</SectionTitle>
      <Card style={styles.card}>
        <Slider label={reserve} value={percent} max={100} onChange={setPercent} />
        <SubText preset="note" tone="quiet">
          {i18nt('battery_set_3')}
        </SubText>
      </Card>
      <Card isPadded={false}>
        <MenuCellView
          leftTitle={fromGrid}
          rightView={<Switcher label={fromGrid} on={isFromGrid} onPress={() => setFromGrid(!isFromGrid)} />}
        />
      </Card>
    </PageView>
  );
}

const styles = StyleSheet.create({ card: { gap: space.s } });
