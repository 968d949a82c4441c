import { RefreshControl } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';

export interface PullRefreshProps {
  refreshing: boolean;
  onRefresh(): void;
}

/** Pass it as `refreshControl` to reload a page by pulling it down. */
export function PullRefresh(props: PullRefreshProps) {
  const { appColor } = useUserInterfaceStyle();
  return <RefreshControl tintColor={appColor.mainTheme} colors={[appColor.mainTheme]} {...props} />;
}
