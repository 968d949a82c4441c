import { StyleSheet, View } from 'react-native';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { space } from '@/core/theme/layout';
import { useAppSelector } from '@/store/hooks';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { SubText } from '@/ui/text/SubText';
import { DeviceGuideItemView } from '../scan/DeviceGuideItemView';
import { openScanner } from './openScanner';

/** Chooses the kind of device to add. */
export function AddDevicePage() {
  const { device_logger, device_meter } = useAssets();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const houseName = useAppSelector(({ house }) => house.houseName);
  return (
    <PageView>
      <SubText preset="title" role="heading">
        {i18nt('add_device_1')}
      </SubText>
      <View style={styles.kinds}>
        <DeviceGuideItemView
          name={i18nt('device_type_18')}
          imageSource={device_logger}
          onPress={() => {
            addFirebaseLogEvent('house_add_coll_btn');
            navigateByRoot('AddLoggerGuidePage');
          }}
        />
        <DeviceGuideItemView
          name={i18nt('device_type_6')}
          imageSource={device_meter}
          onPress={() => {
            addFirebaseLogEvent('house_add_ammet_btn');
            void openScanner({ deviceType: 'METER', houseId, houseName });
          }}
        />
      </View>
    </PageView>
  );
}

const styles = StyleSheet.create({
  kinds: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
});
