import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { CancelButton, SubmitButton } from '@/ui/controls/buttons';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { CommonLoadingView } from '@/ui/states/loading';
import { ResultHead } from '@/ui/states/ResultHead';
import { DeviceCheckStatus, useDeviceCheckPage } from './useDeviceCheckPage';

/** Checks the password of a device with the service, before the device is used or added. */
export function DeviceCheckPage() {
  const { icon_verification, icon_success, icon_failed } = useAssets();
  const { status, check, confirm, leave } = useDeviceCheckPage();
  if (status === DeviceCheckStatus.CHECKING)
    return (
      <PageView>
        <ResultHead
          picture={icon_verification}
          title={i18nt('device_check_password_3')}
          text={i18nt('device_check_password_4')}
        />
        <View style={styles.mark}>
          <CommonLoadingView size={32} />
        </View>
      </PageView>
    );
  if (status === DeviceCheckStatus.SUCCESS)
    return (
      <PageView footer={<SubmitButton title={i18nt('confirm')} onPress={confirm} />}>
        <ResultHead picture={icon_success} title={i18nt('device_check_password_5')} text="" />
      </PageView>
    );
  return (
    <PageView
      footer={
        <>
          <SubmitButton title={i18nt('retry')} onPress={check} />
          <CancelButton title={i18nt('back')} onPress={leave} />
        </>
      }
    >
      <ResultHead
        picture={icon_failed}
        title={i18nt('device_check_password_6')}
        text={i18nt('device_check_password_7')}
      />
    </PageView>
  );
}

const styles = StyleSheet.create({ mark: { padding: space.l } });
