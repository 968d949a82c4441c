import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EffectActions } from '@/config/EffectActions';
import { findDemoCloud, getCurrentApiInfo } from '@/core/environment';
import { nativeEvents } from '@/core/native/modules';
import { getLanguageCode } from '@/core/settings';
import { handleOnlineCustomerService } from '@/domain/account/customerService';
import { getNetToken } from '@/net/client';
import { useAppSelector } from '@/store/hooks';
import { NavigationBack } from '@/ui/page/NavigationBack';
import { SafeAreaTopView } from '@/ui/page/safeArea';
import { getOrigin } from '@/ui/web/pageRules';
import { WebArea } from '@/ui/web/WebArea';
import type { WebFrameHandle } from '@/ui/web/WebFrame';
import { WebGround } from '@/ui/web/WebGround';

/** Error pages of gateways lack this function. */
const CHECK = "typeof sendDynamicElectricityToWeb === 'function' && window.postMessage('ready')";

/**
 * Never send the token over an unencrypted connection. The demo cloud is an exception, since its tokens are
 * worthless.
 */
const isSafe = async (address: string) =>
  address.startsWith('https://') || getOrigin(address) === getOrigin((await findDemoCloud()) ?? undefined);

/** Web page of the service about prices and automatic control. It may lead to a retailer's sign-in. */
export function DynamicElectricityPage() {
  const navigation = useNavigation();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const userId = useAppSelector(({ user }) => user.id);
  const dcKey = useAppSelector(({ dataCenter }) => dataCenter.key);
  const frame = useRef<WebFrameHandle>(null);
  const [address, setAddress] = useState('');
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    void getCurrentApiInfo().then(({ h5ElectricPrice }) => setAddress(h5ElectricPrice));
    // People may change the price here. Home looks at it again as soon as it is back in front.
    nativeEvents.emit(EffectActions.EVENT_UPDATE_HOUSE_PRICE_DATA);
  }, []);

  const handOver = async () => {
    frame.current?.run(CHECK);
    const token = await getNetToken();
    if (!token || !(await isSafe(address))) return;
    // `call` checks the address of the page first, so other sites receive nothing.
    const data = [token, houseId, getLanguageCode(), userId].join(', ');
    frame.current?.call('sendDynamicElectricityToWeb', data);
  };
  const actions: Record<string, (() => void) | undefined> = {
    ready: () => setReady(true),
    close: () => navigation.goBack(),
    contactUs: () => handleOnlineCustomerService({ dcKey }),
  };
  return (
    <WebGround>
      <SafeAreaTopView />
      {/* The service's page has a way back of its own, once it is there; a retailer's has none. */}
      {!isReady && <NavigationBack />}
      {address !== '' && (
        <View style={styles.page}>
          <WebArea
            ref={frame}
            source={{ uri: address }}
            onReady={handOver}
            onFailed={() => setReady(false)}
            onNavigate={({ url }) => getOrigin(url) !== getOrigin(address) && setReady(false)}
            onMessage={(text) => Object.hasOwn(actions, text) && actions[text]?.()}
          />
        </View>
      )}
    </WebGround>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
