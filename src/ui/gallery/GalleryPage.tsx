import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { TouchableIconFont } from '../controls/buttons';
import { type ListPickerHandle, ListPickerModalView } from '../overlays/ListPickerModalView';
import { NavigationBack } from '../page/NavigationBack';
import { ScreenStatusBar } from '../page/ScreenStatusBar';
import { SubImage } from '../pictures/SubImage';
import { SubText } from '../text/SubText';
import { ZoomView } from './ZoomView';

type Id = string | number;
export interface GalleryImage {
  url: string;
  name?: string;
  description?: string;
  id?: Id;
}
export interface GalleryEditRequest {
  path: string;
  name?: string;
  mime: null;
  desc?: string;
  houseId?: Id;
  imageId?: Id;
}
declare module '@/core/navigation/params' {
  interface RouteParams {
    GalleryPage: GalleryParams;
  }
}

export interface GalleryParams {
  imageList?: GalleryImage[];
  /** Index of the first picture to show. */
  selectIndex?: number;
  /** Adds the buttons for which handlers are given. */
  isCanEdit?: boolean;
  onEditCallback?(request: GalleryEditRequest): void;
  onDeleteCallback?(id: Id): void;
  houseId?: Id;
  enableImageZoom?: boolean;
  alwaysShowDescription?: boolean;
}

interface MenuItem {
  text: TextKey;
  run(image: GalleryImage): void;
}

function getMenu({ isCanEdit, onEditCallback, onDeleteCallback, houseId }: GalleryParams): MenuItem[] {
  const menu: MenuItem[] = [];
  if (isCanEdit && onEditCallback) {
    menu.push({
      text: 'edit',
      run: ({ url, name, description, id }) =>
        onEditCallback({ path: url, name, mime: null, desc: description, houseId, imageId: id }),
    });
  }
  if (isCanEdit && onDeleteCallback) {
    menu.push({ text: 'delete', run: ({ id }) => id && onDeleteCallback(id) });
  }
  return menu;
}

/** Shows pictures one at a time in full screen. A tap closes it. */
export function GalleryPage() {
  const { appColor } = useUserInterfaceStyle();
  const navigation = useNavigation();
  const params = useParams('GalleryPage');
  const { imageList = [], selectIndex = 0, enableImageZoom = true, alwaysShowDescription } = params;
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const [index, setIndex] = useState(selectIndex);
  const [isZoomed, setZoomed] = useState(false);
  const picker = useRef<ListPickerHandle>(null);
  const menu = getMenu(params);
  const image = imageList[index];
  const showMenu = () => menu.length > 0 && picker.current?.showPicker();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the menu follows from the parameters
  useLayoutEffect(() => {
    navigation.setOptions({
      title: image?.name ?? '',
      headerStyle: { backgroundColor: appColor.galleryBgColor },
      headerTitleStyle: { color: appColor.basic_white },
      headerLeft: () => <NavigationBack backButtonColor={appColor.basic_white} />,
      headerRight: () => (
        <View style={styles.right}>
          <SubText preset="figureSmall" tone="inverse">{`${index + 1}/${imageList.length}`}</SubText>
          {menu.length > 0 && (
            <TouchableIconFont
              name="meanu-dot"
              label={i18nt('home_tab_menu_title')}
              color={appColor.basic_white}
              onPress={showMenu}
            />
          )}
        </View>
      ),
    });
  }, [navigation, appColor, image, index, params]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setIndex(Math.min(Math.max(Math.round(nativeEvent.contentOffset.x / width), 0), imageList.length - 1));
  const list = useRef<ScrollView>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a turned phone keeps its picture
  useLayoutEffect(() => {
    list.current?.scrollTo({ x: index * width, animated: false });
    // The new list's pictures are not zoomed in.
    setZoomed(false);
  }, [width]);
  return (
    <View style={[styles.page, { backgroundColor: appColor.galleryBgColor }]}>
      <ScreenStatusBar style="light" />
      <View onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)} style={styles.pictures}>
        {/* Android scrolls a list before it lays out what grows in it. Only a new one begins at the right picture. */}
        {width > 0 && (
          <ScrollView
            key={width}
            ref={list}
            horizontal
            pagingEnabled
            scrollEnabled={!isZoomed}
            showsHorizontalScrollIndicator={false}
            scrollEventThrottle={32}
            onScroll={onScroll}
          >
            {imageList.map(({ url, name, id }) => (
              <ZoomView
                key={id ?? url}
                isEnabled={enableImageZoom}
                onZoomedChange={setZoomed}
                onTap={navigation.goBack}
                onLongPress={showMenu}
                style={{ width, height }}
              >
                <SubImage source={{ uri: url }} alt={name} resizeMode="contain" style={styles.picture} />
              </ZoomView>
            ))}
          </ScrollView>
        )}
      </View>
      {Boolean(alwaysShowDescription || image?.description) && (
        <ScrollView style={styles.band} contentContainerStyle={styles.text}>
          <SubText preset="note" tone="inverse">
            {image?.description}
          </SubText>
        </ScrollView>
      )}
      <ListPickerModalView
        ref={picker}
        data={menu}
        getItemContent={({ text }) => i18nt(text)}
        onItemPress={({ run }) => image && run(image)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  pictures: { flex: 1 },
  picture: { width: '100%', height: '100%' },
  band: { flexGrow: 0, maxHeight: '25%' },
  text: { padding: space.l },
  right: { flexDirection: 'row', alignItems: 'center', paddingRight: space.l },
});
