/*
 * Drives `WebPage` through the props it hands to a mocked web view: the tests ask whether an
 * address may load, report load ends and errors, and then look at the answer, at the calls to
 * `Linking` and at `source`. No page is really loaded, so the order of the calls in a test stands
 * for the order of events in a web view.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking, Platform, Text } from 'react-native';

import { WebPage } from './index';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

const Failure = ({ onRetry }: { onRetry: () => void }) => <Text onPress={onRetry}>Thử lại</Text>;

const arrive = (url: string) => act(() => screen.root.props.onLoadEnd({ nativeEvent: { url } }));

// The first two rows concern hosts that the test has arrived at before it asks. In the fifth row
// the text before `@` is only user information, so the host is what follows it. The fourth row
// shows that a foreign host may load inside a frame.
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
  render(<WebPage uri="https://example.com" Failure={Failure} />);
  // Nothing has arrived yet, so a forward to another host still belongs to the opening of the
  // page.
  expect(screen.root.props.onShouldStartLoadWithRequest({ url: 'https://forms.example.org' })).toBe(true);
  arrive('https://forms.example.org/');
  arrive('https://example.com/next');
  expect(screen.root.props.onShouldStartLoadWithRequest({ url, ...frame })).toBe(isLoaded);
  expect(open.mock.calls.length > 0).toBe(isOpened);
});

test.each([
  ['without a line', 'onError', {}, true],
  ['from a server that is down', 'onHttpError', { statusCode: 502 }, true],
  ['that the server refuses', 'onHttpError', { statusCode: 404 }, false],
])('a page %s', (_, event, nativeEvent, hasFailed) => {
  render(<WebPage uri="https://example.com" Failure={Failure} />);
  act(() => screen.root.props[event]({ nativeEvent }));
  expect(!!screen.queryByText('Thử lại')).toBe(hasFailed);
  if (hasFailed) fireEvent.press(screen.getByText('Thử lại'));
  expect(screen.root.props.source).toEqual({ uri: 'https://example.com' });
});

test('a page that has not come does not stand for another one', () => {
  render(<WebPage uri="https://example.com" Failure={Failure} />);
  act(() => screen.root.props.onError({}));
  screen.rerender(<WebPage uri="https://example.org" Failure={Failure} />);
  expect(screen.root.props.source).toEqual({ uri: 'https://example.org' });
});

test('an iPhone keeps a form that could not be sent', () => {
  // Stays in force until `restoreAllMocks` at the end of the test puts the real value back.
  jest.replaceProperty(Platform, 'OS', 'ios');
  render(<WebPage uri="https://example.com" Failure={Failure} />);
  arrive('https://example.com');
  const preventDefault = jest.fn();
  act(() => screen.root.props.onError({ preventDefault }));
  expect(preventDefault).toHaveBeenCalled();
  expect(screen.queryByText('Thử lại')).toBeNull();
  jest.restoreAllMocks();
});
