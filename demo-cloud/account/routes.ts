import type { Route } from '../route';
import { profile } from './profile';
import { registration } from './registration';
import { sessions } from './sessions';
import { sharing } from './sharing';

export const accountRoutes: Route[] = [...sessions, ...registration, ...profile, ...sharing];
