import type { Route } from '../route';
import { notices } from './notices';
import { simCards } from './simCards';
import { storage } from './storage';
import { support } from './support';
import { webPages } from './webPages';

export const cloudRoutes: Route[] = [...storage, ...notices, ...support, ...simCards, ...webPages];
