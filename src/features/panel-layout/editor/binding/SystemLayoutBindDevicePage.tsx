import { Fragment, type ReactElement, useRef } from 'react';
import { FlatList, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { i18nt } from '../../../../core/i18n';
import { space, TOUCH_SIZE } from '../../../../core/theme/layout';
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

interface DeviceListProps {
  rows: readonly BindDeviceRow[];
  /** How many stand above the place where the list begins. */
  above: number;
  renderRow(row: BindDeviceRow, next?: BindDeviceRow): ReactElement;
}

/** Begins at the first device that can be chosen, with a little of what stands above. */
function DeviceList({ rows, above, renderRow }: DeviceListProps) {
  const list = useRef<FlatList>(null);
  const hasBegun = useRef(false);
  const begin = ({ nativeEvent }: LayoutChangeEvent) => {
    if (!hasBegun.current)
      list.current?.scrollToOffset({ offset: nativeEvent.layout.height - 2 * TOUCH_SIZE, animated: false });
    hasBegun.current = true;
  };
  return (
    <FlatList
      ref={list}
      data={rows.slice(above)}
      keyExtractor={({ key }) => key}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={14}
      style={styles.list}
      ListHeaderComponent={
        <View onLayout={begin}>
          {rows.slice(0, above).map((row, index) => (
            <Fragment key={row.key}>{renderRow(row, rows[index + 1])}</Fragment>
          ))}
        </View>
      }
      renderItem={({ item, index }) => renderRow(item, rows[above + index + 1])}
    />
  );
}

/** Lets people say which device stands in the chosen place. */
export function SystemLayoutBindDevicePage() {
  const { search, rows, above, state, retry, picked, isFolded, press, confirm } = useBindDevicePage();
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
        <DeviceList
          rows={rows}
          above={above}
          renderRow={(row, next) => (
            <BindDeviceRowView
              row={row}
              isPicked={picked?.key === row.key}
              isFolded={isFolded(row)}
              isLast={isEndOfCard(next)}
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
