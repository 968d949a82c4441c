import { useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { useParams } from '@/core/navigation/params';
import { returnResult } from '@/core/navigation/results';
import { ChoiceList } from '@/ui/forms/ChoiceList';
import { PageView } from '@/ui/page/PageView';
import { search, type TariffCodeInfo } from './samples';
import { DetailViewModal } from './TariffCodeSheet';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** The chosen code is returned to the page of the house's rate. */
    TariffCodeListPage: { list?: TariffCodeInfo[]; selectItem?: TariffCodeInfo; utilityName?: string };
  }
}

export function TariffCodeListPage() {
  const { list = [], selectItem, utilityName } = useParams('TariffCodeListPage');
  const [keyword, setKeyword] = useState('');
  const [chosen, setChosen] = useState(selectItem);
  const [isDetailOpen, setDetailOpen] = useState(false);
  const getName = ({ title }: TariffCodeInfo) => title;
  return (
    <PageView isScrolling={false} style={{ paddingHorizontal: 0, paddingBottom: 0 }}>
      <ChoiceList
        rows={search(list, getName, keyword)}
        getName={getName}
        isSelected={({ title }) => title === chosen?.title}
        keyword={keyword}
        onKeywordChange={setKeyword}
        onPick={(code) => {
          setChosen(code);
          setDetailOpen(true);
        }}
      />
      <DetailViewModal
        visible={isDetailOpen}
        utilityName={utilityName || AppConfig.NO_DATA_SHOW}
        tariffCode={chosen}
        onCancel={() => setDetailOpen(false)}
        onConfirm={() => returnResult('tariff', { tariffCode: chosen }, 'SetElectricityTariffPolicyPage')}
      />
    </PageView>
  );
}
