import { act, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { WebPage } from './index';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

const arrive = (url: string) => act(() => screen.root.props.onLoadEnd({ nativeEvent: { url } }));

test.each([
  ['https://www.example.com/next', true, false],
  ['https://forms.example.org/forwarded', true, false],
  ['https://example.net', false, true],
  ['https://example.net/map', true, false, { isTopFrame: false }],
  ['https://example.com@example.net', false, true],
  ['tel:0901234567', false, true],
  ['file:///data/data/app/databases/sync', false, false],
  ['intent://scan#Intent;end', false, false],
])('a page that leads to %s: loaded %s, handed to the phone %s', (url, isLoaded, isOpened, frame: object = {}) => {
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  render(<WebPage uri="https://example.com" />);
  expect(screen.root.props.onShouldStartLoadWithRequest({ url: 'https://forms.example.org' })).toBe(true);
  arrive('https://forms.example.org/');
  arrive('https://example.com/next');
  expect(screen.root.props.onShouldStartLoadWithRequest({ url, ...frame })).toBe(isLoaded);
  expect(open.mock.calls.length > 0).toBe(isOpened);
});
