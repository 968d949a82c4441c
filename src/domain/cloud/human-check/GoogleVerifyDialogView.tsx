import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { GoogleCheckOptions } from '@/core/dialogs';
import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { addAlphaToColor } from '@/core/theme/colors';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import type { ColorName } from '@/core/theme/palettes';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { useBackKeyGuard } from '@/ui/leaving/useBackKeyGuard';
import { CoverModalView, ModalViewPostion } from '@/ui/overlays/CoverModalView';
import type { GlobalDialogProps } from '@/ui/overlays/GlobalDialog';
import { CommonLoadingView, LoadingView } from '@/ui/states/loading';
import { SubText, TextWeight } from '@/ui/text/SubText';
import { CheckCard } from './CheckCard';
import { GoogleClient } from './GoogleClient';
import type { GoogleStep } from './GooglePage';

type Answer = { response: string } | { code: number; detail: unknown };

/** Runs one hidden check and answers once. Never answers after it has been unmounted. */
function GoogleCheck({ options, onAnswer }: { options: GoogleCheckOptions; onAnswer(answer: Answer): void }) {
  const { timeout = 10_000 } = options;
  const answer = useRef(onAnswer);
  answer.current = onAnswer;
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    const giveUp = () => answer.current({ code: isReady ? -2 : -1, detail: 'timeout' });
    const timer = setTimeout(giveUp, timeout);
    return () => clearTimeout(timer);
  }, [isReady, timeout]);

  const onStep = ({ isReady: canStart, response, code, detail }: GoogleStep) => {
    if (canStart) setReady(true);
    else if (code) onAnswer({ code, detail });
    else if (response !== undefined) onAnswer(response ? { response } : { code: -3, detail: response });
  };
  return <GoogleClient options={options} onStep={onStep} />;
}

type State = 'init' | 'ing' | 'success' | 'failed';
interface Look {
  text: TextKey;
  icon?: IconName;
  border: ColorName;
  color: ColorName;
}
const waiting = {
  border: 'awscUncheckBorderColor',
  color: 'awscUncheckTitleColor',
} as const;
const LOOKS: Record<State, Look> = {
  init: { text: 'awsc_button_1', icon: 'verify', ...waiting },
  ing: { text: 'device_check_password_3', ...waiting },
  success: {
    text: 'awsc_button_2',
    icon: 'Subtract',
    border: 'awscCheckedBorderColor',
    color: 'awscCheckedTitleColor',
  },
  failed: {
    text: 'awsc_button_3',
    icon: 'shibai',
    border: 'awscCheckedFailedBorderColor',
    color: 'awscCheckedFailedTitleColor',
  },
};
const NO_KEY: Answer = { code: -4, detail: 'no siteKey' };
/** Milliseconds that the result shows on the button. */
const OUTCOME_MS = 500;

/** The reCAPTCHA: behind a button, or started at once and hidden. */
export function GoogleVerifyDialogView({ options, isVisible, close }: GlobalDialogProps<GoogleCheckOptions>) {
  const { appColor } = useUserInterfaceStyle();
  const { siteKey, scene, isAtOnce = false } = options;
  const [isChecking, setChecking] = useState(isAtOnce);
  const [answer, setAnswer] = useState<Answer | null>(isAtOnce && !siteKey ? NO_KEY : null);

  const finish = useRef((_answer: Answer) => {});
  finish.current = (given) => {
    close();
    if ('response' in given) {
      options.onSuccess?.({
        googleSiteKey: siteKey,
        googleExpectedAction: scene,
        googleResponse: given.response,
      });
    } else {
      HudUtil.showToast(i18nt(LOOKS.failed.text));
      options.onError?.(given.code, given.detail);
    }
  };
  // Closing the dialog before this timer ends cancels the check, whatever its result was.
  useEffect(() => {
    if (!answer || !isVisible) return;
    const timer = setTimeout(() => finish.current(answer), isAtOnce ? 0 : OUTCOME_MS);
    return () => clearTimeout(timer);
  }, [answer, isVisible, isAtOnce]);

  // The hidden check has no dialog that would block the back key.
  useBackKeyGuard(isAtOnce && isVisible);

  const check = () => (siteKey ? setChecking(true) : setAnswer(NO_KEY));
  const cancel = () => {
    close();
    options.onCancel?.();
  };
  const running = isChecking && isVisible && !answer && (
    <GoogleCheck options={options} onAnswer={setAnswer} />
  );
  if (isAtOnce) {
    return (
      <>
        {running}
        <LoadingView isLoading={isVisible} />
      </>
    );
  }
  const state: State = answer ? ('response' in answer ? 'success' : 'failed') : isChecking ? 'ing' : 'init';
  const { text, icon, border, color } = LOOKS[state];
  return (
    <CoverModalView visible={isVisible} position={ModalViewPostion.Center}>
      <CheckCard onClose={cancel}>
        <SubTouchableOpacity
          disabled={state !== 'init'}
          onPress={check}
          style={[
            styles.button,
            // A faint tint of the text colour works on light and dark cards.
            {
              backgroundColor: addAlphaToColor(appColor[color], 6),
              borderColor: appColor[border],
            },
          ]}
        >
          {icon ? (
            <Icon name={icon} size={18} color={appColor[color]} />
          ) : (
            <CommonLoadingView size={18} color={appColor[color]} />
          )}
          <SubText preset="note" weight={TextWeight.MEDIUM} color={appColor[color]} style={styles.text}>
            {i18nt(text)}
          </SubText>
        </SubTouchableOpacity>
        {running}
      </CheckCard>
    </CoverModalView>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: TOUCH_SIZE + space.xs,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    borderWidth: 1,
    borderRadius: radius.round,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  text: { flexShrink: 1, textAlign: 'center' },
});
