import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { toInk } from '../../../core/theme/colors';
import { space } from '../../../core/theme/layout';
import type { IconName } from '../../../ui/icons/icons';
import { VerticalDivideLine } from '../../../ui/page/dividers';
import { SafeAreaBottomView } from '../../../ui/page/safeArea';
import { EditOptButton } from './EditOptButton';

const OPTIONS = {
  add: { title: 'system_layout_edit_opt_add', icon: 'add1' },
  edit: { title: 'system_layout_edit_opt_edit', icon: 'redact' },
  delete: { title: 'delete', icon: 'delete' },
  bind: { title: 'system_layout_edit_opt_bind', icon: 'bound' },
  unbind: { title: 'system_layout_edit_opt_unbind', icon: 'unbind' },
  line: { title: 'system_layout_edit_opt_electrical_link', icon: 'serial' },
} as const satisfies Record<string, { title: TextKey; icon: IconName }>;
export type EditOption = keyof typeof OPTIONS;

/** What belongs together, and its share of the bar's width. */
interface Block {
  share: number;
  options: readonly EditOption[];
}
const BLOCKS: readonly Block[] = [
  { share: 21, options: ['add', 'edit', 'delete'] },
  { share: 15, options: ['bind', 'unbind'] },
  { share: 11, options: ['line'] },
];
/** A plan from drawings has its places already. */
const PREVIEW_BLOCKS: readonly Block[] = [{ share: 1, options: ['bind', 'unbind', 'delete'] }];

/** Where the middle of a button stands: a part of the bar's width. */
export function getMiddle(option: EditOption): number {
  const whole = BLOCKS.reduce((sum, { share }) => sum + share, 0);
  let left = 0;
  for (const { share, options } of BLOCKS) {
    const place = options.indexOf(option);
    if (place >= 0) return (left + (share * (place + 0.5)) / options.length) / whole;
    left += share;
  }
  return 0.5;
}

export interface EditorToolbarProps {
  /** What each button does; without an action it rests. */
  actions: { [Key in EditOption]?: ComponentProps<typeof EditOptButton>['onPress'] };
  /** What is open or switched on. */
  active?: EditOption;
  /** The only one in full colour, while the bar is explained. */
  explained?: EditOption;
  isPreview?: boolean;
}

/** All that can be done to the plan, in reach of the thumb. */
export function EditorToolbar({ actions, active, explained, isPreview = false }: EditorToolbarProps) {
  const { appColor } = useUserInterfaceStyle();
  const getColor = (option: EditOption) => {
    if (option === active) return toInk(appColor.mainTheme, appColor);
    return appColor.text_headline;
  };
  const highlight = { backgroundColor: appColor.themeColor_10 };
  return (
    <View style={{ backgroundColor: appColor.card_bg_1 }}>
      <View role="toolbar" style={styles.bar}>
        {(isPreview ? PREVIEW_BLOCKS : BLOCKS).map(({ share, options }, position) => (
          <View key={options[0]} style={[styles.block, { flex: share }]}>
            {position > 0 && <VerticalDivideLine style={styles.line} />}
            {options.map((option) => (
              <EditOptButton
                key={option}
                optName={i18nt(OPTIONS[option].title)}
                iconName={OPTIONS[option].icon}
                color={getColor(option)}
                enable={Boolean(actions[option])}
                isOn={option === 'line' ? active === 'line' : undefined}
                onPress={actions[option]}
                style={option === explained ? highlight : !actions[option] && styles.resting}
              />
            ))}
          </View>
        ))}
      </View>
      <SafeAreaBottomView />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', paddingVertical: space.xs },
  block: { flexDirection: 'row' },
  resting: { opacity: 0.4 },
  line: { position: 'absolute', left: 0, top: space.s, bottom: space.s },
});
