import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { noteNetwork } from '@/net/reachability';
import { SubImage } from './SubImage';

test('a picture that had no network comes once there is one', () => {
  const source = { uri: 'https://pictures.example/1.png' };
  render(<SubImage alt="person" source={source} defaultUrl={{ uri: 'default' }} />);
  const getShown = () => screen.getByLabelText('person').props.source;
  fireEvent(screen.getByLabelText('person'), 'error');
  expect(getShown()).toEqual({ uri: 'default' });
  act(() => {
    noteNetwork(false, 'https://cloud.example');
    noteNetwork(true, 'https://cloud.example');
  });
  expect(getShown()).toEqual(source);
});
