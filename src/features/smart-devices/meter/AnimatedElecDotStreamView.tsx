import { useIsFocused } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { scaleSize } from '@/core/metrics';
import { FlowLine } from '@/ui/flow/FlowLine';

const HEIGHT = scaleSize(8);

interface AnimatedElecDotStreamViewProps {
  dotColor: string;
  /** Moves to the left. */
  reverse?: boolean;
  /** Whether it moves. */
  enable?: boolean;
  /** The direction is not known. */
  isUnknown?: boolean;
}

/** Moving arrows along a wire. */
export function AnimatedElecDotStreamView({
  dotColor,
  reverse = false,
  enable = true,
  isUnknown = false,
}: AnimatedElecDotStreamViewProps) {
  const isShown = useIsFocused();
  const [width, setWidth] = useState(0);
  const path = useMemo(
    () => [
      { x: HEIGHT / 2, y: HEIGHT / 2 },
      { x: width - HEIGHT / 2, y: HEIGHT / 2 },
    ],
    [width],
  );
  const still = isUnknown ? 'unknown' : 'still';
  const moving = reverse ? 'back' : 'onward';
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={{ height: HEIGHT, alignSelf: 'stretch' }}
    >
      {width > HEIGHT && (
        <FlowLine
          path={path}
          flow={enable ? moving : still}
          color={dotColor}
          power={500}
          isMoving={isShown}
        />
      )}
    </View>
  );
}
