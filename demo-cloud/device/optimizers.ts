import { id, list, maybe, number, oneOf, record, text } from '../check';
import { findStoredFile } from '../cloud/storage';
import { refuse, route } from '../route';
import { state } from '../state';
import { houseFor } from '../world/access';
import type { Device } from '../world/devices';
import { findDrawing, keepDrawing, type Label, readDrawing, SHEET } from '../world/drawings';
import { type House, houses } from '../world/houses';
import { moduleOf, planOf } from '../world/roofPlans';
import { itemAnswer } from './roofPlans';

const optimizersOf = ({ devices }: House) => devices.filter(({ type }) => type === 'OPTIMIZER');

/** Sorts the serial numbers on a drawing by where their optimizers are. */
function sortOut(house: House, labels: Label[], earlier: Label[]) {
  const snList = [...new Set(labels.map(({ sn }) => sn))];
  const isIn = ({ devices }: House, serial: string) => devices.some(({ sn }) => sn === serial);
  const others = houses.current.filter((each) => each !== house);
  const known = snList.filter((sn) => isIn(house, sn));
  const elsewhere = snList.filter((sn) => !known.includes(sn) && others.some((each) => isIn(each, sn)));
  const newSnList = snList.filter((sn) => !known.includes(sn) && !elsewhere.includes(sn));
  const all = [...earlier, ...labels].map(({ sn }) => sn);
  const repeatedSnList = snList.filter((sn) => all.indexOf(sn) !== all.lastIndexOf(sn));
  const placed = new Set(planOf(house)?.groups.flatMap(({ items }) => items.map((item) => item.deviceId)));
  const isPlaced = (device: Device) => known.includes(device.sn) && placed.has(moduleOf(device).id);
  return {
    snList,
    snListCount: snList.length,
    repeatedSnList,
    repeatedSnListCount: repeatedSnList.length,
    newSnList,
    newSnListCount: newSnList.length,
    existInOtherStationSnListCount: elsewhere.length,
    existInCurrStationSnListCount: known.length,
    existInCurrStationLayoutSnListCount: optimizersOf(house).filter(isPlaced).length,
  };
}

const MODULE = { width: 48, height: 72 };

/** Each drawing becomes a group, in the same position as on the grid of drawings. */
function toGroup(
  house: House,
  labels: Label[],
  { rowNum, columnNum }: { rowNum: number; columnNum: number },
) {
  const range = (values: number[]) => ({
    first: Math.min(...values),
    count: Math.max(...values) - Math.min(...values) + 1,
  });
  const columns = range(labels.map(({ column }) => column));
  const rows = range(labels.map(({ row }) => row));
  const items = Array.from({ length: columns.count * rows.count }, (_, i) => {
    const column = i % columns.count;
    const row = Math.floor(i / columns.count);
    const label = labels.find(
      (each) => each.column === column + columns.first && each.row === row + rows.first,
    );
    const optimizer = optimizersOf(house).find(({ sn }) => sn === label?.sn);
    return itemAnswer(house, {
      placeholderFlag: label ? 1 : 0,
      deviceId: optimizer ? moduleOf(optimizer).id : null,
      deviceType: label ? 'PV_MODULE' : null,
      xaxisIndex: column + 1,
      yaxisIndex: row + 1,
    });
  });
  return {
    groupType: 'MODULE',
    installationAzimuthAngle: 0,
    installationTiltAngle: 0,
    installationDirection: 'VERTICAL',
    rowNum: rows.count,
    columnNum: columns.count,
    xaxisIndex: ((columnNum - 1) * SHEET.columns + columns.first) * MODULE.width,
    yaxisIndex: ((rowNum - 1) * SHEET.rows + rows.first) * MODULE.height,
    physicalLayoutItemInfoList: items,
  };
}

/** Replaced optimizers: old serial number to new one. */
const replaced = state(() => new Map<string, string>());

function replace(house: House, oldSn: string, newSn: string) {
  const find = (serial: string) =>
    optimizersOf(house).find(({ sn }) => sn === serial) ?? refuse(412, 'DEVICE_NOT_FOUND');
  const [before, after] = [find(oldSn), find(newSn)];
  if (before === after) refuse(412, 'DEVICE_NOT_FOUND');
  const [old, own] = [moduleOf(before).id, moduleOf(after).id];
  for (const item of planOf(house)?.groups.flatMap(({ items }) => items) ?? []) {
    // A neighbour leaves its own place.
    if (item.deviceId === own) item.deviceId = null;
    else if (item.deviceId === old) item.deviceId = own;
  }
  Object.assign(after, { name: before.name, parentId: before.parentId, source: before.source, isNew: false });
  house.devices.splice(house.devices.indexOf(before), 1);
  replaced.current.set(newSn, oldSn);
  return {};
}

const serial = maybe(text);

export const optimizerRoutes = [
  route(
    'POST',
    '/maintain-s/station/layout/photo/recognition/:houseId',
    { body: record({ photoUrl: text, recognitionPhotoIdList: list(id), stationId: id }) },
    async ({ account, params, body }) => {
      const house = houseFor(account, params.houseId, 'edit');
      const photo = findStoredFile(body.photoUrl) ?? refuse(404, 'NOT_EXIST');
      const labels = (await readDrawing(photo)) ?? refuse(412, 'NOT_EXIST');
      const earlier = body.recognitionPhotoIdList.flatMap((each) => findDrawing(each)?.labels ?? []);
      return { id: keepDrawing({ houseId: house.id, labels }), ...sortOut(house, labels, earlier) };
    },
  ),
  route(
    'POST',
    '/maintain-s/station/layout/photo/generation/:houseId',
    {
      body: record({
        photoUrlParamList: list(record({ rowNum: number, columnNum: number, recognitionPhotoId: id })),
        stationId: id,
      }),
    },
    ({ account, params, body }) => {
      const house = houseFor(account, params.houseId, 'edit');
      const groups = body.photoUrlParamList.flatMap(({ recognitionPhotoId, ...spot }) => {
        const drawing = findDrawing(recognitionPhotoId);
        return drawing?.houseId === house.id && drawing.labels.length
          ? toGroup(house, drawing.labels, spot)
          : [];
      });
      if (!groups.length) return { recognitionResult: false, physicalInfoDto: null };
      return { recognitionResult: true, physicalInfoDto: { deviceLayoutGroupInfoList: groups } };
    },
  ),
  route(
    'POST',
    '/maintain-s/station/layout/photo/save/sn/:houseId',
    {
      body: record({
        deviceType: oneOf('OPTIMIZER'),
        gatewayId: id,
        stationId: id,
        unInStationSnList: list(text),
      }),
    },
    ({ account, params, body }) => {
      const house = houseFor(account, params.houseId, 'editDevice');
      const [model] = optimizersOf(house);
      const gateway = house.devices.find((device) => String(device.id) === body.gatewayId);
      if (!model || !gateway) return refuse(412, 'DEVICE_NOT_FOUND');
      for (const sn of body.unInStationSnList) {
        const newId = 1 + Math.max(...house.devices.map((device) => device.id));
        house.devices.push({
          ...model,
          id: newId,
          sn,
          name: sn,
          gatewayId: gateway.id,
          parentId: undefined,
          source: undefined,
          isNew: true,
        });
      }
      return {};
    },
  ),
  route(
    'GET',
    '/maintain-s/power/system/:houseId/optimizer/exist/check',
    { query: record({ oldOptimizerDeviceSn: serial, newOptimizerDeviceSn: serial }) },
    ({ account, params, query }) => {
      const wanted = [query.oldOptimizerDeviceSn, query.newOptimizerDeviceSn];
      return optimizersOf(houseFor(account, params.houseId)).some(({ sn }) => wanted.includes(sn));
    },
  ),
  route(
    'POST',
    '/maintain-s/power/system/:houseId/optimizer/add',
    {
      query: record({ gatewayId: maybe(id), oldOptimizerDeviceSn: text, newOptimizerDeviceSn: text }),
      body: record({}),
    },
    ({ account, params, query }) =>
      replace(
        houseFor(account, params.houseId, 'editDevice'),
        query.oldOptimizerDeviceSn,
        query.newOptimizerDeviceSn,
      ),
  ),
  route(
    'POST',
    '/device-s/device/dataIntegration',
    { query: record({ gatewayId: maybe(id), aSn: text, bSn: text }) },
    ({ query }) => (replaced.current.get(query.bSn) === query.aSn ? {} : refuse(412, 'DEVICE_NOT_FOUND')),
  ),
];
