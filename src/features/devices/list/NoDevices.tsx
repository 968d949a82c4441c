import type { ReactNode } from 'react';
import { i18nt } from '@/core/i18n';
import { useAppSelector } from '@/store/hooks';
import { useAssets } from '@/ui/pictures/assets';
import { NoCardView } from '@/ui/states/NoCardView';
import { DefaultPageError } from '@/ui/states/PageScaffoldView';
import { DeviceListSkeleton } from './DeviceListSkeleton';

interface NoDevicesProps {
  isFailed: boolean;
  onRetry(): void;
  /** Content for a house without devices. */
  children: ReactNode;
}

/** Explains an empty list: loading, hidden from this user, failed, or no devices. */
export function NoDevices({ isFailed, onRetry, children }: NoDevicesProps) {
  const { no_card } = useAssets();
  const isLoading = useAppSelector(({ device }) => device.isGettingDevice);
  const isHidden = useAppSelector(({ house }) => house.permission?.isDeviceListVisible === false);
  if (isLoading) return <DeviceListSkeleton />;
  if (isHidden) return <NoCardView image={no_card} tips={i18nt('request_status_403')} />;
  if (!isFailed) return children;
  return <DefaultPageError onRefresh={onRetry} />;
}
