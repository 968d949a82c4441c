import { MicroStorageWorkMode, type MicroStorageWorkModeRow } from '../model';

/** Finds out which cards surround the battery, and where energy flows between them. */

export type FlowNode = 'SOLAR' | 'AC_INPUT' | 'AC_OUTPUT' | 'SOCKET' | 'GRID' | 'LOAD';
/**
 * Direction as seen from the battery, or from the left card for the link between the two lower ones. Without a
 * state there is no line.
 */
export type LineState = 'STATIC' | 'TO_END' | 'TO_START' | null;

export interface FlowLines {
  left?: LineState;
  center?: LineState;
  right?: LineState;
  horizontal?: LineState;
}
export interface FlowLayout {
  top: FlowNode[];
  up: FlowLines;
  bottom: FlowNode[];
  down: FlowLines;
  /** Value shown on the line below the battery. */
  badge: 'AC_INPUT' | 'AC_OUTPUT' | null;
}

/** W. Null if nothing measures it. */
export interface FlowPowers {
  solar: number | null;
  acInput: number | null;
  acOutput: number | null;
  socket: number | null;
  /** Sum of the linked meters. Positive while the house buys energy. */
  grid: number | null;
}
export interface FlowQuestion {
  workMode: MicroStorageWorkModeRow | null;
  powers: FlowPowers;
  socketCount: number;
  meterCount: number;
}

const isAbove = (power: number | null) => power !== null && power > 0;
const when = (isFlowing: boolean, state: LineState, otherwise: LineState = 'STATIC') =>
  isFlowing ? state : otherwise;

type Row = (powers: FlowPowers) => Pick<FlowLayout, 'bottom' | 'down' | 'badge'> & { top?: FlowNode[] };

const toOutput = ({ acOutput }: FlowPowers) => when(isAbove(acOutput), 'TO_END');
const fromInput = ({ acInput }: FlowPowers) => when(isAbove(acInput), 'TO_START');
const toSockets = ({ socket }: FlowPowers) => when(isAbove(socket), 'TO_END');
const toGrid = ({ grid }: FlowPowers) => when(grid !== null && grid < 0, 'TO_END', null);
/** Energy from the grid continues to the house. Energy for the grid only comes from the battery. */
const fromGrid = ({ grid }: FlowPowers, isUsed = true): LineState =>
  grid !== null && grid < 0 && isUsed ? null : when(isAbove(grid) && isUsed, 'TO_END');

/** Lower cards, by the linked devices and by whether the unit takes more from its AC side than it gives. */
const ROWS: Record<'none' | 'sockets' | 'meters' | 'both', { taking: Row; giving: Row }> = {
  none: {
    taking: (powers) => ({ bottom: ['AC_INPUT'], down: { center: fromInput(powers) }, badge: null }),
    giving: (powers) => ({ bottom: ['AC_OUTPUT'], down: { center: toOutput(powers) }, badge: null }),
  },
  sockets: {
    taking: (powers) => ({
      top: ['SOLAR', 'AC_INPUT'],
      bottom: ['SOCKET'],
      down: { center: toSockets(powers) },
      badge: null,
    }),
    giving: (powers) => ({
      bottom: ['AC_OUTPUT', 'SOCKET'],
      down: {
        left: toOutput(powers),
        horizontal: when(isAbove(powers.socket) && isAbove(powers.acOutput), 'TO_END'),
      },
      badge: null,
    }),
  },
  meters: {
    taking: (powers) => ({
      bottom: ['GRID', 'LOAD'],
      down: { left: fromInput(powers), horizontal: when(isAbove(powers.grid), 'TO_END') },
      badge: 'AC_INPUT',
    }),
    giving: (powers) => ({
      bottom: ['GRID', 'LOAD'],
      down: { left: toGrid(powers), right: toOutput(powers), horizontal: fromGrid(powers) },
      badge: 'AC_OUTPUT',
    }),
  },
  both: {
    taking: (powers) => ({
      bottom: ['GRID', 'SOCKET'],
      down: { left: fromInput(powers), horizontal: toSockets(powers) },
      badge: 'AC_INPUT',
    }),
    giving: (powers) => ({
      bottom: ['GRID', 'SOCKET'],
      down: {
        left: toGrid(powers),
        right: toOutput(powers),
        horizontal: fromGrid(powers, isAbove(powers.socket)),
      },
      badge: 'AC_OUTPUT',
    }),
  },
};

const linked = (socketCount: number, meterCount: number): keyof typeof ROWS => {
  if (meterCount > 0) return socketCount > 0 ? 'both' : 'meters';
  return socketCount > 0 ? 'sockets' : 'none';
};

/** Returns null if the mode has no diagram, or is unknown. */
export function getFlowLayout({
  workMode,
  powers,
  socketCount,
  meterCount,
}: FlowQuestion): FlowLayout | null {
  const { PORTABLE_OUTDOOR, PERSONAL_USE, ELEC_COST } = MicroStorageWorkMode;
  const fromSun = when(isAbove(powers.solar), 'TO_START');
  const upFor = (top: FlowNode[]): FlowLines =>
    top.length > 1 ? { left: fromSun, right: fromInput(powers) } : { center: fromSun };

  if (workMode?.key === PORTABLE_OUTDOOR.key) {
    const top: FlowNode[] = ['SOLAR', 'AC_INPUT'];
    return { top, up: upFor(top), ...ROWS.none.giving(powers) };
  }
  if (workMode?.key !== PERSONAL_USE.key && workMode?.key !== ELEC_COST.key) return null;
  const { acInput, acOutput } = powers;
  const isTaking = acInput !== null && acOutput !== null && acInput > acOutput;
  const { top = ['SOLAR'], ...below } =
    ROWS[linked(socketCount, meterCount)][isTaking ? 'taking' : 'giving'](powers);
  return { top, up: upFor(top), ...below };
}
