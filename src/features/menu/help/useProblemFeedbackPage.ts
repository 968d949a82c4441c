import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { PhotoChooseType, takePicture } from '@/core/phone/pictures';
import { silent, withFailureTold } from '@/net/client';
import { tellFailure } from '@/store/finish';
import { useAppSelector, useAsk } from '@/store/hooks';

const MIN_LENGTH = 5;
const PICTURE = { width: 1000, height: 1000, cropping: false, quality: 1 };

export function useProblemFeedbackPage() {
  const navigation = useNavigation();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const ask = useAsk();
  const [description, setDescription] = useState('');
  const [images, setImages] = useState<string[]>([]);

  return {
    description,
    setDescription,
    images,
    isFull: images.length >= AppConfig.DEFAULT_FEEDBACK_IMAGE_NUM,
    isEnough: description.length >= MIN_LENGTH,

    /** Pictures are uploaded at once. The report only contains their addresses. */
    async addImage() {
      const picture = await takePicture(PhotoChooseType.ALBUM, PICTURE);
      if (!picture) return;
      const { path, mime } = picture;
      const answer = await ask(EffectActions.REQUEST_UPLOAD_IMAGE, {
        path,
        fileType: mime,
        ...withFailureTold,
      });
      if (answer?.isSuccess) setImages((others) => [...others, answer.data.url]);
    },
    removeImage: (index: number) => setImages(images.filter((_, position) => position !== index)),

    async submit() {
      addFirebaseLogEvent(EventNameType.MINE_FEEDBACK_SUBMIT_BTN);
      const answer = await ask(EffectActions.REQUEST_SEND_FEEDBACK, {
        stationId: houseId,
        des: description,
        image: images.join(','),
        ...silent,
      });
      if (!answer) return;
      if (!answer.isSuccess) return tellFailure('problem_feedback_4', answer);
      await HudUtil.tell({ title: i18nt('notice_please'), message: i18nt('problem_feedback_3') });
      navigation.goBack();
    },
  };
}
