import { FormPage } from '@/ui/forms/FormPage';
import { PlaceFields } from './PlaceFields';
import { useEditHouseAddressPage } from './useEditHouseAddressPage';

export function EditHouseAddressPage() {
  const { place, canSave, save } = useEditHouseAddressPage();
  return (
    <FormPage style={{ flexGrow: 1 }} canSubmit={canSave} onSubmit={save}>
      <PlaceFields {...place} />
    </FormPage>
  );
}
