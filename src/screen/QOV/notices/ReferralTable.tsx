/*
 * Lays out the rows of a referral notice as a table with a heading and a running number. Each
 * entry of columns holds a title, a style and a function that reads its value from a raw row. The
 * head and the body walk the same list, which keeps their cells aligned.
 */
import { StyleSheet, View } from 'react-native';

import type { NoticeRecord } from '@/api/courier/notices';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette, FONTS, textStyle } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { numberWithDot } from '@/utils/numbers';

/**
 * The rows come from parsed JSON, so a cell can hold anything. Null, booleans, arrays and objects
 * become blank; React would throw on a plain object used as text.
 */
const cell = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? value : '');

/**
 * Cells are read by position: the code at 0, the name at 1 and the amount at 5. A row
 * ["NV1","Lan","","","",1000000] shows 1, NV1, Lan and the formatted million, while a short row
 * ["NV1"] leaves the name blank. The titles double as React keys, so they must differ from each
 * other.
 */
const columns = [
  { title: 'STT', style: { width: 31 }, value: (_: unknown[], index: number) => index + 1 },
  { title: 'MNV giới thiệu', style: { width: 70 }, value: ([code]: unknown[]) => cell(code) },
  { title: 'Tên NV giới thiệu', style: { flex: 1 }, value: ([, name]: unknown[]) => cell(name) },
  {
    title: 'Doanh thu lũy kế',
    style: { width: 108, textAlign: 'right' },
    // A missing or blank cell counts as 0, so a short row still gets a formatted amount.
    value: (row: unknown[]) => numberWithDot(cell(row[5]) || 0),
  },
] as const;

/**
 * Each referral must be an array, which referralsOf takes care of by filtering. A null among them
 * would fail when the columns destructure it.
 */
type Props = { notice: NoticeRecord; referrals: unknown[][] };

/** The employees whose customers brought the most until a day. */
export function ReferralTable({ notice, referrals }: Props) {
  return (
    <Card>
      <Text style={styles.title}>
        {localize('top10nhanvien')} {dayText(notice.DateTrx)}
      </Text>
      <View style={[styles.row, styles.head]}>
        {columns.map(({ title, style }) => (
          <Text key={title} style={[styles.headText, style]}>
            {title}
          </Text>
        ))}
      </View>
      {referrals.map((referral, index) => (
        <View key={index} style={styles.row}>
          {columns.map(({ title, style, value }) => (
            <Text key={title} style={[styles.text, style]}>
              {value(referral, index)}
            </Text>
          ))}
        </View>
      ))}
    </Card>
  );
}

/**
 * head is applied after row, so its full line of 1 replaces the hairline under the heading.
 */
const styles = StyleSheet.create({
  title: { ...textStyle(14, 'medium', 600, ColorPalette.black), marginBottom: 4 },
  row: {
    flexDirection: 'row',
    gap: 6,
    paddingVertical: 7,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: ColorPalette.borderColor,
  },
  head: { alignItems: 'flex-end', borderBottomWidth: 1 },
  headText: { ...FONTS.fontXs, lineHeight: 17, color: ColorPalette.secondaryText },
  text: { ...FONTS.fontSm, color: ColorPalette.black },
});
