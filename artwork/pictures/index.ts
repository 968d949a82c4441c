import type { Pictures } from '../picture';
import { brand } from './brand';
import { devices } from './devices';
import { flow } from './flow';
import { guides } from './guides';
import { notices } from './notices';
import { pending } from './pending';
import { radio } from './radio';
import { status } from './status';
import { weathers } from './weather';

export const pictures: Pictures = {
  ...pending,
  ...brand,
  ...status,
  ...notices,
  ...flow,
  ...weathers,
  ...devices,
  ...radio,
  ...guides,
};
