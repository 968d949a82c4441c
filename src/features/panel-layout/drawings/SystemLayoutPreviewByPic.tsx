import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { getPunctuation } from '@/core/values/texts';
import { goBack } from '@/ui/page/NavigationBack';
import { SubText } from '@/ui/text/SubText';
import { TextLink } from '@/ui/text/TextLink';
import { PlanPreview } from '../editor/PlanPreview';
import { useSystemLayoutPreviewByPic } from './useSystemLayoutPreviewByPic';

/** Shows the plan made from drawings before it is saved. */
export function SystemLayoutPreviewByPic() {
  const { appColor } = useUserInterfaceStyle();
  const { confirm, bind, ...plan } = useSystemLayoutPreviewByPic();
  const { comma, blank } = getPunctuation();
  const hint = (
    <SubText preset="note">
      {i18nt('optimizer_layout_drawing_word_33') + comma}
      <TextLink preset="note" onPress={bind}>
        {i18nt('optimizer_layout_drawing_word_35')}
      </TextLink>
      {blank + i18nt('optimizer_layout_drawing_word_34')}
    </SubText>
  );
  return (
    <View style={[styles.page, { backgroundColor: appColor.systemLayoutBgColor }]}>
      <PlanPreview
        {...plan}
        hint={hint}
        save={{ title: i18nt('confirm'), onPress: confirm }}
        other={{ title: i18nt('cancel'), onPress: goBack }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
