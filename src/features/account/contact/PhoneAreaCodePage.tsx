import { useState } from 'react';
import { i18nt } from '@/core/i18n';
import { returnTo } from '@/core/navigation/navigation';
import { type AnyRoute, useParams } from '@/core/navigation/params';
import type { PhoneArea } from '@/domain/places/model';
import { useBaseConfig } from '@/domain/places/usePhoneAreas';
import { SubmitButton } from '@/ui/controls/buttons';
import { ChoiceList } from '@/ui/forms/ChoiceList';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { PageView } from '@/ui/page/PageView';

declare module '@/core/navigation/params' {
  interface RouteParams {
    PhoneAreaCodePage: PhoneAreaQuestion;
  }
}

interface PhoneAreaQuestion {
  /** Shows only countries whose phone numbers can register. */
  isUseV2?: boolean;
  selectedArea?: PhoneArea;
  /** Route that receives the choice. */
  from?: AnyRoute;
}

export function PhoneAreaCodePage() {
  const { isUseV2, selectedArea, from } = useParams('PhoneAreaCodePage');
  const { phoneAreaCodeList, phoneAreaCodeListV2 } = useBaseConfig();
  const [chosen, setChosen] = useState(selectedArea);
  return (
    <PageView
      isScrolling={false}
      header={<CommonHeaderView title={i18nt('country_area')} />}
      footer={
        <SubmitButton
          title={i18nt('sure')}
          enable={Boolean(chosen && from)}
          onPress={() => from && returnTo(from, { selectedArea: chosen })}
        />
      }
      style={{ paddingHorizontal: 0, paddingBottom: 0 }}
    >
      <ChoiceList
        rows={isUseV2 ? phoneAreaCodeListV2 : phoneAreaCodeList}
        getName={({ areaName }) => areaName ?? ''}
        isSelected={({ areaCode }) => areaCode === chosen?.areaCode}
        onPick={(area: PhoneArea) => setChosen(area)}
      />
    </PageView>
  );
}
