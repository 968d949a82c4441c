import { useRoute } from '@react-navigation/native';
import { type ComponentType, lazy, useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { routes } from '../../config/routes';
import { i18nt } from '../../core/i18n';
import { loadOtherTexts } from '../../i18n/english';
import { useRetry } from '../../net/useRetry';
import { loadMoreIcons } from '../../ui/icons/icons';
import { NavigationBack } from '../../ui/page/NavigationBack';
import { PageView } from '../../ui/page/PageView';
import { SafeAreaTopView } from '../../ui/page/safeArea';
import { loadMoreAssets, useAssets } from '../../ui/pictures/assets';
import { NoCardView } from '../../ui/states/NoCardView';
import { loadLazySlices } from '../store/RootStore';

export type Screen = ComponentType;
type Load = () => Promise<Screen>;

/** Loads what all late screens need: texts, icons, pictures and state. */
export const loadShared = () =>
  Promise.all([loadOtherTexts(), loadMoreIcons(), loadMoreAssets(), loadLazySlices()]);

/** Loads a screen when it is first opened. */
export const lazyScreen = (loadScreen: Load): Screen => {
  const load = async () => (await Promise.all([loadScreen(), loadShared()]))[0];
  return lazy(async () => ({ default: await load().catch(() => () => <Retry load={load} />) }));
};

/** A back button for screens that draw their own header, shown while they load. */
export function EarlyBack() {
  const { name } = useRoute();
  const route = routes.find((each) => each.name === name);
  if (!route || (route.set === 'S' && !route.isHeaderHidden)) return null;
  return (
    <>
      <SafeAreaTopView />
      <NavigationBack style={styles.back} />
    </>
  );
}

/** Shown in browsers if the script of a screen cannot be loaded. */
function Retry({ load }: { load: Load }) {
  const { networkErrorImg } = useAssets();
  const [Page, setPage] = useState<Screen | null>(null);
  const [failedAt, setFailedAt] = useState<number | null>(null);
  const start = useCallback(
    () =>
      load().then(
        (page) => {
          setFailedAt(null);
          setPage(() => page);
        },
        () => setFailedAt(Date.now()),
      ),
    [load],
  );
  useEffect(() => void start(), [start]);
  useRetry(failedAt, start);

  if (Page) return <Page />;
  return (
    <PageView isScrolling={false} header={<EarlyBack />}>
      <NoCardView
        image={networkErrorImg}
        isLoading={failedAt === null}
        tips={i18nt(failedAt === null ? 'refresh_loading' : 'net_connect_failed_tips_1')}
        buttonText={i18nt('reload')}
        onButtonPress={() => {
          setFailedAt(null);
          void start();
        }}
      />
    </PageView>
  );
}

const styles = StyleSheet.create({ back: { minHeight: 56, alignSelf: 'flex-start' } });
