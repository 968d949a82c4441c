import { failure, type Result } from '@/store/effects';
import type { HouseId } from './model/records';

type Lacking<Asked, Field extends keyof Asked> = Omit<Asked, Field> & { [F in Field]?: Asked[F] | null };
/** Lets pages ask before they know the house: a request without its ids fails at once and is never sent. */
export function withIds<Asked, Field extends keyof Asked, Data>(
  fields: Field[],
  run: (asked: Asked) => Promise<Result<Data>>,
) {
  const isWhole = (asked: Lacking<Asked, Field>): asked is Lacking<Asked, Field> & Asked =>
    fields.every((field) => asked[field]);
  return async (asked: Lacking<Asked, Field>): Promise<Result<Data>> =>
    isWhole(asked) ? run(asked) : failure(null);
}
export const ofHouse = <Asked extends { houseId: HouseId }, Data>(
  run: (asked: Asked) => Promise<Result<Data>>,
) => withIds(['houseId'], run);
