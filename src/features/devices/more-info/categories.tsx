import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { setFontSizeForWords } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { toReadable } from '@/core/theme/colors';
import { listRow, radius, space } from '@/core/theme/layout';
import type {
  DeviceDetailEntity,
  DeviceDetailSection,
  ElectricTableCell,
} from '@/domain/device/values/detailView';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { Card } from '@/ui/page/Card';
import { HorizontalDivideLine } from '@/ui/page/dividers';
import { SubText } from '@/ui/text/SubText';

interface CategoryProps extends Pick<DeviceDetailSection, 'categoryName' | 'entitys' | 'isExpand'> {
  /** False if there is already a heading above the values. */
  isHeadComponent?: boolean;
  /** Called after the card opens or closes. */
  onPress?(): void;
}

function CategoryCard({
  categoryName,
  isExpand,
  isHeadComponent = true,
  onPress,
  children,
}: Omit<CategoryProps, 'entitys'> & { children: ReactNode }) {
  const { appColor } = useUserInterfaceStyle();
  const [isOpen, setOpen] = useState(isExpand);
  const toggle = () => {
    setOpen(!isOpen);
    onPress?.();
  };
  return (
    <Card isPadded={false}>
      {isHeadComponent && (
        <SubTouchableOpacity interval={0} aria-expanded={isOpen} onPress={toggle} style={styles.head}>
          <SubText preset="headline" style={styles.name}>
            {categoryName}
          </SubText>
          <Icon
            name={isOpen ? 'spinner1shouqi' : 'spinner1zhankai'}
            size={20}
            color={appColor.text_supplementary}
          />
        </SubTouchableOpacity>
      )}
      {(isOpen || !isHeadComponent) && <View style={styles.content}>{children}</View>}
    </Card>
  );
}

interface Shown {
  value: string | null;
  showValue: string | null;
  unit: string;
}
const show = ({ showValue, value }: Shown) => showValue || value || AppConfig.NO_DATA_SHOW;

/** A value with its name above it. */
export const DeviceRealTimeItemView = ({ itemInfo }: { itemInfo: DeviceDetailEntity }) => (
  <View style={styles.item}>
    <SubText preset="caption" tone="normal">
      {itemInfo.title}
    </SubText>
    <SubText preset="figureSmall" selectable>
      {show(itemInfo)}
      {itemInfo.unit ? <SubText preset="caption">{`\u00a0${itemInfo.unit}`}</SubText> : null}
    </SubText>
  </View>
);

const Items = ({ categoryName, entitys }: Pick<CategoryProps, 'categoryName' | 'entitys'>) => (
  <View style={styles.items}>
    {entitys.map((entity, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two values may bear one name, and none moves
      <DeviceRealTimeItemView key={`${categoryName}_${place}`} itemInfo={entity} />
    ))}
  </View>
);

export const DeviceRealTimeCommonView = ({ entitys, ...card }: CategoryProps) => (
  <CategoryCard {...card}>
    <Items categoryName={card.categoryName} entitys={entitys} />
  </CategoryCard>
);

const COLUMNS = 4;
const toRows = (cells: ElectricTableCell[]) =>
  Array.from({ length: Math.ceil(cells.length / COLUMNS) }, (_, row) =>
    cells.slice(row * COLUMNS, (row + 1) * COLUMNS),
  );

/** Column widths: names are short, powers and frequencies long. */
const SHARES = [0.65, 1, 0.9, 1.2];
const SHARES_SUM = 3.75;

function TableCell({ cell, column }: { cell: ElectricTableCell; column: number }) {
  const { appColor } = useUserInterfaceStyle();
  const { width } = useWindowDimensions();
  const flex = SHARES[column]!;
  if (cell.style === 'contentItem') {
    return (
      <View style={[styles.cell, { flex }]}>
        <SubText preset="figureSmall">
          {show(cell)}
          {cell.unit ? <SubText preset="caption">{` ${cell.unit}`}</SubText> : null}
        </SubText>
      </View>
    );
  }
  const isTag = cell.style === 'tagItem';
  const room = ((width - 4 * space.l - 3 * space.xs) * flex) / SHARES_SUM - (isTag ? 2 * space.xs : 0);
  const color = toReadable(appColor[cell.color ?? 'chart048FFF'], appColor.basic_white);
  return (
    <View style={[styles.cell, { flex }]}>
      <SubText
        preset="caption"
        tone={isTag ? 'inverse' : 'normal'}
        style={[
          { fontSize: setFontSizeForWords(12, show(cell), room) },
          isTag && [styles.tag, { backgroundColor: color }],
        ]}
      >
        {show(cell)}
      </SubText>
    </View>
  );
}

/** Shows inputs, battery packs and phases as tables, and all other values below them. */
export function DeviceRealTimeEletricView({
  electricEntitys,
  entitys,
  ...card
}: CategoryProps & Pick<DeviceDetailSection, 'electricEntitys'>) {
  const tables = electricEntitys.filter(({ length }) => length > 0);
  return (
    <CategoryCard {...card}>
      {tables.map((cells, place) => (
        <View key={cells[0]!.value} style={styles.table}>
          {place > 0 && <HorizontalDivideLine />}
          {toRows(cells).map((row) => (
            <View key={row[0]!.value} style={styles.row}>
              {row.map((cell, column) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: columns do not move
                <TableCell key={column} cell={cell} column={column} />
              ))}
            </View>
          ))}
        </View>
      ))}
      {entitys.length > 0 && (
        <>
          <HorizontalDivideLine />
          <Items categoryName={card.categoryName} entitys={entitys} />
        </>
      )}
    </CategoryCard>
  );
}

const styles = StyleSheet.create({
  head: listRow,
  name: { flex: 1 },
  content: { paddingHorizontal: space.l, paddingBottom: space.l, gap: space.m },
  items: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.m, rowGap: space.m },
  item: { flexGrow: 1, flexBasis: '45%', gap: 2 },
  table: { gap: space.s },
  row: { flexDirection: 'row', gap: space.xs },
  cell: { alignItems: 'flex-start', justifyContent: 'center' },
  tag: { paddingHorizontal: space.xs, paddingVertical: 1, borderRadius: radius.control, overflow: 'hidden' },
});
