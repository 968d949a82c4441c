import { FlatList, StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { current } from '../controls/adjustable';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import { useFirstRow } from '../controls/useFirstRow';
import { Icon } from '../icons/Icon';
import { HorizontalDivideLine } from '../page/dividers';
import { useAssets } from '../pictures/assets';
import { NoCardView } from '../states/NoCardView';
import { DefaultPageError } from '../states/PageScaffoldView';
import { SubText } from '../text/SubText';
import { SearchInput } from './SearchInput';

export interface ChoiceListProps<Row> {
  /** Null while loading. */
  rows: Row[] | null;
  getName(row: Row): string;
  isSelected(row: Row): boolean;
  /** Marks rows that lead to further choices. */
  hasMore?(row: Row): boolean;
  onPick(row: Row): void;
  isFailed?: boolean;
  onReload?(): void;
  /** Adds a search field. */
  onKeywordChange?(keyword: string): void;
  keyword?: string;
}

/** A long list for choosing one row. Highlights the typed part of the names. */
export function ChoiceList<Row>({
  isFailed,
  onReload,
  onKeywordChange,
  keyword = '',
  ...list
}: ChoiceListProps<Row>) {
  const { rows } = list;
  const { noSearchDataImg } = useAssets();
  return (
    <>
      {onKeywordChange && (
        <SearchInput value={keyword} onChangeText={onKeywordChange} style={styles.search} />
      )}
      {isFailed ? (
        <DefaultPageError onRefresh={onReload} />
      ) : !rows?.length ? (
        <NoCardView
          image={noSearchDataImg}
          isLoading={!rows}
          tips={i18nt(rows ? 'no_data' : 'refresh_loading')}
        />
      ) : (
        <Rows {...list} rows={rows} keyword={keyword} />
      )}
    </>
  );
}

type RowsProps<Row> = Pick<ChoiceListProps<Row>, 'getName' | 'isSelected' | 'hasMore' | 'onPick'> & {
  rows: Row[];
  keyword: string;
};

/** Starts with the selected row in view. */
function Rows<Row>({ rows, getName, isSelected, hasMore, onPick, keyword }: RowsProps<Row>) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <FlatList
      {...useFirstRow(rows.findIndex(isSelected))}
      data={rows}
      keyExtractor={(_row, index) => String(index)}
      keyboardShouldPersistTaps="handled"
      ItemSeparatorComponent={HorizontalDivideLine}
      contentContainerStyle={styles.list}
      renderItem={({ item }) => (
        <SubTouchableOpacity {...current(isSelected(item))} onPress={() => onPick(item)} style={styles.row}>
          <Name name={getName(item)} keyword={keyword} isSelected={isSelected(item)} />
          {isSelected(item) ? (
            <Icon name="danxuan" size={20} color={appColor.mainTheme} />
          ) : (
            hasMore?.(item) && <Icon name="huisejiantou1" size={18} color={appColor.text_tips} />
          )}
        </SubTouchableOpacity>
      )}
    />
  );
}

function Name({ name, keyword, isSelected }: { name: string; keyword: string; isSelected: boolean }) {
  const start = keyword.trim() ? name.toLowerCase().indexOf(keyword.trim().toLowerCase()) : -1;
  const end = start + keyword.trim().length;
  return (
    <SubText tone={isSelected ? 'accent' : 'strong'} style={styles.name}>
      {start < 0 ? (
        name
      ) : (
        <>
          {name.slice(0, start)}
          <SubText tone="accent">{name.slice(start, end)}</SubText>
          {name.slice(end)}
        </>
      )}
    </SubText>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: space.l },
  list: { paddingHorizontal: space.l },
  row: {
    minHeight: TOUCH_SIZE + space.s,
    paddingVertical: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
  },
  name: { flex: 1 },
});
