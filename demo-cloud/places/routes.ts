import type { Route } from '../route';
import { regions } from './regions';
import { places } from './search';
import { weather } from './weather';

export const placesRoutes: Route[] = [...regions, ...places, ...weather];
