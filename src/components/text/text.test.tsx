/*
 * Checks which words reach the screen from odd values given to `Text` and from markup given to
 * `HtmlText`, whether it takes the plain path, the renderer or the flattening of deep pages.
 */
import { render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { Text } from '.';
import { HtmlText } from './HtmlText';

// Strings stay even if they spell "null" or "NaN"; real gaps and records go. In the last row,
// nested lists are walked too: NaN and `{}` are dropped, 0 stays.
test.each([
  [
    'App báo "undefined is not an object", cân nặng hiện NaN',
    'App báo "undefined is not an object", cân nặng hiện NaN',
  ],
  ['null', 'null'],
  [null, ''],
  [{ name: 'An' }, ''],
  [['Tổng: ', NaN, [0, {}]], 'Tổng: 0'],
])('a text of %j reads "%s"', (value, text) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  render(<Text testID="text">{value as ReactNode}</Text>);
  expect(screen.getByTestId('text')).toHaveTextContent(text);
});

test.each([
  ['Nộp <font color="red">500.000đ</font> trước 12:00', 'Nộp 500.000đ trước 12:00'],
  ['<p> Đã\n  xem </p>', 'Đã xem'],
  ['a&lt;b &amp; c', 'a<b & c'],
  ['<center>Thông báo</center>', 'Thông báo'],
  ['<o:p>Ca</o:p> <label>sáng</label><script>run()</script><style>p {}</style>', 'Ca sáng'],
])('%s keeps its words', (html, text) => {
  render(<HtmlText html={html} width={300} />);
  expect(screen.root).toHaveTextContent(text);
});

test('a text whose tags are nested too deeply to be drawn keeps its words', () => {
  // The 2000 pairs nest 4000 levels, far beyond the 100 that `shallow` lets through.
  const [begin, end] = ['<div><b>', '</b></div>'].map((tags) => tags.repeat(2000));
  render(<HtmlText html={`${begin}Nộp</b> <i>tiền</i> &amp; ký${end}<p>Gấp`} width={300} />);
  expect(screen.root).toHaveTextContent('Nộp tiền & kýGấp');
});
