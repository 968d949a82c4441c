import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useStore } from 'react-redux';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { isSame } from '@/core/values/json';
import { labelled } from '@/core/values/texts';
import { useHouseList } from '@/domain/account/useHouseList';
import { changeCurrentHouse } from '@/domain/house/current/currentHouse';
import type { HouseState } from '@/domain/house/current/slice';
import type { HousePermissionInfo } from '@/domain/house/model/permissions';
import type { HouseListItem } from '@/domain/house/model/records';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/state';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { type ListPickerHandle, ListPickerModalView } from '@/ui/overlays/ListPickerModalView';
import {
  measureControl,
  type Operation,
  type OperationPopHandle,
  OperationPopView,
} from '@/ui/overlays/OperationPopView';
import { SubText } from '@/ui/text/SubText';

interface Entry extends Operation {
  event?: Parameters<typeof addFirebaseLogEvent>[0];
  open(house: HouseState): void;
  right?: keyof HousePermissionInfo;
}
const ENTRIES: Entry[] = [
  {
    key: 'addDevice',
    title: 'home_more_add_device',
    icon: 'Add-shebei',
    open: () => navigateByRoot('AddLoggerGuidePage', { backTo: 'Home' }),
    event: 'house_deadd_btn',
    right: 'isAddDeviceEnable',
  },
  {
    key: 'home',
    title: 'home_more_add_home',
    icon: 'tab-home',
    open: () => navigateByRoot('AddHousePage', { isFromRegister: false }),
    event: 'house_addhome1_btn',
  },
  {
    key: 'systemLayout',
    title: 'home_more_system_layout',
    icon: 'hybrid',
    open: () => navigateByRoot('SystemLayoutPage'),
    event: 'house_layout_btn',
    right: 'isHouseLayoutVisible',
  },
  {
    key: 'info',
    title: 'home_info_title',
    icon: 'tishi1',
    open: ({ houseId, permission }) => navigateByRoot('FamilyInformationPage', { houseId, permission }),
    right: 'isHouseInfoVisible',
  },
];

const selectHouse = ({ house: { houseId, houseName, permission, isDeleted } }: RootState) => ({
  houseId,
  houseName,
  // With a house that is gone nothing can be done.
  permission: isDeleted ? null : permission,
  // A menu that opened earlier would lack most of its entries.
  areRightsKnown: houseId === null || permission !== null || isDeleted,
});

/** The list draws all rows above the current house. Further down than this, it comes first instead. */
const FAR_DOWN = 30;

/** Header of Home: name of the house, list of the others, and a menu for adding things. */
export const HomeHeader = memo(function HomeHeader() {
  const store = useStore<RootState>();
  const { appColor } = useUserInterfaceStyle();
  const { houseId, houseName, permission, areRightsKnown } = useAppSelector(selectHouse, shallowEqual);
  const { houseList, updateHouseList } = useHouseList();
  const picker = useRef<ListPickerHandle>(null);
  const menu = useRef<OperationPopHandle<Entry>>(null);
  const isCurrent = (house: HouseListItem) => isSame(house.houseId, houseId);
  // The current house may have been deleted. Then a single remaining one is a choice too.
  const others = houseList.filter((house) => !isCurrent(house));
  const hasChoice = others.length > 0;
  const place = houseList.findIndex(isCurrent);
  const isFarDown = place > FAR_DOWN;
  const entries = ENTRIES.filter(({ right }) => !right || permission?.[right]);

  const open = (entry: Entry) => {
    addFirebaseLogEvent(entry.event);
    entry.open(store.getState().house);
  };
  return (
    <View style={styles.header}>
      <SubTouchableOpacity
        disabled={!hasChoice}
        onPress={() => {
          picker.current?.showPicker();
          void updateHouseList();
        }}
        style={styles.name}
      >
        <SubText preset="title" role="heading" numberOfLines={1} style={styles.text}>
          {houseName}
        </SubText>
        {hasChoice && <Icon name="xialaijiantou" size={20} color={appColor.text_supplementary} />}
      </SubTouchableOpacity>
      {areRightsKnown && entries.length > 0 && (
        <SubTouchableOpacity
          aria-label={labelled(i18nt('home_tab_menu_title'), houseName ?? '')}
          onPress={(event) => measureControl(event, (frame) => menu.current?.showOperation(frame, entries))}
          style={[styles.add, { backgroundColor: appColor.card_bg_1 }]}
        >
          <Icon name="Add-shebei" size={22} />
        </SubTouchableOpacity>
      )}
      <ListPickerModalView
        ref={picker}
        data={isFarDown ? [...houseList.slice(place, place + 1), ...others] : houseList}
        getItemContent={(house) => house.houseName ?? ''}
        selectedIndex={isFarDown ? 0 : place}
        onItemPress={(house) => {
          if (!isCurrent(house)) changeCurrentHouse({ dispatch: store.dispatch, ...house });
        }}
      />
      <OperationPopView ref={menu} onPress={open} />
    </View>
  );
});

const styles = StyleSheet.create({
  header: { minHeight: TOUCH_SIZE, flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { flex: 1, minHeight: TOUCH_SIZE, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  text: { flexShrink: 1 },
  add: {
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 2px 10px #1F252C14',
  },
});
