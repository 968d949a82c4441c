import { useCallback, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { isSamePlace } from '@/domain/house/place/position';
import type { PhonePosition, Position } from '@/domain/places/model';
import { useRetry } from '@/net/useRetry';
import { TouchableIconFont, type TouchableIconFontProps } from '@/ui/controls/buttons';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { NoCardView } from '@/ui/states/NoCardView';
import { DefaultPageError } from '@/ui/states/PageScaffoldView';
import { WebFrame, type WebFrameHandle } from '@/ui/web/WebFrame';
import { getMapAddress, type MapPoint, readMapMessage } from './mapPage';
import { usePhoneFix } from './usePhoneFix';

export interface HouseMapProps {
  /** Position of the house. Without it the map chooses its own section. */
  position: Position | null;
  isInChina: boolean;
  /** Called when people move the house on the map. */
  onMove?(point: MapPoint): void;
  /** Called with the phone's position when people ask for it. */
  onLocate?(fix: PhonePosition): void;
  /** Turns the map into a preview that can be tapped. */
  onPress?(): void;
  style?: StyleProp<ViewStyle>;
}

export function HouseMap({ position, isInChina, onMove, onLocate, onPress, style }: HouseMapProps) {
  const { appColor } = useUserInterfaceStyle();
  const page = useRef<WebFrameHandle>(null);
  const [uri, setUri] = useState<string>();
  useEffect(() => void getMapAddress(isInChina).then(setUri), [isInChina]);
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const load = useCallback(() => setState('loading'), []);
  const [failedAt, setFailedAt] = useState<number | null>(null);
  useRetry(failedAt, load);
  const [isRoadmap, setRoadmap] = useState(true);

  const shown = useRef<Position | null>(null);
  const fix = useRef<Position | null>(null);
  const showPosition = () => {
    shown.current = position;
    if (!position) return page.current?.call('postChoosedLatLngToWeb');
    const reference = fix.current ?? position;
    page.current?.call(
      'postChoosedLatLngToWeb',
      position.latitude,
      position.longitude,
      reference.latitude,
      reference.longitude,
    );
  };
  useEffect(() => {
    // The page already knows the points that it has reported itself.
    if (state === 'ready' && !isSamePlace(position, shown.current)) showPosition();
  });

  const showType = (isRoad: boolean) => {
    setRoadmap(isRoad);
    page.current?.call('setMapType', isRoad ? 'roadmap' : 'hybrid');
  };
  const begin = () => {
    showPosition();
    showType(true);
    setState('ready');
    setFailedAt(null);
  };

  const { isLocating, locate, drop } = usePhoneFix((found) => {
    const { latitude, longitude } = found;
    fix.current = found;
    shown.current = found;
    page.current?.call('postChoosedLatLngToWeb', latitude, longitude, latitude, longitude);
    page.current?.call('panToPoint', latitude, longitude, false);
    onLocate?.(found);
  });
  const hear = (text: string) => {
    const point = readMapMessage(text);
    if (!point) return;
    drop();
    shown.current = point;
    onMove?.(point);
  };

  const isFailed = state === 'failed';
  const tools: TouchableIconFontProps[] = [
    { name: 'map-moren', label: i18nt('own_map_locate'), onPress: locate, disabled: isLocating },
    {
      name: isRoadmap ? 'map' : 'map-weixing',
      label: i18nt('own_map_satellite'),
      isOn: !isRoadmap,
      disabled: isFailed,
      onPress: () => showType(!isRoadmap),
    },
    {
      name: 'a-map-fangda1',
      label: i18nt('own_map_zoom_in'),
      onPress: () => page.current?.call('zoomIn'),
      disabled: isFailed,
    },
    {
      name: 'map-suoxiao',
      label: i18nt('own_map_zoom_out'),
      onPress: () => page.current?.call('zoomOut'),
      disabled: isFailed,
    },
  ];
  return (
    <View style={[styles.map, { backgroundColor: appColor.card_bg_2 }, style]}>
      {isFailed ? (
        <DefaultPageError onRefresh={load} />
      ) : (
        uri && (
          <WebFrame
            ref={page}
            source={{ uri }}
            isOwnHostOnly
            onReady={begin}
            onMessage={hear}
            onFailed={() => {
              setState('failed');
              setFailedAt(Date.now());
            }}
          />
        )
      )}
      {state === 'loading' && <NoCardView isLoading style={[StyleSheet.absoluteFill, styles.loading]} />}
      {onPress ? (
        // A failed map needs the taps for its "Reload".
        !isFailed && (
          <SubTouchableOpacity
            aria-label={i18nt('nmi_7')}
            onPress={onPress}
            activeOpacity={1}
            style={StyleSheet.absoluteFill}
          />
        )
      ) : (
        <View style={styles.tools}>
          {tools.map((tool) => (
            <TouchableIconFont
              key={tool.label}
              {...tool}
              interval={0}
              style={[styles.tool, { backgroundColor: appColor.card_bg_1 }]}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1, minHeight: 120, borderRadius: radius.card, overflow: 'hidden' },
  loading: { pointerEvents: 'none' },
  // Messages appear at the lower edge.
  tools: { position: 'absolute', right: space.m, top: space.m, gap: space.s },
  tool: { borderRadius: radius.round },
});
