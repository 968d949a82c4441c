import { StyleSheet, View } from 'react-native';

/** Arrowhead that points to the right. */
export const Mark = ({ color }: { color: string }) => <View style={[styles.mark, { borderColor: color }]} />;

const styles = StyleSheet.create({
  mark: {
    width: 9,
    height: 9,
    flexShrink: 0,
    borderTopWidth: 2.5,
    borderRightWidth: 2.5,
    borderTopRightRadius: 2,
    transform: [{ rotate: '45deg' }],
  },
});

/** Has no size, so that the mark rotates around its exact position. */
export const markPlace = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 0,
    top: 0,
    width: 0,
    height: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
}).place;
