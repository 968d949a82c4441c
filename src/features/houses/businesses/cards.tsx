import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt, interpolate } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import type { BusinessCategoryType } from '@/domain/house/people/businesses';
import { SubmitButton, TouchableIconFont } from '@/ui/controls/buttons';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { AccessTick } from './AccessTick';
import { BusinessLogo } from './DealerInfoView';

export interface HeaderBarViewProps {
  title: string;
  folded: boolean;
  onFoldPress(): void;
  onAddPress?(): void;
}

/** Heading of a group: collapses it, and adds a business. */
export function HeaderBarView({ title, folded, onFoldPress, onAddPress }: HeaderBarViewProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={styles.row}>
      <SubTouchableOpacity aria-expanded={!folded} onPress={onFoldPress} style={styles.fold}>
        <SubText preset="headline" numberOfLines={1} style={styles.shrinking}>
          {title}
        </SubText>
        <Icon name={folded ? 'spinner1zhankai' : 'spinner1shouqi'} size={18} color={appColor.text_body} />
      </SubTouchableOpacity>
      {onAddPress && (
        <TouchableIconFont
          name="tianjiaricheng"
          label={labelled(i18nt('edit'), title)}
          color={appColor.mainTheme}
          onPress={onAddPress}
        />
      )}
    </View>
  );
}

export interface OperationViewProps {
  title: string | null;
  avatar: string | null;
  /** Whether access can be changed here. */
  authDeviceEnable: boolean;
  deviceAuthed: boolean;
  modifyDate: string;
  deleteEnable: boolean;
  onDeletePress(): void;
  onAuthDevicePress(): void;
}

export const OperationView = ({ title, avatar, modifyDate, ...card }: OperationViewProps) => (
  <Card style={styles.card}>
    <View style={styles.row}>
      <SubText preset="headline" shouldShowPlaceholder style={styles.grow}>
        {title}
      </SubText>
      <BusinessLogo url={avatar} />
    </View>
    <View style={styles.facts}>
      <SubText preset="caption">
        {labelled(i18nt('operation_service_4'), modifyDate || AppConfig.NO_DATA_SHOW)}
      </SubText>
      {card.deleteEnable && (
        <SubmitButton
          preset="textDanger"
          icon="shanchu"
          title={i18nt('delete')}
          label={labelled(i18nt('delete'), title)}
          onPress={card.onDeletePress}
          style={styles.remove}
        />
      )}
    </View>
    {card.authDeviceEnable && (
      <AccessTick isOn={card.deviceAuthed} whose={title} onPress={card.onAuthDevicePress} />
    )}
  </Card>
);

export interface AddOperationBusinessViewProps {
  businessType: BusinessCategoryType;
  onAddPress?(): void;
}

/** Stands in for a group without businesses. */
export const AddOperationBusinessView = ({ businessType, onAddPress }: AddOperationBusinessViewProps) => (
  <Card style={styles.card}>
    <SubText preset="note">{interpolate(i18nt('operation_service_10'), i18nt(businessType.title))}</SubText>
    {onAddPress && (
      <SubmitButton icon="tianjiablack" title={i18nt('edit')} onPress={onAddPress} style={styles.add} />
    )}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: space.s },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  fold: { flex: 1, minHeight: TOUCH_SIZE, flexDirection: 'row', alignItems: 'center', gap: space.s },
  shrinking: { flexShrink: 1 },
  grow: { flex: 1 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  remove: { marginLeft: 'auto', marginVertical: -space.s, paddingHorizontal: 0 },
  add: { alignSelf: 'center' },
});
