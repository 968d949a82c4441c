import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { navigateByMerge } from '@/core/navigation/navigation';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { useAppSelector } from '@/store/hooks';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { HorizontalDivideLine } from '@/ui/page/dividers';
import { PageView } from '@/ui/page/PageView';
import { SubText } from '@/ui/text/SubText';

const SIGNS: Record<string, string> = { GET: 'G', POST: 'P' };

/** For testers: lists all logged requests since the start, newest first. */
export function ApiLogListPage() {
  const navigation = useNavigation();
  const logs = useAppSelector(({ debugInfo }) => debugInfo.apiList);
  const sorted = useMemo(() => [...logs].sort((a, b) => b.timestamp - a.timestamp), [logs]);
  return (
    <PageView isScrolling={false} style={styles.page}>
      <FlatList
        data={sorted}
        ItemSeparatorComponent={HorizontalDivideLine}
        renderItem={({ item: log }) => (
          <SubTouchableOpacity
            onPress={() => navigateByMerge(navigation, 'ApiLogDetailPage', { log })}
            style={styles.row}
          >
            <SubText preset="figureSmall">{SIGNS[log.method]}</SubText>
            <SubText preset="note" style={styles.url}>
              {log.url}
            </SubText>
            <SubText preset="figureSmall" tone={log.code === 200 ? 'success' : 'danger'}>
              {log.code}
            </SubText>
          </SubTouchableOpacity>
        )}
      />
    </PageView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 0 },
  row: {
    minHeight: TOUCH_SIZE,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
  },
  url: { flex: 1, minWidth: 0 },
});
