import { list, record, text } from '../check';
import { now } from '../clock';
import { route } from '../route';

const DAY = 86_400_000;

/** Every card of the demo is in use, and paid for another ten months. */
const card = (sn: string) => ({ sn, status: 2, expirationTime: now() + 300 * DAY });

export const simCards = [
  route('GET', '/sim/sim/info-by-sn', { query: record({ sn: text }) }, ({ query }) => card(query.sn)),
  route(
    'POST',
    '/sim/sim/remind/getSimExpirationDetailBySn',
    { body: record({ snList: list(text) }) },
    ({ body }) => body.snList.map(card),
  ),
];
