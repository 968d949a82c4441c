import { render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { ScanFrame } from './ScanFrame';

test('iPhones paint no border as a huge picture: they draw it themselves if its view clips', () => {
  render(<ScanFrame side={300} />);
  const styles = screen.UNSAFE_getAllByType(View).map(({ props }) => StyleSheet.flatten(props.style));
  const wide = styles.filter(({ borderWidth = 0 }) => Number(borderWidth) > 100);
  expect(wide.filter(({ overflow }) => overflow !== 'hidden')).toEqual([]);
});
