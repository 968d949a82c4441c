import { StyleSheet } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { SubmitButton } from '../../../ui/controls/buttons';
import { KeyboardDoneBar } from '../../../ui/forms/KeyboardDoneBar';
import { SubTextInput } from '../../../ui/forms/SubTextInput';
import { CommonHeaderView } from '../../../ui/page/CommonHeaderView';
import { PageView } from '../../../ui/page/PageView';
import { SubText } from '../../../ui/text/SubText';
import { ImageAddListView } from './ImageAddListView';
import { useProblemFeedbackPage } from './useProblemFeedbackPage';

const KEYBOARD_BAR = 'feedback';

export function ProblemFeedbackPage() {
  const { description, setDescription, images, isFull, isEnough, addImage, removeImage, submit } =
    useProblemFeedbackPage();
  return (
    <PageView
      header={<CommonHeaderView title={i18nt('menu_service_5')} />}
      footer={<SubmitButton title={i18nt('submit')} enable={isEnough} onPress={submit} />}
    >
      <SubTextInput
        multiline
        value={description}
        onChangeText={setDescription}
        placeholder={i18nt('problem_feedback_1')}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="off"
        returnKeyType="default"
        inputAccessoryViewID={KEYBOARD_BAR}
        textInputStyle={styles.text}
      />
      <ImageAddListView
        imageList={images}
        onAddImage={isFull ? undefined : addImage}
        onDeleteImage={removeImage}
      />
      <SubText preset="note" tone="quiet">
        {i18nt('problem_feedback_2')}
      </SubText>
      <KeyboardDoneBar id={KEYBOARD_BAR} />
    </PageView>
  );
}

const styles = StyleSheet.create({
  text: { minHeight: 144, textAlignVertical: 'top' },
});
