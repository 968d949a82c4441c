import { StackActions, useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { useResult } from '@/core/navigation/results';
import { checkAndRequestPermissionForCamera } from '@/core/phone/permissions';
import { formatInputPageTitle, toHalfWidth } from '@/core/values/texts';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { Field } from '@/ui/forms/Field';
import { FormPage } from '@/ui/forms/FormPage';
import { SubTextInput } from '@/ui/forms/SubTextInput';
import { type LabelParams, useLabelAction } from './useLabelAction';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** `actionType_`: purpose of the input, a `SCAN_CODE_ACTION`. */
    InputSnPage: LabelParams & { actionType_?: number };
  }
}

const { ADD_DEVICE, OBTAIN_SN_ONLY, OBTAIN_PASSWORD } = AppConfig.SCAN_CODE_ACTION;

/** For typing the label instead of scanning it. */
export function InputSnPage() {
  const { actionType_: purpose = ADD_DEVICE, ...params } = useParams('InputSnPage');
  const navigation = useNavigation();
  const [text, setText] = useState('');
  const act = useLabelAction(purpose, params);
  const isPassword = purpose === OBTAIN_PASSWORD;

  const title = formatInputPageTitle(purpose);
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);
  useResult('label', ({ type, curParams }) => {
    if (type === OBTAIN_SN_ONLY) setText(curParams.deviceSn.trim());
  });

  async function confirm(): Promise<void> {
    addFirebaseLogEvent('house_add_deadd1_btn');
    if (text) await act({ deviceSn: isPassword ? text : toHalfWidth(text), devicePassword: '' });
    else HudUtil.showFault(i18nt(isPassword ? 'device_check_password_9' : 'input_sn_2'));
  }
  async function scan(): Promise<void> {
    await checkAndRequestPermissionForCamera();
    const asked = { ...params, actionType: OBTAIN_SN_ONLY, postTo: 'InputSnPage' };
    navigation.dispatch(StackActions.push('ScanCodePage', asked));
  }

  const label = i18nt(isPassword ? 'device_check_password_9' : 'input_sn_2');
  return (
    <FormPage submitText={i18nt(purpose === ADD_DEVICE ? 'input_sn_4' : 'input_sn_5')} onSubmit={confirm}>
      <Field title={label}>
        <SubTextInput
          value={text}
          onChangeText={(typed) => setText(typed.trim())}
          placeholder={i18nt(isPassword ? 'device_check_password_9' : 'input_sn_3')}
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          autoFocus
          RightComponent={
            !isPassword && <TouchableIconFont name="saoma1" label={i18nt('scan_qr_code_1')} onPress={scan} />
          }
        />
      </Field>
    </FormPage>
  );
}
