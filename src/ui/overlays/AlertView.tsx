import { View } from 'react-native';
import { type AlertAction, AlertButtonBarStyleType, AlertButtonType, type AlertContent } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import type { ButtonPreset } from '../controls/buttons';
import { Cover } from './Cover';
import { DialogCard } from './DialogCard';

const FILLED: Record<AlertAction['type'], ButtonPreset> = {
  [AlertButtonType.CANCEL]: 'secondary',
  [AlertButtonType.CONFIRM]: 'primary',
  [AlertButtonType.WARNING]: 'danger',
};
const PLAIN: Record<AlertAction['type'], ButtonPreset> = {
  [AlertButtonType.CANCEL]: 'textQuiet',
  [AlertButtonType.CONFIRM]: 'text',
  [AlertButtonType.WARNING]: 'textDanger',
};

export interface AlertViewProps {
  /** Without it nothing is drawn. */
  content?: AlertContent | null;
  /** Called for any button, before its own action. */
  onActionPress?(): void;
  /** Called when people tap outside the card. */
  onBesidePress?(): void;
}

/** A question or message that covers its whole parent. */
export const AlertView = ({ content, onActionPress, onBesidePress }: AlertViewProps) => (
  <Cover visible={Boolean(content)} position="center" onCancel={onBesidePress}>
    {content && <Alert key={`${content.title} ${content.message}`} {...{ content, onActionPress }} />}
  </Cover>
);

function Alert({ content, onActionPress }: AlertViewProps & { content: AlertContent }) {
  const { appColor } = useUserInterfaceStyle();
  const isPlain = content.buttonBarStyle === AlertButtonBarStyleType.SAMPLE;
  const actions = content.actionList?.length
    ? content.actionList
    : [{ title: i18nt('i_know'), type: AlertButtonType.CANCEL }];
  return (
    <View style={{ padding: space.xl }}>
      <DialogCard
        title={content.title}
        titleIcon={content.titleIcon}
        titleIconColor={content.titleIcon === 'Subtract' ? appColor.status_success : undefined}
        message={content.message}
        hasPlainButtons={isPlain}
        buttons={actions.map(({ title, type, onPress }: AlertAction) => ({
          title,
          preset: (isPlain ? PLAIN : FILLED)[type],
          onPress: () => {
            onActionPress?.();
            onPress?.();
          },
        }))}
      >
        {content.messageView}
      </DialogCard>
    </View>
  );
}
