import { StackActions, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { Card } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { CommonLoadingView } from '@/ui/states/loading';
import { StaleContext } from '@/ui/states/staleness';
import { SubText } from '@/ui/text/SubText';

interface LinkPageProps {
  text: TextKey;
  /** True if the devices could not be updated. */
  isOld?: boolean;
  canGoOn?: boolean;
  onNext?(): void;
  children?: ReactNode;
}
export const LinkPage = ({ text, isOld = false, canGoOn = false, onNext, children }: LinkPageProps) => (
  <PageView footer={<SubmitButton title={i18nt('device_link_8')} enable={canGoOn} onPress={onNext} />}>
    <View style={styles.head}>
      <SubText preset="title" role="heading">
        {i18nt('device_link_0')}
      </SubText>
      <SubText preset="note" tone="quiet">
        {i18nt(text)}
      </SubText>
    </View>
    <StaleContext value={isOld}>{children}</StaleContext>
  </PageView>
);

/** Shown while a list is loading. */
export const LoadingCard = () => (
  <Card style={styles.state}>
    <CommonLoadingView size={32} />
    <SubText preset="note" tone="quiet">
      {i18nt('refresh_loading')}
    </SubText>
  </Card>
);

/** Shown if a list failed to load. */
export const FailedCard = ({ onRetry }: { onRetry(): void }) => (
  <Card style={styles.state}>
    <SubText preset="note" style={styles.middle}>
      {i18nt('network_error_tips')}
    </SubText>
    <SubmitButton title={i18nt('retry')} preset="secondary" onPress={onRetry} />
  </Card>
);

/** Shown if there is nothing to link. */
export function NotFoundCard({ onRetry }: { onRetry?(): void }) {
  const navigation = useNavigation();
  const addDevice = () => navigation.dispatch(StackActions.replace('AddLoggerGuidePage', {}));
  return (
    <Card style={styles.state}>
      <SubText preset="note" style={styles.middle}>
        {i18nt('device_link_3')}
      </SubText>
      <View style={styles.buttons}>
        {onRetry && <SubmitButton title={i18nt('retry')} preset="text" onPress={onRetry} />}
        <SubmitButton title={i18nt('add_device')} preset="secondary" onPress={addDevice} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { gap: space.s },
  state: { alignItems: 'center', gap: space.m, paddingVertical: space.xl },
  middle: { textAlign: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.m },
});
