import { FlatList, StyleSheet } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { useAssets } from '../../../ui/assets';
import { HorizontalDivideLine } from '../../../ui/dividers';
import { Glyph } from '../../../ui/Glyph';
import { space, TOUCH_SIZE } from '../../../ui/layout';
import { NoCardView } from '../../../ui/NoCardView';
import { PageView } from '../../../ui/PageView';
import { SubText } from '../../../ui/SubText';
import { SubTextInput } from '../../../ui/SubTextInput';
import { SubTouchableOpacity } from '../../../ui/SubTouchableOpacity';
import { useDataCenterList } from './useDataCenterList';

export function DataCenterListPage() {
  const { appColor } = useUserInterfaceStyle();
  const { noSearchDataImg, networkErrorImg } = useAssets();
  const { keyword, setKeyword, countries, isFailed, load, choose, selectedCode } = useDataCenterList();
  return (
    <PageView isScrolling={false} style={styles.page}>
      <SubTextInput
        preset="search"
        value={keyword}
        onChangeText={setKeyword}
        placeholder={i18nt('search')}
        autoCorrect={false}
        returnKeyType="search"
        LeftComponent={<Glyph name="search" size={18} color={appColor.text_supplementary} />}
        style={styles.search}
      />
      {isFailed ? (
        <NoCardView
          image={networkErrorImg}
          tips={i18nt('network_error_tips')}
          buttonText={i18nt('reload')}
          onButtonPress={load}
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
          keyExtractor={({ id }) => String(id)}
          keyboardShouldPersistTaps="handled"
          ItemSeparatorComponent={HorizontalDivideLine}
          contentContainerStyle={styles.list}
          initialNumToRender={20}
          renderItem={({ item }) => {
            const isSelected = item.code === selectedCode;
            return (
              <SubTouchableOpacity aria-selected={isSelected} onPress={() => choose(item)} style={styles.row}>
                <SubText tone={isSelected ? 'accent' : 'strong'} style={styles.name}>
                  {item.name}
                </SubText>
                {isSelected && <Glyph name="danxuan" size={20} color={appColor.mainTheme} />}
              </SubTouchableOpacity>
            );
          }}
        />
      )}
    </PageView>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 0, paddingBottom: 0, gap: space.s },
  search: { marginHorizontal: space.l },
  list: { paddingHorizontal: space.l },
  row: { minHeight: TOUCH_SIZE + space.s, flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { flex: 1 },
});
