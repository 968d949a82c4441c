import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { FormPage } from '@/ui/forms/FormPage';
import { KeyboardDoneBar } from '@/ui/forms/KeyboardDoneBar';
import { SubTextInput } from '@/ui/forms/SubTextInput';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { SubText } from '@/ui/text/SubText';
import { ImageAddListView } from './ImageAddListView';
import { useProblemFeedbackPage } from './useProblemFeedbackPage';

const KEYBOARD_BAR = 'feedback';

export function ProblemFeedbackPage() {
  const { description, setDescription, images, isFull, canSubmit, addImage, removeImage, submit } =
    useProblemFeedbackPage();
  return (
    <FormPage
      header={<CommonHeaderView title={i18nt('menu_service_5')} />}
      submitText={i18nt('submit')}
      canSubmit={canSubmit}
      onSubmit={submit}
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
    </FormPage>
  );
}

const styles = StyleSheet.create({
  text: { minHeight: 144, textAlignVertical: 'top' },
});
