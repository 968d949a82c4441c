// Bodies of the requests that create or change a house with the long form.

import { PlantEnergyType, PlantType } from '@/config/enums';
import { type JsonRecord, toRecord } from '@/core/values/json';
import { normalizeNumberSeparator } from '@/core/values/numbers';
import { toRegionRecord } from '@/domain/house/editing/newHouse';
import { PlantGridType } from '@/domain/house/model/gridTypes';
import { toLatLng } from '@/domain/house/place/position';
import type { PlantFormValues } from './values';
import { nameInStation, STATION_FIELDS } from './values.unused';

const noSubsidy = { term: 0, unitAmount: 0 };

/** Default values that the service expects for a new house. */
const NEW_PLANT = {
  finance: {
    financing: false,
    benchmarkPrice: 0,
    constructionCost: null,
    constructionSubsidy: 0,
    consumptionPrice: 0,
    countySubsidy: noSubsidy,
    currency: null,
    dayRefund: null,
    desulfurizationPrice: 0,
    mergeElectricPrice: null,
    financingInterestRate: 4.36,
    financingPeriod: 10,
    financingProportion: 90,
    financingRepaymentMethod: 'EQUAL_LOAN',
    subsidyUnitAmount: null,
    tariffUrl: '',
    nationalSubsidy: noSubsidy,
    powerStationId: 0,
    prefecturalSubsidy: noSubsidy,
    provincialSubsidy: noSubsidy,
  },
  metering: { theoryConsumeProportion: '' },
  station: {
    powerType: PlantEnergyType.PV.key,
    type: PlantType.HOUSE_ROOF.key,
    gridInterconnectionType: PlantGridType.GEN_GRID.key,
    name: null,
    installedCapacity: null,
    installationAzimuthAngle: null,
    installationTiltAngle: null,
    contactPhone: '',
    nmi: '',
    ownerName: '',
    ownerCompany: '',
    stationImage: '',
  },
};

const NUMBERS = ['installedCapacity', 'tiltAngle', 'azimuthAngle'];

/** Returns the record of a new house, or an existing record updated from the form. */
export function toPlantBody(values: PlantFormValues, house?: JsonRecord, now = new Date()): JsonRecord {
  const base = house ?? NEW_PLANT;
  const fields = STATION_FIELDS.flatMap((field) => {
    const value = NUMBERS.includes(field) ? normalizeNumberSeparator(values[field]) : values[field];
    return value === undefined ? [] : [[nameInStation(field), value]];
  });
  const {
    location,
    region = [],
    timezone,
    startOperatingTime: start,
    theoryConsumeProportion: share,
  } = values;
  return {
    ...base,
    station: {
      ...toRecord(base['station']),
      ...Object.fromEntries(fields),
      region: { ...toRegionRecord(region), timezone },
      location: { address: values.address, ...toLatLng(location) },
      // The service expects dates as texts when a house is created, and as seconds later.
      ...(house
        ? { startOperatingTime: start }
        : {
            startOperatingTime: start ? new Date(start * 1000).toISOString() : null,
            createdDate: now.toISOString(),
          }),
    },
    finance: {
      ...toRecord(base['finance']),
      currency: values.currency,
      mergeElectricPrice: normalizeNumberSeparator(values.mergeElectricPrice),
      constructionCost: normalizeNumberSeparator(values.constructionCost),
    },
    metering: {
      ...toRecord(base['metering']),
      ...(share && { theoryConsumeProportion: normalizeNumberSeparator(share) }),
    },
  };
}
