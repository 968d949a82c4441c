import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { i18nt } from '../../../core/i18n';
import { type AnyRoute, navigateByMerge } from '../../../core/navigation/navigation';
import type { PhoneArea } from '../../../domain/places/model';
import { useBaseConfig } from '../../../domain/places/usePhoneAreas';
import { SubmitButton } from '../../../ui/controls/buttons';
import { CommonHeaderView } from '../../../ui/page/CommonHeaderView';
import { PageView } from '../../../ui/page/PageView';
import { CountryList } from './CountryList';

interface Params {
  /** The countries whose numbers may register. */
  isUseV2?: boolean;
  selectedArea?: PhoneArea;
  /** The route that gets the choice. */
  from?: AnyRoute;
}

export function PhoneAreaCodePage() {
  const navigation = useNavigation();
  const { isUseV2, selectedArea, from } = useRoute<RouteProp<{ PhoneAreaCodePage?: Params }>>().params ?? {};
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
          onPress={() => from && navigateByMerge(navigation, from, { selectedArea: chosen })}
        />
      }
      style={{ paddingHorizontal: 0, paddingBottom: 0 }}
    >
      <CountryList
        countries={isUseV2 ? phoneAreaCodeListV2 : phoneAreaCodeList}
        getName={({ areaName }) => areaName ?? ''}
        isSelected={({ areaCode }) => areaCode === chosen?.areaCode}
        onPick={(area: PhoneArea) => setChosen(area)}
      />
    </PageView>
  );
}
