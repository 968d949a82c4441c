import { useState } from 'react';
import { i18nt } from '@/core/i18n';
import { MenuCellView } from '@/ui/controls/cells';
import { SearchInput } from '@/ui/forms/SearchInput';
import { RowsCard } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { DefaultPageEmpty } from '@/ui/states/PageScaffoldView';
import { SubText } from '@/ui/text/SubText';
import { AddChargerEnodeLinkModal } from './AddChargerEnodeLinkModal';

const BRANDS = ['比亚迪', '特斯拉', '小鹏'];

/** First step of adding a charger: the brand of the car. The service for linking it does not exist yet. */
export function AddChargerPage() {
  const [search, setSearch] = useState('');
  const [isLinking, setLinking] = useState(false);
  const found = BRANDS.filter((brand) => brand.toLowerCase().includes(search.toLowerCase()));
  return (
    <PageView>
      <SubText>{i18nt('device_add_charger1')}</SubText>
      <SearchInput value={search} onChangeText={setSearch} />
      {found.length ? (
        <RowsCard>
          {found.map((brand) => (
            <MenuCellView key={brand} leftIcon="car" leftTitle={brand} onPress={() => setLinking(true)} />
          ))}
        </RowsCard>
      ) : (
        <DefaultPageEmpty />
      )}
      <AddChargerEnodeLinkModal visible={isLinking} onCancel={() => setLinking(false)} />
    </PageView>
  );
}
