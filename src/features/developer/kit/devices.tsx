/*
 * Shows the heads, day plans, level blocks and health lines of devices from fixed samples. The
 * same plan is given to the hour bars and to the plan item, so their drawings can be compared.
 * Missing names, handlers and statuses are deliberate cases.
 */
import { HudUtil } from '@/core/hud';
import { DeviceHead } from '@/domain/device/home/DeviceHead';
import { DeviceHealthStatus } from '@/domain/device/model/statuses';
import { DeviceHomeHealthView } from '@/domain/device/status/DeviceHomeHealthView';
import { HourBar } from '@/domain/micro-storage/plans/HourBar';
import { BlockChart } from '@/domain/micro-storage/views/BlockChart';
import { CdPlanItemView } from '@/domain/micro-storage/views/CdPlanItemView';
import { Part } from './Part';

// Components that show devices.

const INVERTER = { deviceName: 'Roof south', deviceSn: '2304170118', deviceType: 1 };
/**
 * The three lists together cover the day from 00:00 to 24:00 without gap or overlap: 7 hours of
 * charging, 7 of discharging and 10 idle. If you move a period, adjust its neighbours in the other
 * lists.
 */
const PLAN = {
  chargeList: [
    { startTime: '02:00', endTime: '05:00', power: '600' },
    { startTime: '11:00', endTime: '15:00', power: '1200' },
  ],
  disChargeList: [
    { startTime: '06:00', endTime: '09:00', power: '800' },
    { startTime: '18:00', endTime: '22:00', power: '800' },
  ],
  staticList: [
    { startTime: '00:00', endTime: '02:00' },
    { startTime: '05:00', endTime: '06:00' },
    { startTime: '09:00', endTime: '11:00' },
    { startTime: '15:00', endTime: '18:00' },
    { startTime: '22:00', endTime: '24:00' },
  ],
};

/**
 * Each block starts at the x where the one before ends, and keeps one y throughout. The y values
 * match positions in yLabelList below: 1 is "Low", 2 "Medium", 3 "High".
 */
const LEVELS = [
  { start: { x: 0, y: 1 }, end: { x: 6.5, y: 1 }, color: '#0FBD9D' },
  { start: { x: 6.5, y: 3 }, end: { x: 9, y: 3 }, color: '#F96F79' },
  { start: { x: 9, y: 2 }, end: { x: 24, y: 2 }, color: '#FB9C2B' },
];

/**
 * The bar without properties shows an empty plan. Of the heads, one has a long name and no serial
 * number, and another has no name at all.
 */
export const Devices = () => (
  <>
    <Part title="Device heads">
      <DeviceHead
        device={{ ...INVERTER, deviceStatus: 1 }}
        onAlarmPress={() => HudUtil.showToast('Alarms')}
      />
      <DeviceHead
        device={{ deviceName: 'Balcony battery behind the winter garden', deviceType: 48, deviceStatus: 2 }}
      />
      <DeviceHead device={{ deviceType: 5, deviceSn: '1', deviceStatus: 3 }} />
    </Part>
    <Part title="Day plans">
      <HourBar {...PLAN} now={13.4} />
      <HourBar {...PLAN} isLarge />
      <HourBar />
      <CdPlanItemView {...PLAN} />
    </Part>
    <Part title="Levels over a day">
      <BlockChart
        xMax={24}
        yMax={3}
        yLabelList={['', 'Low', 'Medium', 'High']}
        xLabelList={['0', '3', '6', '9', '12', '15', '18', '21', '24']}
        dataList={LEVELS}
      />
    </Part>
  </>
);

/**
 * Compares a fault with and without a handler for its alarms, and ends with a device whose status
 * is unknown.
 */
export const Health = () => (
  <Part title="Health of a device">
    <DeviceHomeHealthView healthStatus={DeviceHealthStatus.Health} onAlarmPress={() => {}} />
    <DeviceHomeHealthView healthStatus={DeviceHealthStatus.Fault} onAlarmPress={() => {}} />
    <DeviceHomeHealthView healthStatus={DeviceHealthStatus.Fault} />
    <DeviceHomeHealthView />
  </Part>
);
