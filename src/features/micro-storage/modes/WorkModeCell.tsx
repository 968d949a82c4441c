import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import type { ColorName } from '@/core/theme/palettes';
import type { MicroStorageWorkModeRow } from '@/domain/micro-storage/model';
import { ExplainButton } from '@/ui/forms/ExplainButton';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { ChoiceCard } from '../ChoiceCard';
import { ModePicture } from './ModePicture';

interface WorkModeCellProps {
  mode: MicroStorageWorkModeRow;
  isSelected: boolean;
  onPress(): void;
  /** Settings of the mode. */
  children?: ReactNode;
}

export function WorkModeCell({ mode, children, ...choice }: WorkModeCellProps) {
  const { appColor } = useUserInterfaceStyle();
  const title = i18nt(mode.title);
  return (
    <ChoiceCard
      {...choice}
      title={title}
      tips={mode.tips && i18nt(mode.tips)}
      sign={<Icon name={mode.icon as IconName} color={appColor[mode.iconColor as ColorName]} />}
      explanation={mode.desc && <ExplainButton title={title} text={i18nt(mode.desc)} />}
      picture={<ModePicture mode={mode.key} />}
    >
      {children && <View style={styles.bar}>{children}</View>}
    </ChoiceCard>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    marginTop: -space.l,
    paddingLeft: space.l,
  },
});
