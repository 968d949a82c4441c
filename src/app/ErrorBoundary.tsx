import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { restartApp } from '@/core/phone/restart';
import { hideSplash } from '@/core/phone/splash';
import { SubmitButton } from '@/ui/controls/buttons';
import { SubText } from '@/ui/text/SubText';
import { onFatalError, recordError } from './errorHandler';

/** Shows a page with a restart button in place of a white screen after a fatal error. */
export class ErrorBoundary extends Component<{ children: ReactNode }, { error: Error | null }> {
  override state = { error: null as Error | null };

  static getDerivedStateFromError = (error: Error) => ({ error });

  override componentDidMount() {
    onFatalError((error) => this.setState({ error }));
  }

  override componentDidUpdate() {
    if (this.state.error) hideSplash();
  }

  override componentDidCatch(error: Error) {
    recordError(error, true);
  }

  override render() {
    const { error } = this.state;
    if (!error) return this.props.children;
    return (
      <View style={styles.page}>
        <SubText preset="title" style={styles.text}>
          {i18nt('errorutils_0')}
        </SubText>
        <SubText preset="body" style={styles.text}>
          {error.message}
        </SubText>
        <SubmitButton title={i18nt('retry')} onPress={() => void restartApp()} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 24, gap: 16, backgroundColor: 'white' },
  text: { textAlign: 'center' },
});
