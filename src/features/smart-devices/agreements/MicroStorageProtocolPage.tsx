import { StackActions, useNavigation } from '@react-navigation/native';
import { DialogHelper } from '@/core/dialogs';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { isYes, toRecord } from '@/core/values/json';
import type { DeviceProtocol } from '@/domain/device/consent/protocols';
import { useDeviceProtocol } from '@/domain/device/consent/useDeviceProtocol';
import { tellFailure } from '@/store/finish';
import { useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { SubmitButton } from '@/ui/controls/buttons';
import { MenuCellView } from '@/ui/controls/cells';
import { AnswerPage } from '@/ui/page/AnswerPage';
import { RowsCard } from '@/ui/page/Card';
import { DefaultPageEmpty } from '@/ui/states/PageScaffoldView';
import { openHtmlContent, openLink } from '@/ui/web/openLink';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** The agreements cover all devices behind this gateway. */
    MicroStorageProtocolPage: { gatewaySn: string | null };
  }
}

/** The agreements accepted for a device, to read again or to revoke. */
export function MicroStorageProtocolPage() {
  const { gatewaySn } = useParams('MicroStorageProtocolPage');
  const houseId = useAppSelector(({ house }) => house.houseId);
  const navigation = useNavigation();
  const { loadProtocols, revokeProtocol } = useDeviceProtocol();
  const protocols = useAnswer(gatewaySn ?? '', () => loadProtocols({ gatewaySn }), { isKept: true });
  const protocolIdList = (protocols.data ?? []).flatMap(({ id }) => id ?? []);

  const open = ({ link, content, title }: DeviceProtocol) => {
    const page = { navigation, title: title ?? undefined };
    if (link) void openLink({ ...page, url: link });
    else openHtmlContent({ ...page, content: content ?? '' });
  };
  const revokeAll = async () => {
    const isSure = await HudUtil.ask({
      title: i18nt('revoke_authorization0'),
      message: i18nt('device_micro_storage_74'),
      confirmText: i18nt('revoke_authorization1'),
      isDanger: true,
    });
    if (!isSure) return;
    const revoked = await revokeProtocol({ protocolIdList, gatewaySn, houseId });
    if (!revoked) return;
    // Only the user who gave the consent can revoke it.
    const isWrongUser = isYes(toRecord(revoked.data)['isWrongUser']);
    if (!revoked.isSuccess)
      return tellFailure(isWrongUser ? 'device_micro_storage_76' : 'set_failed', revoked);
    // Also closes the settings below, as the device can no longer be used.
    DialogHelper.showSetSuccess({ nextCallback: () => navigation.dispatch(StackActions.pop(2)) });
  };

  return (
    <AnswerPage
      answer={protocols}
      footer={
        <SubmitButton
          preset="dangerQuiet"
          title={i18nt('revoke_authorization0')}
          enable={protocolIdList.length > 0}
          onPress={revokeAll}
        />
      }
    >
      {(list) =>
        list.length ? (
          <RowsCard>
            {list.map((protocol) => (
              <MenuCellView
                key={protocol.id}
                leftTitle={protocol.title ?? ''}
                onPress={() => open(protocol)}
              />
            ))}
          </RowsCard>
        ) : (
          <DefaultPageEmpty />
        )
      }
    </AnswerPage>
  );
}
