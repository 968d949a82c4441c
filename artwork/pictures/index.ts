import type { Pictures } from '../picture';
import { brand } from './brand';
import { devices } from './devices';
import { flow } from './flow';
import { guides } from './guides';
import { homes } from './homes';
import { layout } from './layout';
import { menus } from './menu';
import { notices } from './notices';
import { radio } from './radio';
import { smart } from './smart';
import { status } from './status';
import { storage } from './storage';
import { weathers } from './weather';

export const pictures: Pictures = {
  ...brand,
  ...status,
  ...notices,
  ...flow,
  ...weathers,
  ...devices,
  ...radio,
  ...guides,
  ...storage,
  ...smart,
  ...layout,
  ...homes,
  ...menus,
};
