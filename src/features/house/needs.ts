import { failure, type Result } from '../../store/effects';
import type { HouseId } from './model/records';

type Lacking<Asked, Field extends keyof Asked> = Omit<Asked, Field> & { [F in Field]?: Asked[F] | null };
/** Pages may ask before they know their house: what lacks an id fails, and nothing is sent. */
export const needs =
  <Asked, Field extends keyof Asked, Data>(fields: Field[], run: (asked: Asked) => Promise<Result<Data>>) =>
  async (asked: Lacking<Asked, Field>): Promise<Result<Data>> => {
    const whole = asked as unknown as Asked;
    return fields.every((field) => whole[field]) ? run(whole) : failure(null);
  };
export const ofHouse = <Asked extends { houseId: HouseId }, Data>(
  run: (asked: Asked) => Promise<Result<Data>>,
) => needs(['houseId'], run);
