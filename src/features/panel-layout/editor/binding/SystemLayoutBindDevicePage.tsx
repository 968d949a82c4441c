import type { ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { CancelButton, SubmitButton } from '@/ui/controls/buttons';
import { useFirstRow } from '@/ui/controls/useFirstRow';
import { SearchInput } from '@/ui/forms/SearchInput';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { DefaultPageEmpty, DefaultPageError, DefaultPageLoading } from '@/ui/states/PageScaffoldView';
import { BindDeviceRowView } from './BindDeviceRowView';
import { BindDeviceCellType, type BindDeviceRow } from './bindingRows';
import { useBindDevicePage } from './useBindDevicePage';

const isEndOfCard = (next?: BindDeviceRow) => next?.cellType !== BindDeviceCellType.MODULE;

interface DeviceListProps {
  rows: BindDeviceRow[];
  renderRow(row: BindDeviceRow, next?: BindDeviceRow): ReactElement;
}

/** Begins at the first device that can be chosen. */
function DeviceList({ rows, renderRow }: DeviceListProps) {
  return (
    <FlatList
      {...useFirstRow(rows.findIndex(({ choice }) => choice))}
      data={rows}
      keyExtractor={({ key }) => key}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      renderItem={({ item, index }) => renderRow(item, rows[index + 1])}
    />
  );
}

/** Chooses the device for the selected place. */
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
        <DeviceList
          rows={rows}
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
