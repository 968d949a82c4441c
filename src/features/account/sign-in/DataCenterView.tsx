import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { useDataCenter } from '@/domain/account/session/useDataCenter';
import { MenuCellView } from '@/ui/controls/cells';

/** Shows the chosen country as a form field. A tap opens the list. */
export function DataCenterView({ onPress }: { onPress?(): void }) {
  const { appColor } = useUserInterfaceStyle();
  const { dataCenterName } = useDataCenter();
  return (
    <MenuCellView
      leftTitle={i18nt('area_text_title')}
      rightValue={dataCenterName}
      rightHint={i18nt('to_select')}
      onPress={() => {
        onPress?.();
        navigateByRoot('DataCenterListPage');
      }}
      style={[styles.field, { backgroundColor: appColor.input_fill, borderColor: appColor.input_stroke }]}
    />
  );
}

const styles = StyleSheet.create({
  // Same height as the text fields around it.
  field: {
    minHeight: TOUCH_SIZE + space.xs,
    borderWidth: 1,
    borderRadius: radius.card,
    paddingLeft: space.m,
    paddingRight: space.s,
  },
});
