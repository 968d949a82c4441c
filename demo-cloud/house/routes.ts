import type { Route } from '../route';
import { houseCharts } from './charts';
import { houseExtras } from './extras';
import { houseLive } from './live';
import { housePeople } from './people';
import { houseRecords } from './records';
import { houseSmartMode } from './smartMode';
import { houseTariffs } from './tariffs';

export const houseRoutes: Route[] = [
  ...houseRecords,
  ...houseLive,
  ...houseCharts,
  ...houseExtras,
  ...houseTariffs,
  ...houseSmartMode,
  ...housePeople,
];
