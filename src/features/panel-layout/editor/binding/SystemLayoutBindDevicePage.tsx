import { FlatList, StyleSheet } from 'react-native';
import { i18nt } from '../../../../core/i18n';
import { space } from '../../../../core/theme/layout';
import { CancelButton, SubmitButton } from '../../../../ui/controls/buttons';
import { SearchInput } from '../../../../ui/forms/SearchInput';
import { PageView } from '../../../../ui/page/PageView';
import { useAssets } from '../../../../ui/pictures/assets';
import {
  DefaultPageEmpty,
  DefaultPageError,
  DefaultPageLoading,
} from '../../../../ui/states/PageScaffoldView';
import { BindDeviceRowView } from './BindDeviceRowView';
import { BindDeviceCellType, type BindDeviceRow } from './bindingRows';
import { useBindDevicePage } from './useBindDevicePage';

const isEndOfCard = (next?: BindDeviceRow) => next?.cellType !== BindDeviceCellType.MODULE;

/** Lets people say which device stands in the chosen place. */
export function SystemLayoutBindDevicePage() {
  const { search, rows, state, retry, picked, isFolded, press, confirm } = useBindDevicePage();
  const { plantListEmpyt } = useAssets();
  return (
    <PageView
      isScrolling={false}
      style={styles.page}
      footer={<SubmitButton title={i18nt('sure')} enable={picked !== null} onPress={confirm} />}
    >
      <SearchInput
        placeholder={i18nt('input_device_sn')}
        value={search.text}
        onChangeText={search.onChange}
        onSubmitEditing={search.onSubmit}
        RightComponent={
          search.text ? <CancelButton title={i18nt('search')} onPress={search.onSubmit} /> : undefined
        }
      />
      {state === 'loading' ? (
        <DefaultPageLoading />
      ) : state === 'failed' ? (
        <DefaultPageError onRefresh={retry} />
      ) : rows.length === 0 ? (
        <DefaultPageEmpty image={plantListEmpyt} tips={i18nt('no_device')} />
      ) : (
        <FlatList
          data={rows}
          keyExtractor={({ key }) => key}
          keyboardShouldPersistTaps="handled"
          initialNumToRender={14}
          style={styles.list}
          renderItem={({ item, index }) => (
            <BindDeviceRowView
              row={item}
              isPicked={picked?.key === item.key}
              isFolded={isFolded(item)}
              isLast={isEndOfCard(rows[index + 1])}
              onPress={press}
            />
          )}
        />
      )}
    </PageView>
  );
}

const styles = StyleSheet.create({
  page: { gap: 0, paddingBottom: 0 },
  list: { flex: 1, marginTop: space.xs },
});
