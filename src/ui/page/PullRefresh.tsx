import { RefreshControl } from 'react-native';
import { useUserInterfaceStyle } from '../../core/theme';

export interface PullRefreshProps {
  refreshing: boolean;
  onRefresh(): void;
}

/** For `refreshControl`: loads again when the page is pulled down. */
export function PullRefresh(props: PullRefreshProps) {
  const { appColor } = useUserInterfaceStyle();
  return <RefreshControl tintColor={appColor.mainTheme} colors={[appColor.mainTheme]} {...props} />;
}
