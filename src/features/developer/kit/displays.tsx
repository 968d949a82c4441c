/*
 * Shows components that only present information: headers, texts, values, canvas parts, progress,
 * loading and empty pages, and the icons. Apart from the pictures from useAssets, the inputs are
 * constants, and the sections hold no state. Texts and tones are drawn from typed lists, while the
 * icon section is derived from the icon table itself, so new icons appear there without a change
 * here.
 */
import { StyleSheet, View } from 'react-native';
import { QuickRefreshState } from '@/config/enums';
import { space } from '@/core/theme/layout';
import { QuickRefreshBar } from '@/domain/house/quick-refresh/QuickRefreshBar';
import { RoundButton } from '@/ui/controls/RoundButton';
import { HorizontalProgressLine, StepProgressBar } from '@/ui/forms/progress';
import { Icon } from '@/ui/icons/Icon';
import { type IconName, icons } from '@/ui/icons/icons';
import { CanvasStrip } from '@/ui/page/CanvasStrip';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { DetailsCard } from '@/ui/page/DetailsCard';
import { RefreshFooterView } from '@/ui/page/RefreshFooterView';
import { AvatarView } from '@/ui/pictures/AvatarView';
import { useAssets } from '@/ui/pictures/assets';
import { CommonLoadingView, LoadingView } from '@/ui/states/loading';
import { NoCardView } from '@/ui/states/NoCardView';
import { SubText, type TextPreset, type TextTone } from '@/ui/text/SubText';
import { ValueText, VerticalValueText } from '@/ui/text/ValueText';
import { Part } from './Part';

// Components that show information.

const TEXTS: TextPreset[] = [
  'display',
  'title',
  'headline',
  'body',
  'note',
  'caption',
  'figure',
  'figureSmall',
];
/**
 * A preset or tone missing from these lists causes no type error, so a new one has to be added by
 * hand to be shown.
 */
const TONES: TextTone[] = ['strong', 'normal', 'quiet', 'accent', 'success', 'warning', 'danger'];

/**
 * The long title tests wrapping beside a button, and the last header replaces the way back with a
 * text.
 */
export const Headers = () => (
  <Part title="Headers">
    <CommonHeaderView title="With a button" rightIcon="tianjiablack" rightText="Add" />
    <CommonHeaderView title="A title that needs more than one line of the header" rightText="Save" />
    <CommonHeaderView title="No way back" leftText="Step 2" hasBottomLine />
  </Part>
);

/**
 * The last text has null as its child, to show the placeholder that stands in for a missing value.
 */
export const Texts = () => (
  <Part title="Text">
    {TEXTS.map((preset) => (
      <SubText key={preset} preset={preset}>
        {preset} 24.6
      </SubText>
    ))}
    <View style={styles.row}>
      {TONES.map((tone) => (
        <SubText key={tone} tone={tone}>
          {tone}
        </SubText>
      ))}
    </View>
    <SubText shouldShowPlaceholder>{null}</SubText>
  </Part>
);

/**
 * Zero and null are separate cases: 0 is a real reading with its own unit, whereas null has no
 * unit and needs defaultUnit.
 */
export const Values = () => (
  <Part title="Values">
    <ValueText preset="display" value={{ value: 5.42, unit: 'kW' }} />
    <ValueText value={{ value: 24.6, unit: 'kWh' }} />
    <ValueText value={null} defaultUnit="kWh" />
    <ValueText preset="figureSmall" value={{ value: 0, unit: 'kW' }} />
    <View style={styles.row}>
      <VerticalValueText value={{ value: 24.6, unit: 'kWh' }} />
      <VerticalValueText value={null} defaultUnit="kWh" />
    </View>
  </Part>
);

/** Components above and on a canvas. */
export const Canvas = () => (
  <Part title="Canvas">
    <CanvasStrip legend={<SubText preset="figureSmall">0W – 312W</SubText>}>
      <RoundButton name="dingwei1" label="Show all" onPress={() => {}} />
    </CanvasStrip>
    <DetailsCard title="Microinverter (2309150408)-PV2" onClose={() => {}}>
      <ValueText value={{ value: 84, unit: 'W' }} />
    </DetailsCard>
  </Part>
);

export function Progress() {
  const assets = useAssets();
  // Both progress bars are given step 2 of 4, so they can be compared. The last view sits in a box
  // of fixed height, which gives it a bounded area to fill.
  return (
    <Part title="Progress, people and empty pages">
      <StepProgressBar label="Your home" total={4} current={2} />
      <HorizontalProgressLine label="Your home" total={4} progress={2} />
      <CommonLoadingView />
      <View style={styles.row}>
        <AvatarView />
        <AvatarView size={28} />
      </View>
      <QuickRefreshBar state={QuickRefreshState.NOT_START} />
      <QuickRefreshBar state={QuickRefreshState.STARTING} />
      <QuickRefreshBar state={QuickRefreshState.ENABLE} />
      <RefreshFooterView refreshing />
      <RefreshFooterView refreshLabel="14:32" />
      <NoCardView tips="Loading the devices" isLoading />
      <NoCardView image={assets.noSearchDataImg} tips="Nothing found" />
      <NoCardView image={assets.networkErrorImg} tips="The list did not load" buttonText="Try again" />
      <View style={styles.area}>
        <LoadingView isLoading type={1} />
      </View>
    </Part>
  );
}

/**
 * Collects the names that share a picture, so that each picture is drawn once. If a and b point to
 * one icon and c to another, the result is [[a, b], [c]].
 */
function groupIcons() {
  // Keyed by the icon value itself. Objects are compared by identity, so two equal but separate
  // ones would form two groups.
  const groups = new Map<unknown, IconName[]>();
  // Object.entries types its keys as plain strings, hence the cast. A group is created together
  // with its first name and so is never empty, which Icons relies on when it reads names[0].
  for (const [name, icon] of Object.entries(icons))
    groups.set(icon, [...(groups.get(icon) ?? []), name as IconName]);
  // A Map keeps the order of insertion, so groups appear in the order of their first names in the
  // table.
  return [...groups.values()];
}

/** Names with the same picture are listed beside it. */
export const Icons = () => (
  <Part title="Icons">
    {groupIcons().map((names) => (
      <View key={names[0]} style={styles.icon}>
        <Icon name={names[0]!} />
        <SubText preset="caption" selectable style={styles.names}>
          {names.join('  ')}
        </SubText>
      </View>
    ))}
  </Part>
);

/**
 * The names take the width left beside the icon, so a long list wraps instead of running off the
 * card.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  area: { height: 120 },
  icon: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  names: { flex: 1 },
});
