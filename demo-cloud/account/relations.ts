import { now } from '../clock';
import { state } from '../state';

export interface Business {
  id: string;
  name: string;
  logo: string;
  /** 1 installer, 3 retailer, 4 manufacturer, 5 investor. */
  category: number;
}

const business = (id: string, name: string, category: number, logo: string): Business => ({
  id,
  name,
  logo: `/pictures/${logo}.png`,
  category,
});

export const businesses = [
  business('30001', 'Havelland Solartechnik GmbH', 1, 'havelland'),
  business('30002', 'Spree Energie Service', 1, 'spree'),
  business('30003', 'Southern Cross Solar Installations', 1, 'southernCross'),
  business('30004', '上海晴空新能源工程有限公司', 1, 'qingkong'),
  business('30005', 'Märkischer Solarhandel', 3, 'maerkisch'),
  business('30006', 'Harbour Energy Supplies', 3, 'harbour'),
  business('30007', '华东光储设备经销部', 3, 'huadong'),
  business('30008', 'Quorvel Energy Technology', 4, 'quorvel'),
  business('30009', 'Brimwick Power Systems', 4, 'brimwick'),
  business('30010', 'Bürgerenergie Berlin-Brandenburg eG', 5, 'buerger'),
  business('30011', 'Coastal Community Energy Fund', 5, 'coastal'),
];

/** An account shares its houses with people and businesses through relations. Each relation has one role. */
export interface Relation {
  id: string;
  sourceId: string;
  /** 1 business, 2 person. */
  targetType: 1 | 2;
  targetId: string;
  roleId: number;
  /** Milliseconds. */
  createdDate: number;
}

const DAY = 86_400_000;
const daysAgo = (days: number) => now() - days * DAY;

export const relations = state((): Relation[] => [
  { id: '70001', sourceId: '20001', targetType: 2, targetId: '20003', roleId: 3, createdDate: daysAgo(200) },
  { id: '70002', sourceId: '20001', targetType: 1, targetId: '30001', roleId: 5, createdDate: daysAgo(410) },
  { id: '70003', sourceId: '20001', targetType: 1, targetId: '30004', roleId: 4, createdDate: daysAgo(120) },
]);

/** Houses by owner: 1001 Berlin, 1002 Sydney, 1003 Shanghai, 1004 without devices. */
export const ownedHouses = state((): { houseId: string; accountId: string }[] =>
  ['1001', '1002', '1003', '1004'].map((houseId) => ({ houseId, accountId: '20001' })),
);

/** Houses that each relation opens, with the date. */
export const sharedHouses = state((): { houseId: string; relationId: string; relatedTime: number }[] => [
  { houseId: '1001', relationId: '70001', relatedTime: daysAgo(200) },
  { houseId: '1001', relationId: '70002', relatedTime: daysAgo(410) },
  { houseId: '1003', relationId: '70003', relatedTime: daysAgo(120) },
]);

export const findRelation = (id: string) => relations.current.find((relation) => relation.id === id);

/** Businesses by employee. Employees see the houses that are shared with their business. */
export const employers: Record<string, string[]> = { '20007': ['30001', '30004'] };

const isFor = ({ targetType, targetId }: Relation, accountId: string) =>
  targetType === 1 ? employers[accountId]?.includes(targetId) : targetId === accountId;

/** Levels: 0 none, 1 part, 2 all. "OP" is the house, "OP/A1" to "OP/A9" edit, set, see devices, add, edit and delete devices, alarms, information and layout; "OD" is a device. */
const LEVELS: Record<number, number[]> = {
  3: [1, 0, 0, 1, 0, 0, 0, 1, 1, 1, 1],
  4: [1, 0, 0, 1, 0, 0, 0, 1, 1, 1, 1],
  5: [2, 2, 2, 2, 2, 2, 2, 2, 2, 2, 2],
  10: [2, 2, 2, 2, 2, 2, 2, 2, 2, 2, 2],
};

/** Sum of all rights, to compare roles. */
const strengthOf = ({ roleId }: Relation) => (LEVELS[roleId] ?? []).reduce((sum, level) => sum + level, 0);

/**
 * Returns the houses that a person can see: own ones first, then shared ones with their relation. If a house is shared
 * both with the person and with their business, the stronger role counts.
 */
export function housesOf(accountId: string): { houseId: string; relation?: Relation }[] {
  const own = ownedHouses.current.filter((house) => house.accountId === accountId);
  const shared = new Map<string, Relation>();
  for (const { houseId, relationId } of sharedHouses.current) {
    const relation = findRelation(relationId);
    const known = shared.get(houseId);
    if (relation && isFor(relation, accountId) && (!known || strengthOf(relation) > strengthOf(known)))
      shared.set(houseId, relation);
  }
  return [
    ...own.map(({ houseId }) => ({ houseId })),
    ...Array.from(shared, ([houseId, relation]) => ({ houseId, relation })),
  ];
}

/** Rights of a role in a shared house, in the form of the field `roleCode`. */
export const roleCode = (roleId: number) =>
  ['OP', ...Array.from({ length: 9 }, (_, i) => `OP/A${i + 1}`), 'OD'].map((code, i) => ({
    code,
    isOn: LEVELS[roleId]?.[i] ?? 0,
  }));
