import { nativeEvents } from '../modules';
import type { NativeBleConfigModule, NativeDeviceConfigModule, NativeNavigateModule } from './component';
import { showPage } from './simulatedPage';

interface Phone {
  joined: string;
  /** Names of the Wi-Fis around; a device goes by the same name over Bluetooth. */
  networks: string[];
  isBluetoothOn: boolean;
  isLocationOn: boolean;
}
interface Outcome {
  result: number;
  log: object[];
}
const BLUETOOTH_OFF = -1001;
const LOCATION_OFF = -1013;

/** Simulates the component with the help of the demo cloud: a phone, its settings and devices nearby. */
export function createSimulation(cloud: string): {
  config: NativeDeviceConfigModule;
  navigate: NativeNavigateModule;
  scanner: NativeBleConfigModule;
} {
  const address = `${cloud}/_demo/phone`;
  async function call<Answer>(path = '', body?: object): Promise<Answer> {
    const answer = await fetch(address + path, {
      method: body ? 'POST' : 'GET',
      headers: { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(`The simulated phone answers ${answer.status}.`);
    return answer.json();
  }
  const getPhone = () => call<Phone>();

  /** Opens a page of the phone's settings, and reports that the app went to the background and came back. */
  async function leaveFor(page: string): Promise<string> {
    nativeEvents.emit('Quorvel_Resp', { lifecycle: 'onHostPause' });
    const message = await showPage(address + page);
    nativeEvents.emit('Quorvel_Resp', { lifecycle: 'onHostResume' });
    return message;
  }
  const openSettings = async () => void leaveFor('/settings');

  /** The component has its own functions for each way. */
  function createWay(over: 'wifi' | 'bluetooth') {
    let log = '[]';
    return {
      async play(setUp: object): Promise<number> {
        const outcome = await call<Outcome>('/set-up', { over, ...setUp });
        log = JSON.stringify(outcome.log);
        return outcome.result;
      },
      getLog: async () => log,
      async stop() {
        await call('/stop', { over });
        return 1;
      },
    };
  }
  const [wifi, bluetooth] = [createWay('wifi'), createWay('bluetooth')];

  return {
    config: {
      checkBleIsOpened: async () => (await getPhone()).isBluetoothOn,
      checkLocationProvider: async () => (await getPhone()).isLocationOn,
      checkAndOpenBle: async () => (await getPhone()).isBluetoothOn,
      async getCurrentWifiName() {
        const { joined, isLocationOn } = await getPhone();
        // The name of the Wi-Fi reveals the phone's position.
        return isLocationOn ? joined : '';
      },
      checkWifiIsNeedPassword: async () => true,
      openBleSettings: openSettings,
      openLocationProvider: openSettings,
      openWifiSettings: openSettings,

      startCheckDevicePassword: async ({ deviceSn, devicePassword }) =>
        (await call<Outcome>('/password', { sn: deviceSn, password: devicePassword })).result,
      stopCheckDevicePassword: async () => {},

      checkWifiAndInitSdk: async () => (await getPhone()).joined !== '',
      startApConfig: (sn, devicePassword, ssid, password) =>
        wifi.play({ sn, devicePassword, ssid, password }),
      getApConfigLog: wifi.getLog,
      stopApConfig: wifi.stop,

      async checkBleAndInitSdk() {
        const phone = await getPhone();
        if (!phone.isBluetoothOn) return BLUETOOTH_OFF;
        return phone.isLocationOn ? 1 : LOCATION_OFF;
      },
      startBleConfig: ({ deviceSn, isNeedChangeAuth, isOpenAuth, ...options }) =>
        bluetooth.play({ sn: deviceSn, ...options }),
      getBleConfigLog: bluetooth.getLog,
      stopBleConfig: bluetooth.stop,
    },
    navigate: {
      async startConfig(sn) {
        const deviceConfigResult = await leaveFor(`/native-set-up?sn=${encodeURIComponent(sn)}`);
        if (deviceConfigResult !== 'close')
          nativeEvents.emit('Quorvel_Config', { deviceConfig: 'uploadLog', deviceConfigResult });
      },
    },
    scanner: {
      async startScanDevice({ bleName }) {
        const { isBluetoothOn, networks } = await getPhone();
        return isBluetoothOn ? networks.filter((name) => name.startsWith(bleName || 'AP_')) : [];
      },
      stopScanDevice: async () => {},
    },
  };
}
