import { render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { WebPage } from './index';

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

test.each([
  ['https://example.com/next', true, false],
  ['tel:0901234567', false, true],
  ['file:///data/data/app/databases/sync', false, false],
  ['intent://scan#Intent;end', false, false],
])('a page that leads to %s: loaded %s, handed to the phone %s', (url, isLoaded, isOpened) => {
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  render(<WebPage uri="https://example.com" />);
  expect(screen.root.props.onShouldStartLoadWithRequest({ url })).toBe(isLoaded);
  expect(open.mock.calls.length > 0).toBe(isOpened);
});
