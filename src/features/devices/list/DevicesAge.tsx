import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme/layout';
import type { DeviceListItem } from '@/domain/device/model/records';
import { AgeLine } from '@/domain/device/status/AgeLine';
import { useAppSelector } from '@/store/hooks';
import { StaleContext } from '@/ui/states/staleness';

interface DevicesAgeProps {
  devices: DeviceListItem[];
  /** True if the last reports are outdated. */
  isOld: boolean;
  onRetry(): void;
  /** The list. */
  children: ReactNode;
}

/** Says how old the reports are, in the local time of the house. Below the list, so that no device moves. */
export function DevicesAge({ devices, isOld, onRetry, children }: DevicesAgeProps) {
  const timezone = useAppSelector(({ house }) => house.info.timezone);
  const newest = Math.max(...devices.map(({ collectionTime }) => collectionTime ?? 0));
  return (
    <StaleContext value={isOld}>
      {children}
      {isOld && devices.length > 0 && (
        <View style={styles.age}>
          <AgeLine time={newest} timezone={timezone} onRetry={onRetry} />
        </View>
      )}
    </StaleContext>
  );
}

const styles = StyleSheet.create({ age: { paddingHorizontal: space.l } });
