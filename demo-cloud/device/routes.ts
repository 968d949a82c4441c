import type { Route } from '../route';
import { deviceCharts } from './charts';
import { deviceDetails } from './details';
import { deviceLists } from './lists';
import { deviceOrders } from './orders';
import { roofPlanRoutes } from './roofPlans';
import { roofValueRoutes } from './roofValues';
import { deviceSetup } from './setup';
import { deviceUpkeep } from './upkeep';

export const deviceRoutes: Route[] = [
  ...deviceLists,
  ...deviceDetails,
  ...deviceCharts,
  ...deviceOrders,
  ...deviceSetup,
  ...deviceUpkeep,
  ...roofPlanRoutes,
  ...roofValueRoutes,
];
