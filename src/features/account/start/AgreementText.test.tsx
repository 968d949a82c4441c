import { fireEvent, render, screen } from '@testing-library/react-native';
import { openLink } from '@/ui/web/openLink';
import { AgreementText } from './AgreementText';

jest.mock('@/ui/web/openLink', () => ({ openLink: jest.fn() }));
const opened = () => jest.mocked(openLink).mock.lastCall?.[0].title;

test('each name opens its own document, whatever their order in the sentence', () => {
  render(<AgreementText template="Mind X2X, then X1X." />);
  fireEvent.press(screen.getByText('Terms of Service'));
  expect(opened()).toBe('Terms of Service');
  fireEvent.press(screen.getByText('Privacy Policy'));
  expect(opened()).toBe('Privacy Policy');
});

test('a sentence may name one of them, or none', () => {
  render(<AgreementText template="Read X2X." />);
  expect(screen.getAllByRole('link')).toHaveLength(1);
  render(<AgreementText template="Read on." />);
  expect(screen.queryByRole('link')).toBeNull();
});
