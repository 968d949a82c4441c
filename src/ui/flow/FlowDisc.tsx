import { memo } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { useUserInterfaceStyle } from '@/core/theme';
import { SvgPercentRing } from '../charts/SvgPercentRing';
import { SubImage } from '../pictures/SubImage';
import { SubText, TextWeight } from '../text/SubText';
import type { Point } from './path';

const RING = 5;
const SIGN = 24;

export interface FlowDiscProps {
  picture: ImageSourcePropType;
  color: string;
  /** Percent, shown as a ring around a smaller picture. Null while unknown. */
  level?: number | null;
  /** Picture of the node that includes this one. */
  sign?: ImageSourcePropType;
  signColor?: string;
  center: Point;
  size: number;
}

/** Node of an energy flow: a picture in one colour. */
export const FlowDisc = memo(function FlowDisc({
  picture,
  color,
  level,
  sign,
  signColor = color,
  center,
  size,
}: FlowDiscProps) {
  const { appColor } = useUserInterfaceStyle();
  const hasLevel = level !== undefined;
  const pictureSize = size * (hasLevel ? 0.3 : 0.63);
  const ground = { backgroundColor: appColor.card_bg_1 };
  const place = { left: center.x - size / 2, top: center.y - size / 2, width: size, height: size };
  return (
    <View style={[styles.disc, ground, place, { borderRadius: size / 2 }]}>
      {hasLevel && (
        <SvgPercentRing
          size={size}
          ringWidth={RING}
          partList={[{ percent: (level ?? 0) / 100, color }]}
          restColor={color}
          restOpacity={0.2}
          hasRoundEnds
          style={styles.ring}
        />
      )}
      <SubImage
        source={picture}
        hasDefaultTint
        tintColor={color}
        resizeMode="contain"
        style={{ width: pictureSize, height: pictureSize }}
      />
      {hasLevel && (
        <SubText
          tone="strong"
          weight={TextWeight.BOLD}
          style={{ fontSize: size / 4, lineHeight: size * 0.3 }}
        >
          {level === null ? AppConfig.NO_DATA_SHOW : `${Math.round(level)}%`}
        </SubText>
      )}
      {sign && (
        <View style={[styles.sign, ground]}>
          <SubImage
            source={sign}
            hasDefaultTint
            tintColor={signColor}
            resizeMode="contain"
            style={styles.signPicture}
          />
        </View>
      )}
    </View>
  );
});

const SHADOW = '0 2px 10px #1F252C14';
const styles = StyleSheet.create({
  disc: { position: 'absolute', alignItems: 'center', justifyContent: 'center', boxShadow: SHADOW },
  ring: { position: 'absolute' },
  sign: {
    position: 'absolute',
    right: -SIGN / 4,
    bottom: -SIGN / 12,
    width: SIGN,
    height: SIGN,
    borderRadius: SIGN / 2,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: SHADOW,
  },
  signPicture: { width: 16, height: 16 },
});
