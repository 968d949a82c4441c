import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useParams } from '@/core/navigation/params';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import type { ApiLog } from '@/net/client';
import { Card } from '@/ui/page/Card';
import { VerticalDivideLine } from '@/ui/page/dividers';
import { PageView } from '@/ui/page/PageView';
import { SubText } from '@/ui/text/SubText';
import { LogValue } from './LogValue';

declare module '@/core/navigation/params' {
  interface RouteParams {
    ApiLogDetailPage: { log?: ApiLog };
  }
}

/** For testers: shows one request and its response. */
export function ApiLogDetailPage() {
  const { appColor } = useUserInterfaceStyle();
  const params = useParams('ApiLogDetailPage');
  const log: Partial<ApiLog> = params.log ?? {};
  const methodColors: Record<string, string> = {
    GET: appColor.status_success,
    POST: appColor.status_warning,
  };
  const methodColor = methodColors[log.method ?? ''];
  return (
    <PageView isScrolling={false}>
      <Card style={styles.head}>
        <SubText preset="note" selectable>{`host: ${log.host ?? ''}`}</SubText>
        <SubText preset="note" selectable>{`url: ${log.url ?? ''}`}</SubText>
        <View style={styles.badges}>
          {methodColor && <Badge color={methodColor}>{log.method}</Badge>}
          <Badge color={log.code === 200 ? appColor.status_success : appColor.status_error}>{log.code}</Badge>
        </View>
      </Card>
      <View style={styles.columns}>
        <Column title="发送">
          <Section title="Parameter" value={log.params} />
          <Section title="Body" value={log.body} />
        </Column>
        <VerticalDivideLine />
        <Column title="接收">
          <LogValue value={log.response} />
        </Column>
      </View>
    </PageView>
  );
}

const Badge = ({ color, children }: { color: string; children?: ReactNode }) => (
  <View style={[styles.badge, { backgroundColor: color }]}>
    <SubText preset="caption" tone="inverse">
      {children}
    </SubText>
  </View>
);

const Column = ({ title, children }: { title: string; children: ReactNode }) => (
  <ScrollView style={styles.column} contentContainerStyle={styles.content}>
    <SubText preset="headline">{title}</SubText>
    {children}
  </ScrollView>
);

const Section = ({ title, value }: { title: string; value: unknown }) => (
  <>
    <SubText preset="note" tone="accent">
      {title}
    </SubText>
    {value !== undefined && <LogValue value={value} />}
  </>
);

const styles = StyleSheet.create({
  head: { gap: space.xs },
  badges: { flexDirection: 'row', gap: space.s },
  badge: { paddingHorizontal: space.s, borderRadius: radius.control },
  columns: { flex: 1, flexDirection: 'row', gap: space.s },
  column: { flex: 1 },
  content: { gap: space.s, paddingBottom: space.l },
});
