import { BatteryStatus, DeviceHealthStatus, find, type StatusRow } from './statuses';

const { Health, Fault } = DeviceHealthStatus;

export const parseDeviceHealthStatus = (value: unknown): StatusRow =>
  find([Health, Fault], value) ?? DeviceHealthStatus.All;

const { Charge, Discharge, Static } = BatteryStatus;
export const parseBatteryStatus = (value: unknown): StatusRow =>
  find([Charge, Discharge, Static], value) ?? BatteryStatus.None;

export const HeatPumpMode = {
  REFRIGERATION: { key: 'COOL', title: 'heat_pump_2', icon: 'zhileng', color: 'chart_cyan_4' },
  HEATING: { key: 'HEAT', title: 'heat_pump_3', icon: 'zhire', color: 'chart_orange_3' },
  AUTO: { key: 'AUTO', title: 'heat_pump_4', icon: 'zidong', color: 'chart_emerald' },
  CLOSE: { key: 'OFF', title: 'heat_pump_5', icon: 'guanbi1', color: 'text_tips' },
} as const;
