import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { DeviceType } from '@/domain/device/model/deviceTypes';
import type { HouseId } from '@/domain/house/model/records';
import {
  PlantGenerationType,
  type PlantSystemLayoutType,
  type SystemLayoutPanel,
} from '@/domain/panel-layout/model';
import { Appear } from '@/ui/motion/Appear';
import { SafeAreaBottomView } from '@/ui/page/safeArea';
import { useAssets } from '@/ui/pictures/assets';
import { CommonLoadingView } from '@/ui/states/loading';
import { DefaultPageEmpty } from '@/ui/states/PageScaffoldView';
import { PlanStrip } from '../PlanStrip';
import { InverterInfoPopView, PvModuleInfoPopView } from './DevicePopView';
import { LayoutHeader, SystemLayoutDateBar } from './LayoutHeader';
import { PlantSystemLayoutGenerationBar } from './PlantSystemLayoutGenerationBar';
import { Roof, type RoofController } from './Roof';
import { useDevicePopup } from './useDevicePopup';
import { useSystemLayoutMainView } from './useSystemLayoutMainView';
import { ValueRangeBar } from './ValueRangeBar';

interface MainViewProps {
  houseId: HouseId;
  panelList: SystemLayoutPanel[];
  /** Loggers with an optimizer network. */
  opCollectorList: readonly unknown[];
}

/** Shows the roof with each module coloured by its output. */
export function SystemLayoutMainView({ houseId, panelList, opCollectorList }: MainViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const { plantListEmpyt } = useAssets();
  const { width, height } = useWindowDimensions();
  const isLandscape = width > height;
  const view = useSystemLayoutMainView(houseId, panelList);
  const { values } = view;
  const isPower = view.generationType === PlantGenerationType.POWER;
  const { deviceInfo, ...popup } = useDevicePopup({
    houseId,
    panelList,
    findCell: view.findCell,
    isNewest: values.isNewest,
    isPower,
  });
  const isOpen = deviceInfo !== null;
  const { close } = popup;
  const { changeLayoutType: showOther } = view;
  const changeLayoutType = useCallback(
    (next: PlantSystemLayoutType) => {
      close();
      showOther(next);
    },
    [close, showOther],
  );
  const roof = useRef<RoofController>(null);
  const [popHeight, setPopHeight] = useState(0);
  useEffect(() => {
    if (!isOpen) roof.current?.clearSelectedState();
  }, [isOpen]);

  const header = (
    <LayoutHeader
      houseId={houseId}
      opCollectorList={opCollectorList}
      layoutType={view.layoutType}
      onLayoutTypeChange={changeLayoutType}
    />
  );
  const page = [styles.page, { backgroundColor: appColor.systemLayoutBgColor }];
  if (panelList.length === 0) {
    return (
      <View style={page}>
        {header}
        <DefaultPageEmpty image={plantListEmpyt} tips={i18nt('system_layout_no_data')} />
      </View>
    );
  }

  const isModule = deviceInfo?.deviceType.key === DeviceType.PV_MODULE.key;
  const PopView = isModule ? PvModuleInfoPopView : InverterInfoPopView;
  const pop = deviceInfo && (
    <View
      onLayout={({ nativeEvent }) => setPopHeight(nativeEvent.layout.height)}
      style={[styles.pop, !isLandscape && styles.floating]}
    >
      <PopView deviceInfo={deviceInfo} onClosePress={popup.close} onDetailPress={popup.openDetails} />
    </View>
  );
  const plan = (
    <View style={styles.page}>
      <Roof
        ref={roof}
        physical={view.physical}
        electric={view.electric}
        wiring={view.wiring}
        onReload={view.reloadWiring}
        onDevicePress={popup.open}
        onBlankClicked={popup.close}
        covered={pop && !isLandscape ? popHeight : 0}
      />
      {values.isComing && (
        <View pointerEvents="none" style={styles.coming}>
          <Appear delay={250}>
            <CommonLoadingView size={32} />
          </Appear>
        </View>
      )}
      {!isLandscape && pop}
    </View>
  );
  const controls = (
    <View style={styles.controls}>
      <SystemLayoutDateBar
        generationType={view.generationType}
        period={view.period}
        onGenerationTypeChanged={view.changeGenerationType}
        onPeriodTypeChanged={view.changePeriod}
      />
      <PlanStrip
        legend={<ValueRangeBar maxValue={view.maximum} isPower={isPower} />}
        onShowWhole={() => roof.current?.reset()}
      />
    </View>
  );
  const bar = (
    <View style={styles.bar}>
      <PlantSystemLayoutGenerationBar
        shown={view.shown}
        series={values.series}
        markedFirst={values.markedFirst}
        state={values.state}
        timeStamp={values.timeStamp}
        onRetry={values.retry}
        onChartClick={values.touch}
        onDateChange={view.changeDate}
      />
    </View>
  );
  // Plan and chart keep their parents when the device is turned, and so what people have chosen there.
  return (
    <View style={page}>
      {header}
      {!isLandscape && controls}
      <View style={[styles.page, isLandscape && styles.sideBySide]}>
        {plan}
        <ScrollView
          scrollEnabled={isLandscape}
          // The chart lets the page scroll again after each touch.
          alwaysBounceVertical={false}
          style={isLandscape ? styles.side : styles.below}
        >
          {isLandscape && controls}
          {isLandscape && pop}
          {bar}
        </ScrollView>
      </View>
      <SafeAreaBottomView />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  controls: { paddingHorizontal: space.l, paddingBottom: space.s, gap: space.s },
  coming: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  pop: { paddingHorizontal: space.l, paddingBottom: space.s },
  floating: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  bar: { paddingHorizontal: space.l, paddingBottom: space.l },
  sideBySide: { flexDirection: 'row' },
  side: { width: '45%', maxWidth: 380, flexGrow: 0 },
  below: { flexGrow: 0, flexShrink: 0, overflow: 'visible' },
});
