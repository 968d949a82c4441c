import type { Route } from '../route';
import { deviceAlarms } from './alarms';
import { deviceCharts } from './charts';
import { deviceDetails } from './details';
import { deviceLists } from './lists';
import { alarmNotices } from './notices';
import { optimizerRoutes } from './optimizers';
import { deviceOrders } from './orders';
import { roofPlanRoutes } from './roofPlans';
import { roofValueRoutes } from './roofValues';
import { deviceSearch } from './search';
import { deviceSetup } from './setup';
import { deviceStrategies } from './strategies';
import { deviceUpkeep } from './upkeep';

export const deviceRoutes: Route[] = [
  ...deviceLists,
  ...deviceSearch,
  ...deviceDetails,
  ...deviceCharts,
  ...deviceOrders,
  ...deviceSetup,
  ...deviceStrategies,
  ...deviceUpkeep,
  ...roofPlanRoutes,
  ...roofValueRoutes,
  ...optimizerRoutes,
  ...deviceAlarms,
  ...alarmNotices,
];
