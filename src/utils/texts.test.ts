/*
 * Runs the text helpers through one table, each row naming the function, its input and the
 * expected result.
 */
import {
  change_alias,
  removeDiacritics,
  replaceSpecialCharacters,
  replaceSpecialCharactersSplash,
  searchable,
  sortName,
} from './texts';

// In the first `sortName` row the outer blanks are trimmed and the double one splits once, leaving
// T and Á.
test.each([
  [removeDiacritics, 'Đường Lê Lợi', 'Đuong Le Loi'],
  [searchable, ' Đường LÊ Lợi', 'duong le loi'],
  [change_alias, 'Đồ dễ vỡ: "tủ, kệ" (2-3)', 'Do de vo tu ke 23'],
  [change_alias, null, ''],
  [replaceSpecialCharacters, 'Ưng Thị <Ẩn> 2.0 - ỹ;', 'Ưng Thị Ẩn 2.0 - ỹ'],
  [replaceSpecialCharactersSplash, 'Số 5/2, ngõ 3×4÷_Ỹ.', 'Số 5/2, ngõ 34_Ỹ'],
  [sortName, '  Trần Thị  ánh ', 'TÁ'],
  [sortName, 'lan', 'L'],
  [sortName, '', ''],
  [sortName, undefined, ''],
])('%p of %p is %p', (change, text, result) => {
  // The cast lets functions with different parameter types share this call.
  expect((change as (text: unknown) => string)(text)).toBe(result);
});
