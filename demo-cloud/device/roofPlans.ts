import { anything, id, list, maybe, number, oneOf, record, text } from '../check';
import { refuse, route } from '../route';
import { houseFor } from '../world/access';
import type { House } from '../world/houses';
import {
  checkVersion,
  giveId,
  modulesOf,
  planOf,
  type RoofDevice,
  type RoofItem,
  type RoofPlan,
  roofDevices,
  roofInverters,
  storePlan,
} from '../world/roofPlans';

const flag = oneOf(0, 1);
const angle = maybe(number);

const physicalBody = record({
  id: maybe(number),
  lastModifiedDate: anything,
  powerStationId: id,
  systemId: id,
  physicalLayoutImageDisplay: flag,
  deviceLayoutGroupSaveList: list(
    record({
      id: maybe(number),
      target: text,
      columnNum: number,
      rowNum: number,
      installationAzimuthAngle: angle,
      installationTiltAngle: angle,
      installationDirection: maybe(oneOf('VERTICAL', 'HORIZONTAL')),
      xaxisIndex: number,
      yaxisIndex: number,
      deviceLayoutPanelId: maybe(number),
      groupType: oneOf('MODULE', 'PARENT'),
      physicalLayoutItemList: list(
        record({
          id: maybe(number),
          target: text,
          bindFlag: flag,
          placeholderFlag: flag,
          deviceId: maybe(number),
          deviceSn: maybe(text),
          deviceType: maybe(oneOf('INVERTER', 'MICRO_INVERTER', 'PV_MODULE', 'OTHER_TYPE')),
          deviceIndex: number,
          deviceLayoutGroupId: maybe(number),
          deviceLayoutPanelId: maybe(number),
          xaxisIndex: number,
          yaxisIndex: number,
        }),
      ),
    }),
  ),
});

const electricalBody = record({
  electricLayoutGroupItemSaveList: list(
    list(
      record({
        deviceLayoutPanelId: number,
        parentPhysicalLayoutItemId: maybe(number),
        physicalLayoutItemId: number,
      }),
    ),
  ),
  panelLastModifiedDate: anything,
});

/** A place with the data of its device. */
function place<Item extends Pick<RoofItem, 'deviceId'>>(
  devices: Map<number, RoofDevice>,
  groupId: number | null,
  item: Item,
) {
  const device = item.deviceId === null ? undefined : devices.get(item.deviceId);
  const { parent } = device ?? {};
  return {
    ...item,
    bindFlag: device ? 1 : 0,
    deviceId: device?.id ?? null,
    deviceSn: device?.sn ?? null,
    deviceName: device?.name ?? null,
    deviceLayoutGroupId: groupId,
    ...(parent && {
      parentDeviceType: parent.type,
      parentId: parent.id,
      parentSn: parent.sn,
      portNum: device?.port,
    }),
  };
}

const deviceTable = (house: House) => new Map(roofDevices(house).map((device) => [device.id, device]));

/** A place of a plan that is not stored yet. */
export const itemAnswer = <Item extends Pick<RoofItem, 'deviceId'>>(house: House, item: Item) =>
  place(deviceTable(house), null, item);

function physicalLayout(house: House) {
  const plan = planOf(house);
  if (!plan) return { id: 0, lastModifiedDate: null, deviceLayoutGroupInfoList: null };
  const devices = deviceTable(house);
  return {
    id: plan.id,
    lastModifiedDate: plan.lastModifiedDate,
    deviceLayoutGroupInfoList: plan.groups.map(({ items, ...group }) => ({
      ...group,
      physicalLayoutItemInfoList: items.map((item) => place(devices, group.id, item)),
    })),
  };
}

function electricalLayout(house: House) {
  const plan = planOf(house);
  const devices = deviceTable(house);
  const places = new Map(
    plan?.groups.flatMap((group) => group.items.map((item) => [item.id, place(devices, group.id, item)])),
  );
  return (plan?.strings ?? []).map(({ leader, items }, i) =>
    items.map((each) => ({
      parentPhysicalLayoutItemDto: leader === null ? null : places.get(leader),
      physicalLayoutItemDto: places.get(each),
      groupIndex: i + 1,
    })),
  );
}

function saveGroups(house: House, body: ReturnType<typeof physicalBody>) {
  const before = checkVersion(house, body.lastModifiedDate);
  if (before && body.id !== before.id) refuse(412, 'LAYOUT_HAS_CHANGED');
  const groups: RoofPlan['groups'] = body.deviceLayoutGroupSaveList.map(
    ({ physicalLayoutItemList, deviceLayoutPanelId: _plan, ...group }) => ({
      ...group,
      id: group.id ?? giveId(),
      installationAzimuthAngle: group.installationAzimuthAngle ?? 0,
      installationTiltAngle: group.installationTiltAngle ?? 0,
      installationDirection: group.installationDirection ?? null,
      items: physicalLayoutItemList.map((item) => ({
        id: item.id ?? giveId(),
        target: item.target,
        placeholderFlag: item.placeholderFlag,
        bindFlag: item.bindFlag,
        deviceId: item.deviceId ?? null,
        deviceType: item.deviceType ?? null,
        deviceIndex: item.deviceIndex,
        xaxisIndex: item.xaxisIndex,
        yaxisIndex: item.yaxisIndex,
      })),
    }),
  );
  // Strings lose the places that are gone, and go with the last one.
  const kept = new Set(groups.flatMap(({ items }) => items.map((item) => item.id)));
  const strings = (before?.strings ?? [])
    .map(({ leader, items }) => ({
      leader: leader !== null && kept.has(leader) ? leader : null,
      items: items.filter((item) => kept.has(item)),
    }))
    .filter(({ items }) => items.length);
  storePlan(house, { id: before?.id ?? giveId(), groups, strings });
  return {};
}

function saveStrings(house: House, body: ReturnType<typeof electricalBody>) {
  const plan = checkVersion(house, body.panelLastModifiedDate) ?? refuse(412, 'NOT_EXIST');
  const known = new Set(plan.groups.flatMap(({ items }) => items.map((item) => item.id)));
  const strings = body.electricLayoutGroupItemSaveList.map((links) => ({
    leader: links[0]?.parentPhysicalLayoutItemId ?? null,
    items: links.map(({ physicalLayoutItemId }) => physicalLayoutItemId),
  }));
  const isLost = (item: number | null) => item !== null && !known.has(item);
  if (strings.some(({ leader, items }) => isLost(leader) || items.some(isLost))) refuse(412, 'NOT_EXIST');
  storePlan(house, { ...plan, strings });
  return {};
}

// ---- What can be placed ----

const toChoice = ({ id: deviceId, sn, name, type }: RoofDevice) => ({
  deviceId,
  deviceSn: sn,
  deviceName: name || null,
  deviceType: type,
});

const withModules = (house: House, search = '') =>
  roofInverters(house).map((inverter) => ({
    ...toChoice(inverter),
    stationDeviceSnListDto: modulesOf(house, inverter)
      .filter(({ sn }) => `${inverter.sn} ${sn}`.includes(search))
      .map((module) => ({ ...toChoice(module), pvShowName: `PV${module.port}`, pvPortNum: module.port })),
  }));

const TYPES = { 1: 'INVERTER', 15: 'MICRO_INVERTER', 16: 'PV_MODULE', 7: 'OTHER_TYPE' } as const;

export const roofPlanRoutes = [
  route('GET', '/maintain-s/station/layout/physical/info/:houseId', {}, ({ account, params }) =>
    physicalLayout(houseFor(account, params.houseId)),
  ),
  route(
    'POST',
    '/maintain-s/station/layout/physical/info/:houseId',
    { body: physicalBody },
    ({ account, params, body }) => saveGroups(houseFor(account, params.houseId, 'edit'), body),
  ),
  route('GET', '/maintain-s/station/layout/electric/info/:houseId', {}, ({ account, params }) =>
    electricalLayout(houseFor(account, params.houseId)),
  ),
  route(
    'POST',
    '/maintain-s/station/layout/electric/info/:houseId',
    { body: electricalBody },
    ({ account, params, body }) => saveStrings(houseFor(account, params.houseId, 'edit'), body),
  ),
  route(
    'POST',
    '/maintain-s/station/layout/device/list/:houseId',
    { body: record({ deviceSn: maybe(text), deviceTypeList: list(oneOf(1, 7, 15, 16)) }) },
    ({ account, params, body: { deviceSn = '', deviceTypeList } }) => {
      const wanted = deviceTypeList.map((type) => TYPES[type] as string);
      const found = roofInverters(houseFor(account, params.houseId)).filter(
        ({ type, sn }) => wanted.includes(type) && sn.includes(deviceSn),
      );
      return [{ deviceList: found.map(toChoice) }];
    },
  ),
  route(
    'GET',
    '/maintain-s/station/layout/PVModule/list/:houseId',
    { query: record({ deviceSn: maybe(text) }) },
    ({ account, params, query }) =>
      withModules(houseFor(account, params.houseId), query.deviceSn).filter(
        ({ stationDeviceSnListDto }) => stationDeviceSnListDto.length,
      ),
  ),
  route('GET', '/maintain-s/station/layout/device/relation/:houseId', {}, ({ account, params }) =>
    withModules(houseFor(account, params.houseId)),
  ),
];
