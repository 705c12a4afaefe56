/*
 * Runs the calculations of a weight control without any screen. One table holds measured lines
 * against a declared bill and checks the verdict with its three texts. Another sends typed text
 * through `typedMeasure`, `errorOf` and `canBeAdded` in the order the form uses them. The last
 * test builds lines from typed measures.
 */
import { canBeAdded, compare, emptyMeasures, errorOf, lineOf, typedMeasure } from './measuring';

const box = (noPacks: number, packageWeight: number, dimension_Weight: number) => ({
  noPacks,
  packageWeight,
  dimension_Weight,
});

/**
 * The converted weight is held against the greatest of the three weights, here 12. A measured 12.3
 * is thus 0.30 more, and 1 - 12 / 12.3 gives 2.44 %.
 */
const bill = { packageWeight: 10, dimWeight: 8, volumWeight: 12, noPacks: 2 };
/**
 * The same kind of bill with texts for figures. The empty text and the null drop out, which leaves
 * 10 as the greatest weight.
 */
const ten = { packageWeight: '10', dimWeight: '', volumWeight: null as never, noPacks: '2' };

// A deviation needs a difference of 3 % or more, or another count, and besides that more packages
// or a bill that is heavier on balance. In 'too large, but lighter' the converted weight is 7.69 %
// off, but the weight is 1 kg below the declared one and the count agrees, so the verdict is
// false.
test.each([
  ['close to what is declared', [box(2, 10.2, 12.3)], bill, false, '0.20 (1.96 %)', '0.30 (2.44 %)', '0.00'],
  ['too heavy', [box(2, 11, 12.3)], bill, true, '1.00 (9.09 %)', '0.30 (2.44 %)', '0.00'],
  ['too large, but lighter', [box(2, 9, 13)], bill, false, '-1.00 (10.00 %)', '1.00 (7.69 %)', '0.00'],
  ['more packages', [box(3, 10.2, 12.3)], bill, true, '0.20 (1.96 %)', '0.30 (2.44 %)', '1.00'],
  [
    'more packages, of several kinds',
    [box(1, 4, 6), box(2, 5, 6)],
    bill,
    true,
    '-1.00 (10.00 %)',
    '0.00 (0.00 %)',
    '1.00',
  ],
  ['fewer packages that weigh more', [box(1, 11, 0)], bill, true, '1.00 (9.09 %)', '0 (100.00 %)', '-1.00'],
  ['nothing measured yet', [], bill, false, '0 (0 %)', '0 (100.00 %)', '-2.00'],
  ['packages only counted', [box(2, 0, 0)], bill, false, '0 (0 %)', '0 (100.00 %)', '0'],
  ['only weighed', [box(2, 10, 0)], bill, false, '0.00 (0 %)', '0 (100.00 %)', '0.00'],
  // Computers make 2.9999999999999916 of it.
  ['3 % exactly', [box(2, 3, 0)], { ...bill, packageWeight: 2.91 }, true, '0.09 (3.00 %)', '0 (100.00 %)', '0.00'],
  ['just below 3 %', [box(2, 10.3, 0)], ten, false, '0.30 (2.91 %)', '0 (100.00 %)', '0.00'],
  [
    'a thousand times the weight',
    [box(2, 10_000, 0)],
    { ...ten, packageWeight: '0,1' },
    true,
    '9999.90 (100.00 %)',
    '0 (100.00 %)',
    '0.00',
  ],
  ['figures as texts, some missing', [box(2, 12, 12)], ten, true, '2.00 (16.67 %)', '2.00 (16.67 %)', '0.00'],
  ['a bill that declares nothing', [box(1, 2, 3)], {}, true, '2.00 (0 %)', '3.00 (0.00 %)', '1.00'],
])('%s', (_, lines, declared, isDeviating, weight, converted, packages) => {
  expect(compare(lines, declared)).toEqual({ isDeviating, weight, converted, packages });
});

const zero = 'Số lượng phải lớn hơn 0';

// The error and the last column are independent. A weight of '0' shows an error and the line is
// still taken, because only the count has to be above 0.
test.each<[keyof typeof emptyMeasures, string, string, string | undefined, boolean]>([
  ['packageWeight', '1,5', '1.5', undefined, true],
  ['packageWeight', '-2', '.2', undefined, true],
  ['packageWeight', '1.5.2', '1.5.2', 'Số không hợp lệ', false],
  ['packageWeight', '1.5 kg', '1.5.kg', 'Số không hợp lệ', false],
  ['packageWeight', '0', '0', zero, true],
  ['high', '', '', 'Không được để trống', true],
  ['noPacks', '1.0-0', '100', undefined, true],
  ['noPacks', '0', '0', zero, false],
  ['noPacks', '00', '00', zero, false],
  ['noPacks', '', '', 'Không được để trống', false],
])('%s typed as "%s"', (name, typed, text, error, isTaken) => {
  expect(typedMeasure(name, typed)).toBe(text);
  expect(errorOf(text, true)).toBe(error);
  expect(canBeAdded({ ...emptyMeasures, noPacks: '2', [name]: text })).toBe(isTaken);
});

test('a new line never takes the id of another, and counts its packages together', () => {
  const measures = { noPacks: '3', packageWeight: '.5', packageLong: '30', wide: '', high: '1.' };
  // 1.111 for one package times 3 packages is 3.333, kept as 3.33. The empty width becomes 0 and
  // '1.' becomes 1.
  const line = lineOf(measures, '1.111', []);
  expect(line).toEqual({
    id: 1,
    packageLong: 30,
    wide: 0,
    high: 1,
    packageWeight: 0.5,
    dimension_Weight: 3.33,
    noPacks: 3,
    imagedata: [],
  });
  // The new id is the highest one plus 1, so a single line with id 3 leads to 4, not to 2.
  expect(lineOf(measures, 0, [{ ...line, id: 3 }])).toMatchObject({ id: 4, dimension_Weight: 0 });
});
