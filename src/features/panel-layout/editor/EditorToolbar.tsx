import type { ComponentProps } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { setFontSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { toInk } from '@/core/theme/colors';
import { space } from '@/core/theme/layout';
import type { IconName } from '@/ui/icons/icons';
import { VerticalDivideLine } from '@/ui/page/dividers';
import { SafeAreaBottomView } from '@/ui/page/safeArea';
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

const BLOCKS: readonly (readonly EditOption[])[] = [['add', 'edit', 'delete'], ['bind', 'unbind'], ['line']];
const PREVIEW_BLOCKS: typeof BLOCKS = [['bind', 'unbind', 'delete']];

/** Long words get more room, and the letters only grow as long as the longest word still fits. */
function useMeasures(blocks: typeof BLOCKS) {
  const { width } = useWindowDimensions();
  const getShare = (option: EditOption) => {
    const words = i18nt(OPTIONS[option].title).split(/\s/);
    return Math.max(...words.map(({ length }) => length)) + 4;
  };
  const sum = (options: readonly EditOption[]) =>
    options.reduce((whole, option) => whole + getShare(option), 0);
  return { getShare, sum, fontSize: Math.min(setFontSize(12), (2.4 * width) / sum(blocks.flat())) };
}

export interface EditorToolbarProps {
  /** A button without an action is disabled. */
  actions: { [Key in EditOption]?: ComponentProps<typeof EditOptButton>['onPress'] };
  /** Option that is open or switched on. */
  active?: EditOption;
  /** The button that the guide is explaining. */
  explained?: EditOption;
  isPreview?: boolean;
}

export function EditorToolbar({ actions, active, explained, isPreview = false }: EditorToolbarProps) {
  const { appColor } = useUserInterfaceStyle();
  const getColor = (option: EditOption) =>
    option === active ? toInk(appColor.mainTheme, appColor) : appColor.text_headline;
  const blocks = isPreview ? PREVIEW_BLOCKS : BLOCKS;
  const { getShare, sum, fontSize } = useMeasures(blocks);
  const highlight = { backgroundColor: appColor.themeColor_10 };
  return (
    <View style={{ backgroundColor: appColor.card_bg_1 }}>
      <View role="toolbar" style={styles.bar}>
        {blocks.map((options, position) => (
          <View key={options[0]} style={[styles.block, { flex: sum(options) }]}>
            {position > 0 && <VerticalDivideLine style={styles.line} />}
            {options.map((option) => (
              <View key={option} style={{ flex: getShare(option) }}>
                {option === explained && (
                  <View style={[styles.pointer, { backgroundColor: appColor.card_bg_pop }]} />
                )}
                <EditOptButton
                  optName={i18nt(OPTIONS[option].title)}
                  iconName={OPTIONS[option].icon}
                  fontSize={fontSize}
                  color={getColor(option)}
                  enable={Boolean(actions[option])}
                  isOn={option === 'line' ? active === 'line' : undefined}
                  onPress={actions[option]}
                  style={option === explained ? highlight : !actions[option] && styles.resting}
                />
              </View>
            ))}
          </View>
        ))}
      </View>
      <SafeAreaBottomView />
    </View>
  );
}

const POINTER = 14;
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', paddingVertical: space.xs },
  block: { flexDirection: 'row' },
  /** Points from the guide's card, which lies above the bar, to the button. */
  pointer: {
    position: 'absolute',
    top: -space.xs - space.s - POINTER / 2,
    alignSelf: 'center',
    width: POINTER,
    height: POINTER,
    transform: [{ rotate: '45deg' }],
  },
  resting: { opacity: 0.4 },
  line: { position: 'absolute', left: 0, top: space.s, bottom: space.s },
});
