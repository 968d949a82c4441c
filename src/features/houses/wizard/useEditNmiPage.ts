import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useMemo, useRef } from 'react';
import type { TextInput } from 'react-native';
import { EventNameType } from '@/config/EventNameType';
import { RegexRules } from '@/config/patterns';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { useResult } from '@/core/navigation/results';
import { getDateComponent, getTodayComponent, getZeroClockTimestamp } from '@/core/values/dates';
import { normalizeNumberSeparator } from '@/core/values/numbers';
import { isRegionInChina } from '@/core/values/regions';
import { showDecimalPoint } from '@/core/values/units';
import { toRegionRecord } from '@/domain/house/editing/newHouse';
import { getPosition, toLatLng } from '@/domain/house/place/position';
import { transformHouseDetailInfo } from '@/domain/house/reading/transforms';
import type { DatePickerHandle } from '@/ui/dates/DatePickerModalView';
import type { PickerResult } from '@/ui/dates/datePickerRules';
import { useHouseSaving } from '../useHouseSaving';
import { useDraft, useDraftEnd } from './draft';
import { findFault, findReminders, type GridFacts, type Remark } from './nmiChecks';
import type { HouseOfAnswers } from './useEnergyAnswers';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** Edits this house. Without one, the page is a step of the wizard. */
    EditNmiPage: HouseOfAnswers;
  }
}

/** Returns the typed values, and the stored ones where nothing was typed. */
function useGridFacts({ originData }: HouseOfAnswers) {
  const [draft, change] = useDraft();
  const stored = useMemo(() => originData && transformHouseDetailInfo(originData), [originData]);
  const timezone = stored?.timezone ?? toRegionRecord(draft.region).timezone;
  const storedDate = stored?.productionDate && getDateComponent(stored.productionDate, timezone);
  return {
    typed: draft,
    facts: {
      nmi: draft.nmi ?? stored?.nmi ?? '',
      capacity: draft.capacity ?? showDecimalPoint(stored?.capacity ?? ''),
      productionDate: draft.productionDate ?? (stored ? (storedDate ?? null) : getTodayComponent(timezone)),
    } satisfies GridFacts,
    position: draft.position ?? getPosition(stored),
    isInChina: isRegionInChina(stored ? stored.region.nationId : draft.region[0]?.id),
    timezone,
    change,
  };
}

export function useEditNmiPage() {
  const house = useParams('EditNmiPage');
  const isNew = !house.houseId;
  const navigation = useNavigation();
  useLayoutEffect(
    () => navigation.setOptions({ title: i18nt(isNew ? 'home_more_add_home' : 'edit_house') }),
    [navigation, isNew],
  );
  useDraftEnd(!isNew);

  const { typed, facts, position, isInChina, timezone, change } = useGridFacts(house);
  const { canSave, save } = useHouseSaving(house);
  useResult('position', (position) => position && change({ position, isPlaced: true }));

  const nmi = useRef<TextInput>(null);
  const capacity = useRef<TextInput>(null);
  const datePicker = useRef<DatePickerHandle>(null);
  const pickDate = () =>
    datePicker.current?.showPicker({ date: facts.productionDate, title: i18nt('nmi_5') });
  const goTo = ({ field }: Remark) => {
    if (field === 'productionDate') pickDate();
    else (field === 'nmi' ? nmi : capacity).current?.focus();
  };

  const ignored = useRef(new Set<TextKey>());
  const check = async (): Promise<boolean> => {
    const fault = findFault(facts);
    if (fault) {
      await HudUtil.tell({ title: i18nt('tips'), message: i18nt(fault.text), confirmText: i18nt('confirm') });
      if (fault.field === 'capacity') addFirebaseLogEvent(EventNameType.MINE_INFO_GO_FILL1_BTN);
      goTo(fault);
      return false;
    }
    for (const reminder of findReminders(facts)) {
      if (ignored.current.has(reminder.text)) continue;
      const isFillingIn = await HudUtil.ask({
        title: i18nt('tips'),
        message: i18nt(reminder.text),
        confirmText: i18nt('nmi_15'),
        cancelText: i18nt('device_config_network_check_10'),
        whenLeft: 'undecided',
      });
      if (isFillingIn === 'undecided') return false;
      if (isFillingIn) {
        addFirebaseLogEvent(EventNameType.MINE_INFO_GO_FILL1_BTN);
        goTo(reminder);
        return false;
      }
      ignored.current.add(reminder.text);
    }
    return true;
  };

  /** Send only the fields that were changed here: others may have changed the rest. */
  const saveFacts = () => {
    const { year, month, day } = typed.productionDate ?? {};
    return save({
      station: {
        nmi: typed.nmi,
        installedCapacity: typed.capacity && normalizeNumberSeparator(typed.capacity),
        location: { ...toLatLng(typed.position) },
        startOperatingTime: year && getZeroClockTimestamp(year, month, day, timezone),
      },
    });
  };

  return {
    isNew,
    nmi: { ref: nmi, value: facts.nmi, onChangeText: (text: string) => change({ nmi: text }) },
    countNmi: () => addFirebaseLogEvent(EventNameType.MINE_INFO_NMI_BTN),
    capacity: {
      ref: capacity,
      value: facts.capacity,
      onChangeText(text: string) {
        const isNumber = RegexRules.allNumber.test(text) && text.split(/[.,]/).length <= 2;
        if (isNumber) change({ capacity: text.replace(/^(?=[.,]\d)/, '0') });
      },
    },
    productionDate: facts.productionDate,
    countDate: () => addFirebaseLogEvent(EventNameType.MINE_INFO_DATA_BTN),
    pickDate,
    datePicker: {
      ref: datePicker,
      onConfirmPress: (date: PickerResult) => 'year' in date && change({ productionDate: date }),
    },
    position,
    isInChina,
    openMap() {
      addFirebaseLogEvent(EventNameType.MINE_INFO_RENMI_TEXT);
      navigateByRoot('EditLongitudeLatitudePage', { position, isInChina });
    },
    canGoOn: isNew || canSave,
    async goOn() {
      if (!(await check())) return;
      if (isNew) navigateByRoot('PickPowerSupplyModePage');
      else await saveFacts();
    },
  };
}
