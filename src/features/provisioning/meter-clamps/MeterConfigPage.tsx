import { useRef, useState } from 'react';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { labelled } from '@/core/values/texts';
import { MeterPositionType } from '@/domain/device/meter/model';
import { parseDeviceShownName } from '@/domain/device/model/deviceTypes';
import { OptionBoxes } from '@/ui/controls/OptionBoxes';
import { FormPage } from '@/ui/forms/FormPage';
import { type ListPickerHandle, ListPickerModalView } from '@/ui/overlays/ListPickerModalView';
import { Card } from '@/ui/page/Card';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { DefaultPageError, DefaultPageLoading } from '@/ui/states/PageScaffoldView';
import { SubText } from '@/ui/text/SubText';
import { MeterCtItemView } from './MeterCtItemView';
import { useMeterConfigPage } from './useMeterConfigPage';

const { GENERATION, UTILITY, CONSUMPTION, BATTERY, NONE } = MeterPositionType;
const POSITIONS = [GENERATION, UTILITY, CONSUMPTION, BATTERY, NONE];

/** Sets position and direction of a meter's clamps. Its values mean nothing without them. */
export function MeterConfigPage() {
  const { deviceSn, deviceName } = useParams('MeterConfigPage');
  const page = useMeterConfigPage();
  const { answer, clamps } = page;
  const picker = useRef<ListPickerHandle>(null);
  const [moving, setMoving] = useState('');
  const place = clamps.find(({ name }) => name === moving)?.position.key;
  return (
    <>
      <FormPage
        header={<CommonHeaderView title={i18nt('meter_config_1')} />}
        canSubmit={page.canSave}
        onSubmit={page.save}
      >
        <Card>
          <SubText preset="headline">{parseDeviceShownName({ deviceName, deviceType: 'METER' })}</SubText>
          <SubText preset="caption" selectable>
            {labelled(i18nt('meter_config_3'), deviceSn || '--')}
          </SubText>
        </Card>
        {answer.state === 'loading' && <DefaultPageLoading />}
        {answer.state === 'failed' && <DefaultPageError onRefresh={answer.retry} />}
        {answer.data && (
          <>
            <SubText tone="normal">{i18nt('meter_config_4')}</SubText>
            <OptionBoxes
              isOnPage
              label={i18nt('meter_config_14')}
              options={answer.data.supportedSystemType.map(({ key, title }) => ({
                value: key,
                title: i18nt(title),
              }))}
              isSelected={(key) => key === page.systemType}
              onSelect={page.chooseSystem}
            />
            {clamps.map((clamp) => (
              <MeterCtItemView
                key={clamp.name}
                clamp={clamp}
                fault={page.fault?.name === clamp.name ? page.fault : null}
                onPositionPress={() => {
                  setMoving(clamp.name);
                  picker.current?.showPicker();
                }}
                onChange={(edit) => page.change(clamp.name, edit)}
              />
            ))}
            <SubText preset="note">{i18nt('meter_config_11')}</SubText>
          </>
        )}
      </FormPage>
      <ListPickerModalView
        ref={picker}
        data={POSITIONS}
        getItemContent={({ title }) => i18nt(title)}
        selectedIndex={POSITIONS.findIndex(({ key }) => key === place)}
        onItemPress={(position) => page.move(moving, position)}
      />
    </>
  );
}
