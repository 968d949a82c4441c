import { AppConfig } from '@/config/AppConfig';
import { AlertButtonBarStyleType, AlertButtonType, HudUtil } from '@/core/hud';
import { i18nt, interpolate } from '@/core/i18n';
import { checkIsInChinaByDataCenter } from '@/core/values/regions';
import { SubText } from '@/ui/text/SubText';

/** Shows the contacts of customer service: phone in China, e-mail elsewhere. */
export function handleOnlineCustomerService({ dcKey }: { dcKey: string | null }): void {
  const isInChina = checkIsInChinaByDataCenter(dcKey);
  const { PHONE, EMAIL } = AppConfig.CUSTOMER_SERVICE;
  const contact = (isInChina ? PHONE : EMAIL) || AppConfig.NO_DATA_SHOW;
  const letter = interpolate(i18nt(isInChina ? 'customer_service_2' : 'customer_service_3'), contact);
  const [before, ...after] = letter.split(contact);
  HudUtil.showAlert({
    title: i18nt('customer_service_1').trim(),
    messageView: (
      <SubText preset="note" selectable>
        {before}
        <SubText preset="note" tone="accent">
          {contact}
        </SubText>
        {after.join(contact)}
      </SubText>
    ),
    buttonBarStyle: AlertButtonBarStyleType.SAMPLE,
    actionList: [
      { title: i18nt('cancel'), type: AlertButtonType.CANCEL },
      { title: i18nt('confirm'), type: AlertButtonType.CONFIRM },
    ],
  });
}
