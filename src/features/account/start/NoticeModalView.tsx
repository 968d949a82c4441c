import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, useWindowDimensions, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { type ButtonProps, SubmitButton, TouchableIconFont } from '@/ui/controls/buttons';
import { CoverModalView, ModalViewPostion } from '@/ui/overlays/CoverModalView';
import { DialogView } from '@/ui/overlays/DialogView';
import { SubText } from '@/ui/text/SubText';

export interface NoticeModalViewProps {
  visible: boolean;
  /** Three times as wide as high. */
  image: ImageSourcePropType;
  title?: string;
  /** The most important button comes last. Buttons without a title are left out. */
  buttons: Pick<ButtonProps, 'title' | 'preset' | 'onPress'>[];
  /** Without it the notice cannot be closed. */
  onClose?(): void;
  children: ReactNode;
}

/** A notice from the service: picture, title, text and buttons. */
export function NoticeModalView({ visible, image, title, buttons, onClose, children }: NoticeModalViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const { width, height } = useWindowDimensions();
  const cardWidth = Math.min(width - 2 * space.xl, 400);
  return (
    <CoverModalView visible={visible} position={ModalViewPostion.Center}>
      <DialogView label={title} style={[styles.place, { maxHeight: height * 0.85 }]}>
        <View style={[styles.card, { width: cardWidth, backgroundColor: appColor.card_bg_pop }]}>
          <Image source={image} style={{ width: cardWidth, height: cardWidth * 0.32 }} resizeMode="cover" />
          <View style={styles.content}>
            <SubText preset="headline" role="heading">
              {title}
            </SubText>
            {children}
            <View style={styles.buttons}>
              {buttons.map((button) => (
                <SubmitButton key={button.title} {...button} style={styles.button} />
              ))}
            </View>
          </View>
        </View>
        {onClose && (
          <TouchableIconFont
            name="close1"
            label={i18nt('close')}
            color={appColor.basic_white}
            onPress={onClose}
          />
        )}
      </DialogView>
    </CoverModalView>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: space.m },
  card: { borderRadius: radius.card, overflow: 'hidden', flexShrink: 1 },
  content: { padding: space.l, gap: space.m, flexShrink: 1 },
  buttons: { flexDirection: 'row', gap: space.s, marginTop: space.xs },
  button: { flex: 1 },
});
