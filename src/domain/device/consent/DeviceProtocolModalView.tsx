import { useNavigation } from '@react-navigation/native';
import { Fragment, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { getPunctuation } from '@/core/values/texts';
import { CancelButton, SubmitButton } from '@/ui/controls/buttons';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { SheetCard } from '@/ui/overlays/SheetCard';
import { SubText } from '@/ui/text/SubText';
import { TextLink } from '@/ui/text/TextLink';
import { openHtmlContent, openLink } from '@/ui/web/openLink';
import type { DeviceProtocol } from './protocols';

interface DeviceProtocolModalViewProps {
  /** The sheet is open while the list is not empty. */
  protocolList: DeviceProtocol[];
  onAgreePress(): void;
  /** Called instead of leaving the screen. */
  onBackPress?(): void;
}

/** Lists the documents of a device that the user has to accept. */
export function DeviceProtocolModalView({
  protocolList,
  onAgreePress,
  onBackPress,
}: DeviceProtocolModalViewProps) {
  const navigation = useNavigation();
  // Keeps the list while the sheet slides out.
  const shown = useRef(protocolList);
  if (protocolList.length) shown.current = protocolList;
  const [before, after = ''] = i18nt('device_micro_storage_71').split(/XX(.*)/s);
  const open = ({ link, content, title }: DeviceProtocol) => {
    const opening = { navigation, title: title ?? '' };
    if (link) void openLink({ url: link, ...opening });
    else openHtmlContent({ content: content ?? '', ...opening });
  };
  return (
    <CoverModalView visible={protocolList.length > 0}>
      <SheetCard label={i18nt('notice_please')}>
        <View style={styles.content}>
          <SubText>
            {before}
            {shown.current.map((protocol, position) => (
              <Fragment key={protocol.id}>
                {position > 0 && getPunctuation().listComma}
                <TextLink onPress={() => open(protocol)}>{protocol.title}</TextLink>
              </Fragment>
            ))}
            {after}
          </SubText>
          <View style={styles.buttons}>
            <SubmitButton title={i18nt('log_in_i_agreed')} onPress={onAgreePress} />
            <CancelButton title={i18nt('back')} onPress={onBackPress ?? (() => navigation.goBack())} />
          </View>
        </View>
      </SheetCard>
    </CoverModalView>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: space.xl, gap: space.xl },
  buttons: { gap: space.s },
});
