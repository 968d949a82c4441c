import { type Ref, useImperativeHandle, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { SubTextInput } from '@/ui/forms/SubTextInput';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { SheetCard } from '@/ui/overlays/SheetCard';
import { SubText } from '@/ui/text/SubText';

export interface NpsStatisticsHandle {
  showView(): void;
}
type Send = (score: number, feedback: string) => void;

const SCORES = Array.from({ length: 11 }, (_, score) => score);
/** Smileys by score, from the highest down. */
const FACES: { from: number; icon: IconName; color: string }[] = [
  { from: 9, icon: 'biaoqing', color: '#4CC867' },
  { from: 7, icon: 'biaoqing2', color: '#F8BA1B' },
  { from: 0, icon: 'biaoqing1', color: '#FF7960' },
];
const UNHAPPY_MAX = 6;

/** Asks how likely people are to recommend the app, and for reasons if the score is low. On the kit's page only. */
export function NpsStatisticsModalView({ ref, onSend }: { ref?: Ref<NpsStatisticsHandle>; onSend: Send }) {
  const [isVisible, setVisible] = useState(false);
  useImperativeHandle(ref, () => ({ showView: () => setVisible(true) }));
  const close = () => {
    Keyboard.dismiss();
    setVisible(false);
  };
  const send: Send = (score, feedback) => {
    close();
    onSend(score, feedback);
  };
  return (
    <CoverModalView visible={isVisible} onCancel={close}>
      <Questions onSend={send} onClose={close} />
    </CoverModalView>
  );
}

/** Mounted anew each time it opens, so it starts without a score. Without one there is nothing to send. */
function Questions({ onSend, onClose }: { onSend: Send; onClose(): void }) {
  const [score, setScore] = useState<number | null>(null);
  const [feedback, setFeedback] = useState('');
  const isUnhappy = score !== null && score <= UNHAPPY_MAX;
  const choose = (next: number) => {
    Keyboard.dismiss();
    setScore(next);
  };
  return (
    <SheetCard title={i18nt('nps_title')} onClose={onClose}>
      <View style={styles.scores}>
        {SCORES.map((each) => (
          <Score key={each} score={each} isChosen={each === score} onPress={() => choose(each)} />
        ))}
      </View>
      <View style={styles.ends}>
        <SubText preset="caption">{i18nt('nps_not_like')}</SubText>
        <SubText preset="caption">{i18nt('nps_like')}</SubText>
      </View>
      {isUnhappy && (
        <SubTextInput
          multiline
          value={feedback}
          onChangeText={setFeedback}
          placeholder={i18nt('nps_placeholder')}
        />
      )}
      <SubmitButton
        title={i18nt('nps_send')}
        enable={score !== null}
        onPress={() => score !== null && onSend(score, feedback)}
      />
    </SheetCard>
  );
}

function Score({ score, isChosen, onPress }: { score: number; isChosen: boolean; onPress(): void }) {
  const { appColor } = useUserInterfaceStyle();
  const face = FACES.find(({ from }) => score >= from)!;
  return (
    <SubTouchableOpacity
      interval={0}
      role="radio"
      aria-checked={isChosen}
      aria-label={String(score)}
      onPress={onPress}
      style={[styles.score, { backgroundColor: appColor.button_grey }]}
    >
      {isChosen ? <Icon name={face.icon} size={24} color={face.color} /> : <SubText>{score}</SubText>}
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  scores: { flexDirection: 'row', gap: 2 },
  score: {
    flex: 1,
    minHeight: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
  },
  ends: { flexDirection: 'row', justifyContent: 'space-between', gap: space.m },
});
