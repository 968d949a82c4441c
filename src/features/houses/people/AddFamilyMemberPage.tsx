import { FlatList, StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { toInk } from '@/core/theme/colors';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { FormPage } from '@/ui/forms/FormPage';
import { SearchInput } from '@/ui/forms/SearchInput';
import { AvatarView } from '@/ui/pictures/AvatarView';
import { useAssets } from '@/ui/pictures/assets';
import { NoCardView } from '@/ui/states/NoCardView';
import { SubText } from '@/ui/text/SubText';
import { type FoundRow, useAddFamilyMemberPage } from './useAddFamilyMemberPage';

/** Searches for a person or business to share the house with. */
export function AddFamilyMemberPage() {
  const page = useAddFamilyMemberPage();
  const { texts, keyword, rows } = page;
  const { no_card } = useAssets();
  return (
    <FormPage
      isScrolling={false}
      submitText={i18nt('member_search')}
      submitPreset={page.isFound ? 'secondary' : 'primary'}
      canSubmit={Boolean(keyword)}
      onSubmit={page.pressSearch}
    >
      <SubText preset="headline">{i18nt(texts.whom)}</SubText>
      <SearchInput
        value={keyword}
        placeholder={i18nt(texts.placeholder)}
        onChangeText={page.setKeyword}
        onSubmitEditing={page.search}
      />
      {rows && (
        <>
          <SubText preset="note" tone="quiet">
            {i18nt('member_search_result')}
          </SubText>
          <FlatList
            data={rows}
            keyExtractor={({ id }) => String(id)}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.list}
            ListEmptyComponent={
              <NoCardView image={no_card} tips={texts.unknown.map((key) => i18nt(key)).join('\n')} />
            }
            renderItem={({ item }) => (
              <Found row={item} isAdded={page.isAdded(item)} onAdd={() => page.add(item)} />
            )}
          />
        </>
      )}
    </FormPage>
  );
}

function Found({ row, isAdded, onAdd }: { row: FoundRow; isAdded: boolean; onAdd(): void }) {
  const { appColor } = useUserInterfaceStyle();
  const isPerson = 'email' in row;
  return (
    <View style={[styles.row, { backgroundColor: appColor.card_bg_1 }]}>
      <AvatarView url={isPerson ? row.avatar : row.logo} />
      <View style={styles.texts}>
        <SubText shouldShowPlaceholder>{row.name}</SubText>
        {isPerson && (
          <SubText preset="caption">
            {[row.email, row.phoneNumber].filter(Boolean).join('\n') || AppConfig.NO_DATA_SHOW}
          </SubText>
        )}
      </View>
      {isAdded ? (
        <SubText preset="note" tone="quiet">
          {i18nt('invite_member_data4')}
        </SubText>
      ) : (
        <TouchableIconFont
          name="tianjiarenyuan"
          label={labelled(i18nt('member_add_title'), row.name)}
          size={22}
          color={appColor.basic_white}
          onPress={onAdd}
          style={[styles.add, { backgroundColor: toInk(appColor.mainTheme, appColor) }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: space.s },
  row: {
    minHeight: TOUCH_SIZE + space.l,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    borderRadius: radius.card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
  },
  texts: { flex: 1, gap: space.xs },
  add: { width: TOUCH_SIZE, height: TOUCH_SIZE, borderRadius: radius.round },
});
