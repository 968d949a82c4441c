/*
 * Draws a 24-hour bar of charging, discharging and idle periods, with an optional marker for the
 * current time and hour labels below. The period lists become items with start and end hours,
 * which are placed as percentages of the day. Charging and discharging are drawn inside a clipped
 * track, and a second layer of touch areas on top covers idle periods too. A tap stores a position
 * in the combined list, and the item found there goes to the labels, which use the measured bar
 * width to place its callout.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { get24HourMode } from '@/core/settings';
import { type AppColor, useUserInterfaceStyle } from '@/core/theme';
import { addAlphaToColor } from '@/core/theme/colors';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { SubText } from '@/ui/text/SubText';
import type { PlanState } from '../model';
import type { DayPlanPeriod } from './periods';
import { combineItemForHourBar, getAmPmHour, type HourBarItem, PLAN_LOOKS } from './planLooks';

export interface HourBarProps {
  chargeList?: DayPlanPeriod[];
  disChargeList?: DayPlanPeriod[];
  staticList?: DayPlanPeriod[];
  /** Current time to mark, in hours of the house's day: 13.5. */
  now?: number;
  /** Makes the bar large enough to tap, for editors. */
  isLarge?: boolean;
}

const HOURS = 24;
const LABELS = [0, 6, 12, 18, HOURS];
/**
 * Six hours become 25%, so the parts are placed correctly even before the bar has been measured.
 */
const toPercent = (hours: number) => `${(hours / HOURS) * 100}%` as const;

/** Idle hours are paler, as background for the others. */
export const getPlanColor = (state: PlanState, appColor: AppColor): string =>
  addAlphaToColor(appColor[PLAN_LOOKS[state].color], state === 'STATIC' ? 32 : 100);

/** Bar with one day of a battery's plan. A tap on a part shows its times and power. */
export function HourBar({
  chargeList = [],
  disChargeList = [],
  staticList = [],
  now,
  isLarge = false,
}: HourBarProps) {
  const { appColor } = useUserInterfaceStyle();
  const [width, setWidth] = useState(0);
  // Position in `items`, where -1 means no selection and makes the lookup of `shown` yield
  // undefined.
  const [selected, setSelected] = useState(-1);
  const is24Hour = get24HourMode();
  const charging = combineItemForHourBar(chargeList, 'CHARGING', is24Hour);
  const discharging = combineItemForHourBar(disChargeList, 'DISCHARGE', is24Hour);
  // `selected` counts in this order, so the touch areas and `shown` must both use this same array.
  const items = [...charging, ...discharging, ...combineItemForHourBar(staticList, 'STATIC', is24Hour)];
  const shown = items[selected];
  // Changes only what is drawn. The touch layer is TOUCH_SIZE high either way, and the vertical
  // margins of half the difference make the bar take up just `height` in the layout.
  const height = isLarge ? 36 : 24;
  // A period from 6 to 8 hours starts at 25% and is about 8.3% wide.
  const placeOf = ({ startHour, endHour }: HourBarItem) => ({
    left: toPercent(startHour),
    width: toPercent(endHour - startHour),
  });

  // The key on the labels follows the selected times, so choosing a part with other times remounts
  // them and the callout is measured again from a width of 0.
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View style={[styles.bar, { marginVertical: (height - TOUCH_SIZE) / 2 }]}>
        <View style={[styles.track, { height, backgroundColor: getPlanColor('STATIC', appColor) }]}>
          {[...charging, ...discharging].map((item) => {
            // Idle periods get no part here, because the track already has their colour. An icon
            // needs more than one hour, so a period of exactly one hour shows only its colour.
            const { icon } = PLAN_LOOKS[item.state];
            const color = getPlanColor(item.state, appColor);
            return (
              <View
                key={`${item.state} ${item.value}`}
                style={[styles.part, placeOf(item), { backgroundColor: color }]}
              >
                {icon && item.endHour - item.startHour > 1 && (
                  <Icon name={icon} size={16} color={appColor.t1F252C} ground={color} />
                )}
              </View>
            );
          })}
        </View>
        {items.map((item, position) => (
          <SubTouchableOpacity
            key={`${item.state} ${item.value}`}
            aria-label={`${i18nt(PLAN_LOOKS[item.state].title)} ${getCallout(item)}`}
            aria-pressed={position === selected}
            interval={0}
            onPress={() => setSelected(position === selected ? -1 : position)}
            style={[styles.touch, placeOf(item)]}
          >
            {position === selected && (
              <View style={[styles.ring, { height: height + 6, borderColor: appColor.text_headline }]} />
            )}
          </SubTouchableOpacity>
        ))}
        {now !== undefined && (
          <View
            style={[
              styles.now,
              {
                height: height + 8,
                left: toPercent(now),
                backgroundColor: appColor.text_headline,
                borderColor: appColor.card_bg_1,
              },
            ]}
          />
        )}
      </View>
      <Labels is24Hour={is24Hour} width={width} item={shown} key={shown?.value} />
    </View>
  );
}

/** Hours below the bar. The details of the selected part cover them. */
function Labels({ is24Hour, width, item }: { is24Hour: boolean; width: number; item?: HourBarItem }) {
  const { appColor } = useUserInterfaceStyle();
  // Until the callout is laid out this is 0, which puts its left edge at the middle of the period
  // at first.
  const [calloutWidth, setCalloutWidth] = useState(0);
  const middle = item ? ((item.startHour + item.endHour) / 2 / HOURS) * width : 0;
  // Centres the callout on the period but keeps it within the bar. With a bar of 240, a callout of
  // 100 and a period from 22 to 24, the middle is 230, and the wanted 180 is cut to 140. The outer
  // maximum wins if the callout is wider than the bar.
  const left = Math.max(0, Math.min(middle - calloutWidth / 2, width - calloutWidth));
  const isCovered = (hour: number) => {
    const at = (hour / HOURS) * width;
    // The extra space on both sides also hides labels that would nearly touch the callout.
    return item !== undefined && at > left - space.xl && at < left + calloutWidth + space.xl;
  };
  // The label for hour 0 stays in the normal flow and gives the row its height, since the later
  // labels and the callout are positioned absolutely. Covered labels turn transparent instead of
  // being removed, which keeps that height.
  return (
    <View aria-hidden style={styles.labels}>
      {LABELS.map((hour) => (
        <View
          key={hour}
          style={[
            hour > 0 && styles.later,
            hour > 0 && hour < HOURS && { left: toPercent(hour), transform: [{ translateX: '-50%' }] },
            hour === HOURS && styles.last,
          ]}
        >
          <SubText preset="caption" style={isCovered(hour) && styles.hidden}>
            {is24Hour ? hour : getAmPmHour(hour)}
          </SubText>
        </View>
      ))}
      {item && (
        <View
          onLayout={({ nativeEvent }) => setCalloutWidth(nativeEvent.layout.width)}
          style={[
            styles.callout,
            { transform: [{ translateX: left }], backgroundColor: appColor.text_headline },
          ]}
        >
          <SubText preset="caption" color={appColor.card_bg_1}>
            {getCallout(item)}
          </SubText>
        </View>
      )}
    </View>
  );
}

/**
 * A power that is null or the number 0 leaves only the times.
 */
const getCallout = ({ value, power }: HourBarItem): string => (power ? `${value}  ${power} W` : value);

/**
 * The marker's left margin is minus half its width, so its centre sits on the current time, and it
 * ignores touches so that the part beneath can still be tapped.
 */
const styles = StyleSheet.create({
  bar: { height: TOUCH_SIZE, justifyContent: 'center' },
  track: { borderRadius: radius.control, overflow: 'hidden' },
  part: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', paddingLeft: space.xs },
  touch: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  ring: { borderWidth: 2, borderRadius: 4, marginHorizontal: -1 },
  now: {
    position: 'absolute',
    width: 5,
    marginLeft: -2.5,
    borderWidth: 1,
    borderRadius: radius.round,
    pointerEvents: 'none',
  },
  labels: { marginTop: space.xs },
  later: { position: 'absolute' },
  last: { right: 0 },
  hidden: { opacity: 0 },
  callout: { position: 'absolute', left: 0, paddingHorizontal: space.s, borderRadius: 6 },
});
