import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useAssets } from '../pictures/assets';
import { NoCardView, type NoCardViewProps } from './NoCardView';

export const PageState = { Idle: 1, Loading: 2, Empty: 3, Error: 4 } as const;
export type PageState = (typeof PageState)[keyof typeof PageState];

/** Replaces picture or text. Without `onRefresh` there is no button. */
type Shown = Pick<NoCardViewProps, 'image' | 'tips'> & { onRefresh?(): void };

export const DefaultPageLoading = () => <NoCardView isLoading />;

export function DefaultPageEmpty({ image, tips = i18nt('no_data'), onRefresh }: Shown) {
  const { noSearchDataImg } = useAssets();
  return (
    <NoCardView
      image={image ?? noSearchDataImg}
      tips={tips}
      buttonText={onRefresh && i18nt('refresh')}
      onButtonPress={onRefresh}
    />
  );
}

export function DefaultPageError({ image, tips = i18nt('network_error_tips'), onRefresh }: Shown) {
  const { networkErrorImg } = useAssets();
  return (
    <NoCardView
      image={image ?? networkErrorImg}
      tips={tips}
      buttonText={onRefresh && i18nt('reload')}
      onButtonPress={onRefresh}
    />
  );
}

interface PageScaffoldViewProps {
  pageState?: PageState;
  /** Action of the button on the empty and the failed page. */
  onRefresh?(): void;
  /** Replace the default views. */
  loadingView?: ReactNode;
  emptyView?: ReactNode;
  errorView?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Shows its content, or a view for the states loading, empty and failed. */
export function PageScaffoldView({
  pageState = PageState.Empty,
  onRefresh,
  loadingView = <DefaultPageLoading />,
  emptyView = <DefaultPageEmpty onRefresh={onRefresh} />,
  errorView = <DefaultPageError onRefresh={onRefresh} />,
  style,
  children,
}: PageScaffoldViewProps) {
  const views: Record<PageState, ReactNode> = {
    [PageState.Idle]: children,
    [PageState.Loading]: loadingView,
    [PageState.Empty]: emptyView,
    [PageState.Error]: errorView,
  };
  return <View style={[styles.page, style]}>{views[pageState]}</View>;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
