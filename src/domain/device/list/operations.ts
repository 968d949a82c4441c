import type { EventNameType } from '@/config/EventNameType';
import type { HousePermissionInfo } from '@/domain/house/model/permissions';
import type { Operation } from '@/ui/overlays/OperationPopView';
import { checkDeviceIsCanMeterConfig, checkDeviceIsLogger, checkDeviceIsVirtual } from '../model/deviceTypes';
import { checkGatewayIsCanConfig } from '../model/gateways';
import type { DeviceListItem } from '../model/records';

/** Actions for the devices of a house. */
export const DeviceOperationItem = {
  ADD_HOUSE: { key: 'AddHouse', title: 'add_home', icon: 'more_add' },
  ADD_DEVICE: { key: 'AddDevice', title: 'add_device', icon: 'SmartMeter-detail' },
  CONTROL_DEVICE: { key: 'ControlDevice', title: 'device_remote_control', icon: 'yuanchengkongzhi' },
  CONFIG_DEVICE: { key: 'ConfigDevice', title: 'device_detail_list_10', icon: 'wangluopeizhi' },
  CONFIG_METER: { key: 'ConfigMeter', title: 'device_meter_config', icon: 'dianbiaopeizhi' },
  EDIT_DEVICE: { key: 'EditDevice', title: 'device_detail_list_12', icon: 'bianji2' },
  DELETE_DEVICE: {
    key: 'DeleteDevice',
    title: 'device_detail_list_9',
    icon: 'jiebang',
    titleColor: 'status_error',
  },
} as const satisfies Record<string, Operation>;

export type DeviceOperation = Exclude<
  (typeof DeviceOperationItem)[keyof typeof DeviceOperationItem],
  { key: 'AddHouse' | 'AddDevice' }
>;

interface Rule {
  right: 'isEditDeviceEnable' | 'isDeleteDeviceEnable';
  suits(device: DeviceListItem): boolean;
  event: EventNameType;
}
const isKnown = (device: DeviceListItem) => !checkDeviceIsVirtual(device);

const rules: Record<DeviceOperation['key'], Rule> = {
  ControlDevice: {
    right: 'isEditDeviceEnable',
    suits: (device) => isKnown(device) && Boolean(device.productId) && device.supportControl,
    event: 'device_remote_btn',
  },
  ConfigDevice: {
    right: 'isEditDeviceEnable',
    suits: ({ deviceType, gatewayCommunicationMode }) =>
      checkDeviceIsLogger(deviceType) && checkGatewayIsCanConfig(gatewayCommunicationMode),
    event: 'device_netset_btn',
  },
  ConfigMeter: {
    right: 'isEditDeviceEnable',
    suits: (device) => isKnown(device) && checkDeviceIsCanMeterConfig(device.deviceType),
    event: 'device_ammetcon_btn',
  },
  EditDevice: { right: 'isEditDeviceEnable', suits: isKnown, event: 'device_deedit_btn' },
  DeleteDevice: { right: 'isDeleteDeviceEnable', suits: isKnown, event: 'device_debind_btn' },
};

/** Decides whether the user may do something with a device. Used by the menu and by the actions themselves. */
export function checkDeviceOperation(
  key: DeviceOperation['key'],
  device: DeviceListItem,
  permission: HousePermissionInfo | null,
): boolean {
  const { right, suits } = rules[key];
  return Boolean(permission?.[right]) && suits(device);
}

const { CONTROL_DEVICE, CONFIG_DEVICE, CONFIG_METER, EDIT_DEVICE, DELETE_DEVICE } = DeviceOperationItem;
const menu = [CONTROL_DEVICE, CONFIG_DEVICE, CONFIG_METER, EDIT_DEVICE, DELETE_DEVICE];

export const getDeviceOperations = (
  device: DeviceListItem,
  permission: HousePermissionInfo | null,
): DeviceOperation[] => menu.filter(({ key }) => checkDeviceOperation(key, device, permission));

export const getOperationEvent = (key: DeviceOperation['key']): EventNameType => rules[key].event;
