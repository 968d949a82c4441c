import { render } from '@testing-library/react-native';
import type { WebViewProps } from 'react-native-webview';
import { openLink } from '@/ui/web/openLink';
import { NoticeHtml } from './NoticeHtml';

jest.mock('@/ui/web/openLink', () => ({ openLink: jest.fn() }));
let mockView: WebViewProps;
jest.mock('react-native-webview', () => ({
  WebView: (props: WebViewProps) => {
    mockView = props;
    return null;
  },
}));

test.each([
  ['about:blank', true, false],
  ['https://example.com/news', false, true],
  ['http://example.com', false, true],
  ['javascript:alert(1)', false, false],
  ['file:///data/data', false, false],
  ['intent://scan', false, false],
])('an announcement leads to %s: here %s, outside %s', (url, isHere, isOutside) => {
  jest.mocked(openLink).mockClear();
  render(<NoticeHtml html="<p>News</p>" height={100} />);
  expect(mockView.javaScriptEnabled).toBe(false);
  expect(mockView.onShouldStartLoadWithRequest?.({ url } as never)).toBe(isHere);
  expect(jest.mocked(openLink).mock.calls).toEqual(isOutside ? [[{ url }]] : []);
});
