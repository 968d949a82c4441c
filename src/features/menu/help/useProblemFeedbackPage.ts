import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { PhotoChooseType, type Picture, takePicture } from '@/core/phone/pictures';
import { withFailureTold } from '@/net/client';
import { finish, type Send, StepFailure } from '@/store/finish';
import { request, useAppDispatch, useAppSelector } from '@/store/hooks';
import { tellLateResult } from '@/store/lateWrites';
import { wait } from '@/store/waits';

const MIN_LENGTH = 5;
const PICTURE = { width: 1000, height: 1000, cropping: false, quality: 1 };

export function useProblemFeedbackPage() {
  const navigation = useNavigation();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const dispatch = useAppDispatch();
  const [description, setDescription] = useState('');
  const [images, setImages] = useState<string[]>([]);
  const [uploads, setUploads] = useState<Promise<string | null>[]>([]);
  /** Also while nobody waits for it: people would send it twice. */
  const [isSending, setSending] = useState(false);

  const upload = async ({ path, mime }: Picture): Promise<string | null> => {
    const asked = { path, fileType: mime, ...withFailureTold };
    // Not sent by the page, because the report needs it even if people have left.
    const answer = await request(dispatch, EffectActions.REQUEST_UPLOAD_IMAGE, asked);
    return answer.isSuccess ? answer.data.url : null;
  };

  const close = async () => {
    await HudUtil.tell({ title: i18nt('notice_please'), message: i18nt('problem_feedback_3') });
    navigation.goBack();
  };

  return {
    description,
    setDescription,
    images,
    isFull: images.length + uploads.length >= AppConfig.DEFAULT_FEEDBACK_IMAGE_NUM,
    canSubmit: description.length >= MIN_LENGTH && !isSending,

    /** Pictures are uploaded at once. The report only contains their addresses. */
    async addImage() {
      const picture = await takePicture(PhotoChooseType.ALBUM, PICTURE);
      if (!picture) return;
      const sent = upload(picture);
      setUploads((others) => [...others, sent]);
      void sent.then((url) => {
        setUploads((others) => others.filter((other) => other !== sent));
        if (url) setImages((others) => [...others, url]);
      });
      await wait(() => sent);
    },
    removeImage: (index: number) => setImages(images.filter((_, position) => position !== index)),

    async submit() {
      addFirebaseLogEvent(EventNameType.MINE_FEEDBACK_SUBMIT_BTN);
      setSending(true);
      const report = async (send: Send) => {
        // People may have stopped waiting for a picture. The report needs it all the same.
        const late = await Promise.all(uploads);
        // It is not on the page: whoever sends the report again has to add it again.
        if (late.includes(null))
          throw new StepFailure('problem_feedback_4', {
            isSuccess: false,
            reason: i18nt('firmware_code_or_file_upload_error'),
          });
        const asked = { stationId: houseId, des: description, image: [...images, ...late].join(',') };
        await send(EffectActions.REQUEST_SEND_FEEDBACK, asked, 'problem_feedback_4');
      };
      const answer = await finish(
        dispatch,
        (send) => report(send).finally(() => setSending(false)),
        (end) => (navigation.isFocused() ? close() : tellLateResult(end)),
      );
      if (answer?.isSuccess) await close();
    },
  };
}
