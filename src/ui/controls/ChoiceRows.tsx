import { StyleSheet } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { listRow } from '@/core/theme/layout';
import { Icon } from '../icons/Icon';
import { RowsCard } from '../page/Card';
import { SubText } from '../text/SubText';
import { SubTouchableOpacity } from './SubTouchableOpacity';

interface ChoiceRowsProps<Row> {
  rows: Row[];
  getTitle(row: Row): string;
  isSelected(row: Row): boolean;
  onSelect(row: Row): void;
}

/** A list for choosing one row. A tap only marks it. */
export function ChoiceRows<Row>({ rows, getTitle, isSelected, onSelect }: ChoiceRowsProps<Row>) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <RowsCard>
      {rows.map((row) => {
        const isOn = isSelected(row);
        return (
          <SubTouchableOpacity
            key={getTitle(row)}
            role="radio"
            aria-checked={isOn}
            interval={0}
            onPress={() => onSelect(row)}
            style={styles.row}
          >
            <SubText tone={isOn ? 'accent' : 'strong'} style={styles.title}>
              {getTitle(row)}
            </SubText>
            {isOn && <Icon name="danxuan" size={20} color={appColor.mainTheme} />}
          </SubTouchableOpacity>
        );
      })}
    </RowsCard>
  );
}

const styles = StyleSheet.create({
  row: listRow,
  title: { flex: 1 },
});
