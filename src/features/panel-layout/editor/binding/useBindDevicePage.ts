import { useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { useParams } from '@/core/navigation/params';
import { returnResult } from '@/core/navigation/results';
import { DeviceType, parseDeviceTypeByKey } from '@/domain/device/model/deviceTypes';
import type { HouseId } from '@/domain/house/model/records';
import type { Asker } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import {
  BindDeviceCellType,
  type BindDeviceRow,
  type Bound,
  buildModuleList,
  buildOtherDeviceList,
  findFolded,
  type SystemLayoutDeviceChoice,
} from './bindingRows';

declare module '@/core/navigation/params' {
  interface RouteParams {
    SystemLayoutBindDevicePage: Partial<Bound> & {
      plantId: HouseId;
      deviceType: 'PV_MODULE' | 'MICRO_INVERTER' | 'INVERTER' | 'OTHER_TYPE';
    };
  }
}
declare module '@/core/navigation/results' {
  interface RouteResults {
    boundDevice: SystemLayoutDeviceChoice;
  }
}

const NO_IDS: string[] = [];

export function useBindDevicePage() {
  const {
    plantId,
    deviceType,
    selectedList = NO_IDS,
    isIgnoreSelectedDevice = false,
  } = useParams('SystemLayoutBindDevicePage');
  const [text, setText] = useState('');
  /** Part of a serial number to search for. */
  const [deviceSn, setDeviceSn] = useState('');
  const [picked, setPicked] = useState<BindDeviceRow | null>(null);
  /** The inverters that people have folded or unfolded since the last search. */
  const [turned, setTurned] = useState<readonly string[]>([]);

  const getRows = async (ask: Asker) => {
    const bound = { selectedList, isIgnoreSelectedDevice };
    if (deviceType === DeviceType.PV_MODULE.key) {
      const answer = await ask(EffectActions.REQUEST_SYSTEM_LAYOUT_MODULE_LIST, { plantId, deviceSn });
      return answer?.isSuccess ? { ...answer, data: buildModuleList(answer.data, bound) } : answer;
    }
    const { type } = parseDeviceTypeByKey(deviceType);
    const asked = { plantId, deviceSn, deviceType: type };
    const answer = await ask(EffectActions.REQUEST_SYSTEM_LAYOUT_DEVICE_LIST, asked);
    return answer?.isSuccess ? { ...answer, data: buildOtherDeviceList(answer.data, bound) } : answer;
  };
  const { data, state, retry } = useAnswer(`${plantId} ${deviceType} ${deviceSn}`, getRows, { isKept: true });
  const folded = findFolded(data ?? [], turned, deviceSn !== '');
  const rows = data?.filter(({ parentKey }) => !parentKey || !folded.includes(parentKey)) ?? [];

  const search = (wanted: string) => {
    addFirebaseLogEvent(EventNameType.LAYOUT_SEARCH1_BTN);
    setPicked(null);
    setTurned([]);
    setDeviceSn(wanted.trim());
  };
  return {
    search: {
      text,
      onChange(next: string) {
        setText(next);
        if (!next && deviceSn) search('');
      },
      onSubmit: () => search(text),
    },
    rows,
    state,
    retry,
    picked,
    isFolded: ({ key }: BindDeviceRow) => folded.includes(key),
    press(row: BindDeviceRow) {
      if (row.cellType === BindDeviceCellType.MODULE_PARENT)
        setTurned((keys) =>
          keys.includes(row.key) ? keys.filter((key) => key !== row.key) : [...keys, row.key],
        );
      else if (row.choice) setPicked(row);
    },
    confirm: () => picked?.choice && returnResult('boundDevice', picked.choice, 'SystemLayoutEditPage'),
  };
}
