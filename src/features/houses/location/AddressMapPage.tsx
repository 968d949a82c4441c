import { i18nt } from '@/core/i18n';
import { SubmitButton } from '@/ui/controls/buttons';
import { SubTextInput } from '@/ui/forms/SubTextInput';
import { PageView } from '@/ui/page/PageView';
import { HouseMap } from './HouseMap';
import { useAddressMapPage } from './useAddressMapPage';

export function AddressMapPage() {
  const { address, map, confirm } = useAddressMapPage();
  return (
    <PageView isScrolling={false} footer={<SubmitButton title={i18nt('confirm')} onPress={confirm} />}>
      <SubTextInput placeholder={i18nt('ah_input_address')} {...address} />
      <HouseMap {...map} />
    </PageView>
  );
}
