import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { lockToPortrait } from '../core/orientation';
import { UserInterfaceContainer } from '../core/theme';
import { LaunchView } from '../features/account/views/LaunchView';
import { ErrorBoundary } from './ErrorBoundary';
import { recordError } from './errorHandler';
import { RootStore } from './RootStore';
import { Router } from './Router';
import { startUp } from './startUp';

export function App() {
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    void lockToPortrait();
    startUp().then(
      () => setReady(true),
      (error) => recordError(error, true),
    );
  }, []);

  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <StatusBar style="dark" />
      <ErrorBoundary>
        <Provider store={RootStore}>
          <UserInterfaceContainer>{isReady ? <Router /> : <LaunchView />}</UserInterfaceContainer>
        </Provider>
      </ErrorBoundary>
    </SafeAreaProvider>
  );
}
