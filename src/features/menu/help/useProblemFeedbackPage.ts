import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { PhotoChooseType, type Picture, takePicture } from '@/core/phone/pictures';
import { silent, withFailureTold } from '@/net/client';
import { tellFailure } from '@/store/finish';
import { useAppSelector, useAsk } from '@/store/hooks';
import { wait } from '@/store/waits';

const MIN_LENGTH = 5;
const PICTURE = { width: 1000, height: 1000, cropping: false, quality: 1 };

export function useProblemFeedbackPage() {
  const navigation = useNavigation();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const ask = useAsk();
  const [description, setDescription] = useState('');
  const [images, setImages] = useState<string[]>([]);
  const uploads = useRef(new Set<Promise<string | null>>()).current;

  const upload = async ({ path, mime }: Picture): Promise<string | null> => {
    const asked = { path, fileType: mime, isShowLoading: false, ...withFailureTold };
    const answer = await ask(EffectActions.REQUEST_UPLOAD_IMAGE, asked);
    if (!answer?.isSuccess) return null;
    setImages((others) => [...others, answer.data.url]);
    return answer.data.url;
  };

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
      const sent = upload(picture);
      uploads.add(sent);
      void sent.then(() => uploads.delete(sent));
      await wait(() => sent);
    },
    removeImage: (index: number) => setImages(images.filter((_, position) => position !== index)),

    async submit() {
      addFirebaseLogEvent(EventNameType.MINE_FEEDBACK_SUBMIT_BTN);
      // People may have stopped waiting for a picture. The report needs it all the same.
      const late = uploads.size ? await wait(() => Promise.all(uploads)) : [];
      if (!late || late.includes(null)) return;
      const answer = await ask(EffectActions.REQUEST_SEND_FEEDBACK, {
        stationId: houseId,
        des: description,
        image: [...images, ...late].join(','),
        ...silent,
      });
      if (!answer) return;
      if (!answer.isSuccess) return tellFailure('problem_feedback_4', answer);
      await HudUtil.tell({ title: i18nt('notice_please'), message: i18nt('problem_feedback_3') });
      navigation.goBack();
    },
  };
}
