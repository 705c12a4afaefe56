/*
 * Checks how the reply with scanned bills and stamps becomes the three tabs and the count of
 * missing stamps. Both functions are pure, so plain objects do.
 */
import { missingStamps, tabsOf } from './scannedItems';

/**
 * The number after PK is the first character of the sequence: "2/3" of A gives APK2.
 */
const stamp = (bill: string, pack_sequence?: string) => ({
  bill_inout_pack: bill,
  pack_number: `${bill}PK${pack_sequence?.[0]}`,
  pack_sequence,
});

// In the first case A starts at 3 and loses one for each of its two stamps, which leaves 1; B ends
// at 0 and is dropped. A total that is no number becomes NaN, which is never above 0.
test.each([
  ['one of three', [stamp('A', '1/3'), stamp('B', '1/1'), stamp('A', '2/3')], 1, [{ bill: 'A', value: 1 }]],
  ['the first stamp counts', [stamp('A', '1/2'), stamp('A', '2/9'), stamp('A', '3/9')], 0, []],
  ['a first stamp without a total', [stamp('A', '1'), stamp('A', '2/9'), stamp('B'), stamp('C', '1/x')], 0, []],
  ['no stamps', undefined, 0, []],
])('missing stamps: %s', (_, InoutPack, total, data) => {
  expect(missingStamps({ InoutPack })).toEqual({ total, data });
});

const Data = [{ bill: 'B1' }, { bill: 'B2' }];
const InoutPack = [stamp('B1', '1/2'), stamp('B1', '2/2')];

// The search is put in capitals and matched as plain text, so "b2" finds B2 while the dot in "B."
// stands for itself.
test.each([
  [{ Data, InoutPack }, '', ['B2 B1PK1 B1PK2', 'B2', 'B1PK1 B1PK2']],
  [{ Data, InoutPack }, 'b2', ['B2', 'B2', '']],
  [{ Data, InoutPack }, 'B.', ['', '', '']],
  [{ Data }, '', ['B1 B2', 'B1 B2', '']],
])('tabs %#', (reply, search, codes) => {
  expect(tabsOf(reply, search).map(({ rows }) => rows?.map((row) => row.bill ?? row.pack_number).join(' '))).toEqual(
    codes,
  );
});
