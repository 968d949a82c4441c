import { useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { PhotoChooseType } from '@/core/phone/pictures';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { getPunctuation, labelled } from '@/core/values/texts';
import { type LayoutDrawingPage, parseLayoutDrawingsActionLabel } from '@/domain/panel-layout/drawings';
import { SubmitButton, TouchableIconFont } from '@/ui/controls/buttons';
import { Icon } from '@/ui/icons/Icon';
import { type ListPickerHandle, ListPickerModalView } from '@/ui/overlays/ListPickerModalView';
import { PageView } from '@/ui/page/PageView';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { TextLink } from '@/ui/text/TextLink';
import { isFilled } from './drawingRules';
import { SlotGrid } from './SlotGrid';
import { namePage, useOpLayoutDrawingsUplaodPage } from './useOpLayoutDrawingsUplaodPage';

const SOURCES = Object.values(PhotoChooseType);
/** Keeps the drawings from growing on wide screens. */
const MAX_WIDTH = 480;

function Slot({ slot }: { slot: LayoutDrawingPage }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={[styles.slot, { borderColor: appColor.input_stroke, backgroundColor: appColor.card_bg_1 }]}>
      {isFilled(slot) ? (
        <SubImage source={{ uri: slot.url }} resizeMode="cover" style={styles.picture} />
      ) : (
        <Icon name="addgray" size={24} color={appColor.text_supplementary} />
      )}
    </View>
  );
}

/** Nine places for photographed drawings, arranged like the panels on the roof. */
export function OpLayoutDrawingsUplaodPage() {
  const { appColor } = useUserInterfaceStyle();
  const { width } = useWindowDimensions();
  const page = useOpLayoutDrawingsUplaodPage();
  const { blank } = getPunctuation();
  const picker = useRef<ListPickerHandle<LayoutDrawingPage>>(null);
  const press = (slot: LayoutDrawingPage) =>
    isFilled(slot) ? page.show(slot) : picker.current?.showPicker({ currentInfo: slot });
  return (
    <PageView
      footer={
        <SubmitButton
          title={parseLayoutDrawingsActionLabel(page.actionType)}
          enable={page.canGoOn}
          onPress={page.next}
        />
      }
    >
      <SubText preset="note">{i18nt('optimizer_layout_drawing_word_4')}</SubText>
      <View style={[styles.grid, { borderColor: appColor.input_stroke }]}>
        <SlotGrid
          slots={page.slots}
          size={Math.floor((Math.min(width, MAX_WIDTH) - 2 * (space.l + space.s + 1)) / 3)}
          getLabel={({ page: number }) => namePage(number)}
          renderSlot={(slot) => <Slot slot={slot} />}
          renderCorner={(slot) =>
            isFilled(slot) && (
              <TouchableIconFont
                name="shibai"
                size={20}
                label={labelled(i18nt('delete'), namePage(slot.page))}
                color={appColor.status_error}
                onPress={() => page.remove(slot)}
                style={styles.remove}
              />
            )
          }
          onPress={press}
          onSort={page.sort}
        />
      </View>
      {page.openTemplate && (
        <SubText preset="note">
          {i18nt('optimizer_layout_drawing_word_5') + blank}
          <TextLink preset="note" onPress={page.openTemplate}>
            {i18nt('optimizer_layout_drawing_word_35')}
          </TextLink>
          {blank + i18nt('optimizer_layout_drawing_word_6')}
        </SubText>
      )}
      <View>
        <SubText preset="note">{`1. ${i18nt('optimizer_layout_drawing_word_7')}`}</SubText>
        <SubText preset="note">{`2. ${i18nt('optimizer_layout_drawing_word_8')}`}</SubText>
      </View>
      <ListPickerModalView
        ref={picker}
        data={SOURCES}
        getItemContent={({ title }) => i18nt(title)}
        onItemPress={(source, slot) => slot && page.choose(source, slot)}
      />
    </PageView>
  );
}

const styles = StyleSheet.create({
  grid: {
    alignSelf: 'center',
    padding: space.s,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: radius.card,
  },
  slot: {
    flex: 1,
    margin: space.xs,
    borderWidth: 1,
    borderRadius: AppConfig.PLANT.PICTURE_RADIUS,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    alignItems: 'flex-end',
    justifyContent: 'flex-start',
    padding: space.s,
  },
});
