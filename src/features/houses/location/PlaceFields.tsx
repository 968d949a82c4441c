import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import type { Position } from '@/domain/places/model';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { SectionTextInput } from '@/ui/forms/SectionTextInput';
import { SelectField } from '@/ui/forms/SelectField';
import type { SubTextInputProps } from '@/ui/forms/SubTextInput';
import { nameRegion, type RegionChain } from '../regions/regionChain';
import { HouseMap } from './HouseMap';

export interface PlaceFieldsProps {
  region: RegionChain;
  /** True if there is a region whose names are not loaded yet. */
  isRegionUnread?: boolean;
  regionError?: string;
  openRegions(): void;
  address: Pick<SubTextInputProps, 'value' | 'onChangeText' | 'errorText' | 'hint'>;
  position: Position | null;
  isInChina: boolean;
  openMap(): void;
}

/** Fields for the location of a house: region, address and map. */
export function PlaceFields({
  region,
  isRegionUnread,
  regionError,
  openRegions,
  address,
  position,
  isInChina,
  openMap,
}: PlaceFieldsProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <>
      <SelectField
        title={i18nt('ah_location')}
        placeholder={i18nt('ad_located_area')}
        value={isRegionUnread ? AppConfig.NO_DATA_SHOW : nameRegion(region)}
        errorText={regionError}
        isLeadingOn
        onPress={openRegions}
      />
      <SectionTextInput
        title={i18nt('ah_address')}
        placeholder={i18nt('ah_home_address')}
        maxLength={AppConfig.INPUT.TEXT_ADDR_LENGTH_MAX}
        {...address}
        RightComponent={
          <TouchableIconFont
            name="dingwei2"
            label={i18nt('nmi_7')}
            color={appColor.mainTheme}
            onPress={openMap}
          />
        }
      />
      {position && <HouseMap position={position} isInChina={isInChina} onPress={openMap} />}
    </>
  );
}
