import { useNavigation, useRoute } from '@react-navigation/native';
import { type ComponentType, useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { routes } from '@/config/routes';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { isSiteThere, restartApp } from '@/core/phone/restart';
import { loadOtherTexts } from '@/i18n/english';
import { useRetry } from '@/net/useRetry';
import { loadMoreIcons } from '@/ui/icons/icons';
import { NavigationBack } from '@/ui/page/NavigationBack';
import { PageView } from '@/ui/page/PageView';
import { SafeAreaTopView } from '@/ui/page/safeArea';
import { loadMoreAssets } from '@/ui/pictures/assets';
import { DefaultPageError, DefaultPageLoading } from '@/ui/states/PageScaffoldView';
import { loadLazySlices } from '../store/RootStore';

export type Screen = ComponentType;
type Load = () => Promise<Screen>;

/** Loads what all late screens need: texts, icons, pictures and state. */
export const loadShared = () =>
  Promise.all([loadOtherTexts(), loadMoreIcons(), loadMoreAssets(), loadLazySlices()]);

interface Script {
  /** Null until it is loaded. */
  Page: Screen | null;
  load(): Promise<unknown>;
}

/** Loads a screen when it is first opened. */
export const lazyScreen = (loadScreen: Load): Screen => {
  const script: Script = {
    Page: null,
    async load() {
      [script.Page] = await Promise.all([loadScreen(), loadShared()]);
    },
  };
  return () => <LateScreen script={script} />;
};

/** React's own `lazy` would show its placeholder for at least 300 ms, even if the script is already there. */
function LateScreen({ script }: { script: Script }) {
  const navigation = useNavigation();
  const [isThere, setThere] = useState(script.Page !== null);
  /** In browsers a script may not load. */
  const [failedAt, setFailedAt] = useState<number | null>(null);
  const start = useCallback(
    () =>
      script.load().then(
        () => setThere(true),
        () => setFailedAt(Date.now()),
      ),
    [script],
  );
  useEffect(() => {
    if (!isThere) void start();
  }, [isThere, start]);
  useRetry(isThere ? null : failedAt, start);

  if (isThere && script.Page) return <script.Page />;
  const retry = async () => {
    setFailedAt(null);
    await start();
    if (script.Page || !(await isSiteThere()) || !navigation.isFocused()) return;
    // The site has newer scripts by now. Restarting for them loses what people have entered on other pages.
    const question = {
      message: i18nt('update_app_2'),
      cancelText: i18nt('update_app_5'),
      confirmText: i18nt('update_app_1'),
    };
    if (await HudUtil.ask(question)) await restartApp();
  };
  return (
    <PageView isScrolling={false} header={<EarlyBack />}>
      {failedAt === null ? (
        <DefaultPageLoading />
      ) : (
        <DefaultPageError tips={i18nt('net_connect_failed_tips_1')} onRefresh={retry} />
      )}
    </PageView>
  );
}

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

const styles = StyleSheet.create({ back: { minHeight: 56, alignSelf: 'flex-start' } });
