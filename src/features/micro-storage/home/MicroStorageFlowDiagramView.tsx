import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import type { ColorName } from '@/core/theme/palettes';
import { UnitType, unitConvert } from '@/core/values/units';
import type { MicroStoragePhase } from '@/domain/device/model/phases';
import {
  type FlowLayout,
  type FlowLines,
  type FlowNode,
  type FlowPowers,
  getFlowLayout,
  type LineState,
} from '@/domain/micro-storage/home/flow';
import type { MicroStorageWorkModeRow } from '@/domain/micro-storage/model';
import { FlowCard } from '@/ui/flow/FlowCard';
import { FlowLine, type FlowLineProps } from '@/ui/flow/FlowLine';
import { bend, type Point } from '@/ui/flow/path';
import { type AssetKey, useAssets } from '@/ui/pictures/assets';
import { ValueText } from '@/ui/text/ValueText';
import { BatteryDiagramView, type BatteryDiagramViewProps } from './BatteryDiagramView';

const NODES: Record<FlowNode, { title: TextKey; picture: AssetKey; power?: keyof FlowPowers }> = {
  SOLAR: { title: 'device_micro_storage_0', picture: 'microStorageFlowSolar', power: 'solar' },
  AC_INPUT: { title: 'micro_storage_input', picture: 'microStorageFlowAcInput', power: 'acInput' },
  AC_OUTPUT: { title: 'micro_storage_output', picture: 'microStorageFlowAcOutput', power: 'acOutput' },
  SOCKET: { title: 'device_type_40', picture: 'microStorageFlowSocket', power: 'socket' },
  GRID: { title: 'home_grid', picture: 'microStorageFlowGrid', power: 'grid' },
  LOAD: { title: 'ms_home_3', picture: 'microStorageFlowLoad' },
};

/**
 * Space above and below the battery, and between the lower cards. The height must not depend on the number of
 * cards: linked devices load later, and the content below must not move.
 */
const UP = 34;
const DOWN = 60;
const LINK = 28;
const LINK_HEIGHT = 12;

/** Returns the lines from the battery to the centre of each card. */
function getPaths(width: number, height: number, gap: number, isUp: boolean) {
  const middle = width / 2;
  const side = (width - gap) / 4;
  const [start, end] = isUp ? [height, 0] : [0, height];
  const to = (x: number): Point[] =>
    isUp
      ? [
          { x, y: start },
          { x, y: end },
        ]
      : bend([
          { x: middle, y: start },
          { x: middle, y: height / 2 },
          { x, y: height / 2 },
          { x, y: end },
        ]);
  const center = [
    { x: middle, y: start },
    { x: middle, y: end },
  ];
  return { left: to(side), center, right: to(width - side) };
}
const LINK_PATH = [
  { x: 2, y: LINK_HEIGHT / 2 },
  { x: LINK - 2, y: LINK_HEIGHT / 2 },
];

const FLOWS: Record<NonNullable<LineState>, FlowLineProps['flow']> = {
  STATIC: 'still',
  TO_END: 'onward',
  TO_START: 'back',
};
type Line = keyof FlowLines;
type Look = { color: ColorName; power: keyof FlowPowers };
/** Colours follow the source or the use of the energy. */
const SUN: Look = { color: 'generationPower', power: 'solar' };
const BOUGHT: Look = { color: 'gridPower', power: 'acInput' };
const USED: Look = { color: 'consumptionPower', power: 'acOutput' };
const getLook = (isUp: boolean, line: Line, state: LineState): Look => {
  if (isUp) return line === 'right' ? BOUGHT : SUN;
  return state === 'TO_START' ? BOUGHT : USED;
};

export interface MicroStorageFlowDiagramViewProps {
  workMode: MicroStorageWorkModeRow | null;
  powers: FlowPowers;
  socketCount: number;
  meterCount: number;
  /** False while the linked devices load. They decide what stands below the battery, so its place stays empty. */
  areLinksKnown: boolean;
  phaseType: MicroStoragePhase;
  /** W on L1, L2 and L3. */
  phaseTotalPower: (number | null)[];
  battery: Omit<BatteryDiagramViewProps, 'updateTime'>;
  /** Time of the values. They pulse when it changes. */
  updateTime?: number;
  /** False while the unit is offline: nothing moves then. */
  isLive: boolean;
  onSocketCardPress(): void;
}

/** Shows where the power of a battery unit comes from and where it goes. */
export function MicroStorageFlowDiagramView(props: MicroStorageFlowDiagramViewProps) {
  const { powers, socketCount, phaseType, phaseTotalPower, battery, updateTime, isLive } = props;
  const { appColor } = useUserInterfaceStyle();
  const assets = useAssets();
  const width = useWindowDimensions().width - 2 * space.l;
  const layout = getFlowLayout(props);
  const upPaths = useMemo(() => getPaths(width, UP, space.l, true), [width]);
  const downPaths = useMemo(() => getPaths(width, DOWN, LINK, false), [width]);
  if (!layout) return null;

  const phase = phaseType.type > 0 ? phaseType : null;
  const toValue = (power: number | null) => unitConvert({ value: power, type: UnitType.POWER });
  const cards = (nodes: FlowNode[], gap: number) => (
    <View style={[styles.row, nodes.length === 1 && styles.only]}>
      {nodes.map((node) => {
        const { title, picture, power } = NODES[node];
        const ofPhase = node === 'GRID' && phase ? phaseTotalPower[phase.type - 1] : undefined;
        const isSocket = node === 'SOCKET';
        return (
          <FlowCard
            key={node}
            title={i18nt(title)}
            picture={assets[picture]}
            value={power && toValue(ofPhase === undefined ? powers[power] : ofPhase)}
            updateTime={isLive ? updateTime : undefined}
            note={node === 'GRID' && phase ? phase.key : undefined}
            count={isSocket ? socketCount : 0}
            onPress={isSocket && socketCount > 0 ? props.onSocketCardPress : undefined}
            width={(width - gap) / 2}
          />
        );
      })}
    </View>
  );
  const lines = (isUp: boolean) => {
    const states = isUp ? layout.up : layout.down;
    const paths = isUp ? upPaths : downPaths;
    return (['left', 'center', 'right'] as const).map((line) => {
      const state = states[line];
      if (!state) return null;
      const { color, power } = getLook(isUp, line, state);
      return (
        <FlowLine
          key={line}
          path={paths[line]}
          flow={FLOWS[state]}
          color={appColor[color]}
          power={powers[power]}
          isMoving={isLive}
        />
      );
    });
  };
  return (
    <View>
      {cards(layout.top, space.l)}
      <View style={{ height: UP }}>{lines(true)}</View>
      <BatteryDiagramView {...battery} updateTime={isLive ? updateTime : undefined} />
      <View aria-hidden={!props.areLinksKnown} style={!props.areLinksKnown && styles.unknown}>
        <View style={[styles.down, { height: DOWN }]}>
          {lines(false)}
          {layout.badge && (
            <View style={[styles.badge, { backgroundColor: appColor.card_bg_1 }]}>
              <ValueText
                preset="figureSmall"
                value={toValue(layout.badge === 'AC_INPUT' ? powers.acInput : powers.acOutput)}
              />
            </View>
          )}
        </View>
        <View>
          {cards(layout.bottom, LINK)}
          <Link layout={layout} powers={powers} isLive={isLive} />
        </View>
      </View>
    </View>
  );
}

/** Flow between the two lower cards, from left to right. */
function Link({ layout, powers, isLive }: { layout: FlowLayout; powers: FlowPowers; isLive: boolean }) {
  const { appColor } = useUserInterfaceStyle();
  const state = layout.down.horizontal;
  if (!state) return null;
  return (
    <View style={styles.link}>
      <FlowLine
        path={LINK_PATH}
        flow={FLOWS[state]}
        color={appColor.consumptionPower}
        power={layout.bottom.includes('SOCKET') ? powers.socket : powers.grid}
        isMoving={isLive}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'stretch' },
  only: { justifyContent: 'center' },
  down: { alignItems: 'center', justifyContent: 'center' },
  unknown: { opacity: 0 },
  badge: {
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    borderRadius: radius.round,
    boxShadow: '0 2px 8px #1F252C1A',
  },
  link: {
    position: 'absolute',
    left: '50%',
    top: '50%',
    width: LINK,
    height: LINK_HEIGHT,
    marginLeft: -LINK / 2,
    marginTop: -LINK_HEIGHT / 2,
  },
});
