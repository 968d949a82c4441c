import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { i18nt } from '../../core/i18n';
import { useAssets } from '../pictures/assets';
import { NoCardView, type NoCardViewProps } from './NoCardView';

export const PageState = { Idle: 1, Loading: 2, Empty: 3, Error: 4 } as const;
export type PageState = (typeof PageState)[keyof typeof PageState];

/** Another picture or text than the usual ones, and what the button does; without that there is none. */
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
  /** What the button of the empty and the failed page does. */
  onRefresh?(): void;
  /** In place of the usual views. */
  loadingView?: ReactNode;
  emptyView?: ReactNode;
  errorView?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Shows its content once there is some; until then, and when it fails, it says so. */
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
