import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import {
  type CdPlanConfirmModalHandle,
  CdPlanConfirmModalView,
} from '@/domain/micro-storage/views/CdPlanConfirmModalView';
import { useHouseTariff } from '@/domain/tariffs/useHouseTariff';
import { FormPage } from '@/ui/forms/FormPage';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { usePortableModePage } from './usePortableModePage';

const ENTERING = {
  title: 'device_micro_storage_18',
  text: 'device_micro_storage_19',
  button: 'device_micro_storage_41',
  picture: 'outdoor_portable',
} as const;
const LEAVING = {
  title: 'device_micro_storage_title_mode_switch',
  text: 'device_micro_storage_not_outdoor_desc',
  button: 'next',
  picture: 'backHome',
} as const;

/** Explains how to switch the portable mode on or off, which only the knob on the unit can do. */
export function PortableModePage() {
  const modal = useRef<CdPlanConfirmModalHandle>(null);
  const { buyTariff } = useHouseTariff();
  const page = usePortableModePage((today) => modal.current?.show(today, buyTariff?.priceList));
  const assets = useAssets();
  const { title, text, button, picture } = page.isEntering ? ENTERING : LEAVING;
  return (
    <>
      <FormPage
        submitText={i18nt(button)}
        onSubmit={page.isEntering ? page.goHome : page.leavePortable}
        style={styles.page}
      >
        <SubText preset="display" role="heading">
          {i18nt(title)}
        </SubText>
        <SubText tone="normal">{i18nt(text)}</SubText>
        <SubImage source={assets[picture]} style={styles.picture} resizeMode="contain" />
      </FormPage>
      <CdPlanConfirmModalView ref={modal} timezone={page.timezone} onCofirmPress={page.publishPlan} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: space.l },
  picture: { width: 264, height: 165, alignSelf: 'center', marginTop: space.xl },
});
