import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { WINDOW_HEIGHT, WINDOW_WIDTH } from '@/core/metrics';
import { lockToPortrait } from '@/core/phone/orientation';
import { hideSplash } from '@/core/phone/splash';
import { UserInterfaceContainer } from '@/core/theme';
import { LaunchView } from '@/features/account/start/LaunchView';
import { ErrorBoundary } from './ErrorBoundary';
import { recordError } from './errorHandler';
import { Router } from './navigation/Router';
import { OtherTabs } from './OtherTabs';
import { takeStart } from './startUp';
import { RootStore } from './store/RootStore';

/** Browsers know their safe areas only after the first render. */
const initialMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, width: WINDOW_WIDTH, height: WINDOW_HEIGHT },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

export function App() {
  const [start] = useState(takeStart);
  const [firstPage, setFirstPage] = useState(start.firstPage);

  useEffect(() => {
    void lockToPortrait();
    start.end.then(setFirstPage, (error) => recordError(error, true));
  }, [start]);
  useEffect(() => {
    if (firstPage) hideSplash();
  }, [firstPage]);

  return (
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <StatusBar style="dark" />
      <ErrorBoundary>
        <Provider store={RootStore}>
          <UserInterfaceContainer>
            {firstPage ? (
              <OtherTabs>
                <Router firstPage={firstPage} />
              </OtherTabs>
            ) : (
              <LaunchView />
            )}
          </UserInterfaceContainer>
        </Provider>
      </ErrorBoundary>
    </SafeAreaProvider>
  );
}
