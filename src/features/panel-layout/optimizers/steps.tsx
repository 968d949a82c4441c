import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { buttonRow, SubmitButton } from '@/ui/controls/buttons';
import { SelectField } from '@/ui/forms/SelectField';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { Card } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { SubText } from '@/ui/text/SubText';

interface StepProps {
  progress: ReactNode;
}

const Heading = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.heading}>
    <SubText preset="title" role="heading">
      {title}
    </SubText>
    <SubText preset="note">{text}</SubText>
  </View>
);

export function ChangeOpStepTipsView({ progress, onNextPress }: StepProps & { onNextPress(): void }) {
  const { appColor } = useUserInterfaceStyle();
  const { changeOptimizerImg } = useAssets();
  return (
    <PageView footer={<SubmitButton title={i18nt('optimizer_change_15')} onPress={onNextPress} />}>
      {progress}
      <Heading title={i18nt('optimizer_change_1')} text={i18nt('optimizer_change_2')} />
      <Image source={changeOptimizerImg} resizeMode="contain" style={styles.picture} />
      <Card style={styles.note}>
        <Icon name="indicator" size={20} color={appColor.status_warning} />
        <SubText preset="note" style={styles.text}>
          {i18nt('optimizer_change_3')}
        </SubText>
      </Card>
    </PageView>
  );
}

interface Serials {
  oldSn?: string;
  newSn: string | null;
}

interface PickProps extends StepProps, Serials {
  onNextPress?(): void;
  onShowListPress?(): void;
}
export function ChangeOpPickNewOpView({ progress, oldSn, newSn, onNextPress, onShowListPress }: PickProps) {
  return (
    <PageView
      footer={
        <SubmitButton
          title={i18nt('next')}
          enable={Boolean(oldSn && newSn && onNextPress)}
          onPress={onNextPress}
        />
      }
    >
      {progress}
      <Heading title={i18nt('optimizer_change_4')} text={i18nt('optimizer_change_5')} />
      <SubText tone="warning">{`${i18nt('optimizer_change_6')} ${oldSn || AppConfig.NO_DATA_SHOW}`}</SubText>
      <SelectField
        title={i18nt('optimizer_change_7')}
        value={newSn}
        placeholder={i18nt('to_select')}
        onPress={onShowListPress}
      />
    </PageView>
  );
}

function Optimizer({ icon, title, sn }: { icon: IconName; title: string; sn?: string | null }) {
  const { appColor } = useUserInterfaceStyle();
  const isNew = icon === 'optimizer-new';
  return (
    <Card style={[styles.note, isNew && { backgroundColor: `${appColor.status_success}1F` }]}>
      <Icon name={icon} size={32} color={isNew ? appColor.status_success : appColor.text_supplementary} />
      <View style={styles.text}>
        <SubText preset="headline">{title}</SubText>
        <SubText preset="note">
          {labelled(i18nt('add_device_net_config_3'), sn || AppConfig.NO_DATA_SHOW)}
        </SubText>
      </View>
    </Card>
  );
}

interface DoneProps extends StepProps, Serials {
  isMigrating: boolean;
  onMigratePress(): void;
  onDeleteDataPress(): void;
}
export function ChangeOpStepSucView({
  progress,
  oldSn,
  newSn,
  isMigrating,
  onMigratePress,
  onDeleteDataPress,
}: DoneProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <PageView
      footer={
        <View style={buttonRow.row}>
          <SubmitButton
            preset="dangerQuiet"
            title={i18nt('optimizer_change_13')}
            enable={!isMigrating}
            onPress={onDeleteDataPress}
            style={buttonRow.button}
          />
          <SubmitButton
            title={i18nt('optimizer_change_14')}
            enable={!isMigrating}
            onPress={onMigratePress}
            style={buttonRow.button}
          />
        </View>
      }
    >
      {progress}
      <View style={styles.done}>
        <Icon name="sucess-change" size={24} color={appColor.status_success} />
        <SubText tone="success" style={styles.shrink}>
          {i18nt('optimizer_change_8')}
        </SubText>
      </View>
      <Heading title={i18nt('optimizer_change_9')} text={i18nt('optimizer_change_10')} />
      <Optimizer icon="optimizer-old" title={i18nt('optimizer_change_11')} sn={oldSn} />
      <Optimizer icon="optimizer-new" title={i18nt('optimizer_change_12')} sn={newSn} />
    </PageView>
  );
}

const styles = StyleSheet.create({
  heading: { gap: space.s, marginTop: space.s },
  picture: { width: '100%', height: 'auto', aspectRatio: 311 / 190 },
  note: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  text: { flex: 1 },
  shrink: { flexShrink: 1 },
  done: { flexDirection: 'row', alignItems: 'center', gap: space.s, marginTop: space.s },
});
