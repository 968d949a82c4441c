import { FlatList, StyleSheet } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { space, TOUCH_SIZE } from '../../../core/theme/layout';
import { SubTouchableOpacity } from '../../../ui/controls/SubTouchableOpacity';
import { SubTextInput } from '../../../ui/forms/SubTextInput';
import { Icon } from '../../../ui/icons/Icon';
import { HorizontalDivideLine } from '../../../ui/page/dividers';
import { useAssets } from '../../../ui/pictures/assets';
import { NoCardView } from '../../../ui/states/NoCardView';
import { SubText } from '../../../ui/text/SubText';

export interface CountryListProps<Country> {
  /** Null while they are being loaded. */
  countries: Country[] | null;
  getName(country: Country): string;
  isSelected(country: Country): boolean;
  onPick(country: Country): void;
  isFailed?: boolean;
  onReload?(): void;
  /** Without it there is no search. */
  onKeywordChange?(keyword: string): void;
  keyword?: string;
}

/** Countries to choose one from; the part of a name that people have typed stands out. */
export function CountryList<Country>({
  countries,
  getName,
  isSelected,
  onPick,
  isFailed,
  onReload,
  onKeywordChange,
  keyword = '',
}: CountryListProps<Country>) {
  const { appColor } = useUserInterfaceStyle();
  const { noSearchDataImg, networkErrorImg } = useAssets();
  return (
    <>
      {onKeywordChange && (
        <SubTextInput
          preset="search"
          value={keyword}
          onChangeText={onKeywordChange}
          placeholder={i18nt('search')}
          autoCorrect={false}
          returnKeyType="search"
          LeftComponent={<Icon name="search" size={18} color={appColor.text_supplementary} />}
          style={styles.search}
        />
      )}
      {isFailed ? (
        <NoCardView
          image={networkErrorImg}
          tips={i18nt('network_error_tips')}
          buttonText={i18nt('reload')}
          onButtonPress={onReload}
        />
      ) : !countries?.length ? (
        <NoCardView
          image={noSearchDataImg}
          isLoading={!countries}
          tips={i18nt(countries ? 'no_data' : 'refresh_loading')}
        />
      ) : (
        <FlatList
          data={countries}
          keyExtractor={(_country, index) => String(index)}
          keyboardShouldPersistTaps="handled"
          ItemSeparatorComponent={HorizontalDivideLine}
          contentContainerStyle={styles.list}
          initialNumToRender={20}
          renderItem={({ item }) => (
            <SubTouchableOpacity
              aria-selected={isSelected(item)}
              onPress={() => onPick(item)}
              style={styles.row}
            >
              <Name name={getName(item)} keyword={keyword} isSelected={isSelected(item)} />
              {isSelected(item) && <Icon name="danxuan" size={20} color={appColor.mainTheme} />}
            </SubTouchableOpacity>
          )}
        />
      )}
    </>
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
  row: { minHeight: TOUCH_SIZE + space.s, flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { flex: 1 },
});
