/*
 * Pins down which contents count as a table and what a copied notice keeps. Members that are not
 * arrays are dropped, text that merely begins and ends with brackets gives no rows, and a copy
 * loses its tags but keeps line breaks, entities and a lone '<'.
 */
import { referralsOf, withoutTags } from './notices';

test.each([
  ['a table', ' [["NV1","Lan","","","",1000000]]\n', [['NV1', 'Lan', '', '', '', 1_000_000]]],
  ['a row that is none', '[null, 7, {"a":1}, ["NV1"]]', [['NV1']]],
  ['a year in brackets', '[2026]', []],
  ['an empty table', '[]', []],
  ['what only looks like a table', '[Khẩn] Họp lúc 8:00 [Phòng 2]', []],
  ['formatted text', '<p>Họp lúc 8:00</p>', []],
  ['nothing', null, []],
])('%s', (_, content, rows) => {
  // The '[Khẩn]' case passes the bracket check and then fails to parse, which is logged. The mock
  // keeps that expected message out of the test output.
  jest.spyOn(console, 'log').mockImplementation(() => {});
  expect(referralsOf(content)).toEqual(rows);
});

test.each([
  ['<p>Nộp <b>trước</b>\n12:00 &amp; ký</p>', 'Nộp trước\n12:00 &amp; ký'],
  ['3 < 5', '3 < 5'],
  [undefined, ''],
])('a copy of %j is %j', (content, copied) => expect(withoutTags(content)).toBe(copied));
