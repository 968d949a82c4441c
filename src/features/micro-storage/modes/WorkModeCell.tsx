import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { space } from '../../../core/theme/layout';
import type { ColorName } from '../../../core/theme/palettes';
import type { MicroStorageWorkModeRow } from '../../../domain/device/micro-storage/model';
import { SubTouchableOpacity } from '../../../ui/controls/SubTouchableOpacity';
import { ExplainButton } from '../../../ui/forms/ExplainButton';
import { Icon } from '../../../ui/icons/Icon';
import type { IconName } from '../../../ui/icons/icons';
import { Card } from '../../../ui/page/Card';
import { SubText } from '../../../ui/text/SubText';
import { ModePicture } from './ModePicture';

interface WorkModeCellProps {
  mode: MicroStorageWorkModeRow;
  isSelected: boolean;
  onPress(): void;
  /** What can be set about the mode, under its picture. */
  children?: ReactNode;
}

/** One way to run a battery unit. */
export function WorkModeCell({ mode, isSelected, onPress, children }: WorkModeCellProps) {
  const { appColor } = useUserInterfaceStyle();
  const title = i18nt(mode.title);
  return (
    <Card
      isPadded={false}
      style={{ borderWidth: 1, borderColor: isSelected ? appColor.mainTheme : appColor.card_bg_1 }}
    >
      <SubTouchableOpacity
        role="radio"
        aria-label={title}
        aria-checked={isSelected}
        interval={0}
        onPress={onPress}
        style={[styles.choice, Boolean(children) && styles.aboveBar]}
      >
        <View style={styles.head}>
          <Icon name={mode.icon as IconName} color={appColor[mode.iconColor as ColorName]} />
          <SubText preset="headline" style={styles.title}>
            {title}
          </SubText>
          {mode.desc && <ExplainButton title={title} text={i18nt(mode.desc)} />}
          <View style={styles.mark}>
            <Icon
              name={isSelected ? 'choose3' : 'danxuankuang-wei'}
              size={22}
              color={isSelected ? appColor.mainTheme : appColor.text_tips}
            />
          </View>
        </View>
        {mode.tips && <SubText preset="note">{i18nt(mode.tips)}</SubText>}
        <ModePicture mode={mode.key} />
      </SubTouchableOpacity>
      {children && <View style={styles.bar}>{children}</View>}
    </Card>
  );
}

const styles = StyleSheet.create({
  choice: { padding: space.l, gap: space.s },
  aboveBar: { paddingBottom: 0 },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  title: { flexShrink: 1 },
  mark: { marginLeft: 'auto' },
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', paddingLeft: space.l },
});
