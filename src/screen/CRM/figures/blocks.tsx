/*
 * Draws the pieces that the CRM's figure pages are put together from: title rows, commission
 * lines, a funnel, a list of meetings and a stack of count tiles. They load nothing themselves:
 * amounts and handlers come in through props. The one state kept here is whether the user's own
 * commission is masked. The pieces share the style sheet at the end, whose `row` lays things out
 * side by side and is refined by the style that follows it.
 */
import { useState, type ComponentProps, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { LeadMeetingRecord } from '@/api/crm/leadActivities';
import { IconPress } from '@/components/buttons/IconPress';
import { PressBase } from '@/components/buttons/PressBase';
import { IconArrowRight } from '@/components/icons/IconArrowRight';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { RowContent } from '@/components/rows/RowContent';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { Block, Heading } from '../shared/Block';

/**
 * Derived from the icon component's props, so the type follows whatever names that component
 * accepts.
 */
export type IconName = ComponentProps<typeof MaterialCommunityIcons>['name'];

/**
 * The row spreads its content to both ends, so the children stand at the right. Without children
 * the heading stands alone.
 */
export const TitleRow = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.row}>
    <Heading>{title}</Heading>
    {children}
  </View>
);

/**
 * The three amounts arrive as finished texts and are shown unchanged. The third can be hidden: a
 * fixed run of asterisks takes its place, so the length of the mask tells nothing of the amount.
 */
export function Commissions({ staff, customer, own }: Record<'staff' | 'customer' | 'own', string>) {
  // Starts unmasked and lives as long as this component stays mounted, so a page that is mounted
  // anew shows the amount again.
  const [isMasked, setMasked] = useState(false);
  return (
    <>
      <RowContent leftValue="Hoa hồng nhân viên (VNĐ):" rightComponent={<Text>{staff}</Text>} />
      <RowContent leftValue="Hoa hồng KH (VNĐ):" rightComponent={<Text>{customer}</Text>} />
      <RowContent
        leftValue="Hoa hồng của tôi (VNĐ):"
        containerStyle={styles.own}
        rightComponent={
          <View style={styles.row}>
            <IconPress label={isMasked ? 'Hiện hoa hồng' : 'Ẩn hoa hồng'} onPress={() => setMasked(!isMasked)}>
              <MaterialCommunityIcons name={isMasked ? 'eye-off-outline' : 'eye-outline'} size={20} />
            </IconPress>
            <Text>{`  ${isMasked ? '**********' : own}`}</Text>
          </View>
        }
      />
    </>
  );
}

/**
 * Matched to the funnel's steps by index, each bar 14 points of a percent narrower than the one
 * above: 100, 86, 72, 58. A fifth step would find no entry here and get neither a width nor a
 * background, so the two lists must grow together.
 */
const bars = [
  { width: '100%', backgroundColor: '#0050B3' },
  { width: '86%', backgroundColor: '#08787C' },
  { width: '72%', backgroundColor: '#AD5400' },
  { width: '58%', backgroundColor: '#3F7A00' },
] as const;

export const Funnel = ({
  rate,
  steps,
}: {
  /**
   * Already a text with its percent sign; nothing is calculated from it here.
   */
  rate: string;
  /**
   * Order matters, since the position picks the bar's width and colour. The label doubles as the
   * React key, so it must be unique within one funnel.
   */
  steps: [label: string, count: string, open: () => void][];
}) => (
  <Block>
    <TitleRow title="Tỷ lệ chốt hợp đồng">
      <Text style={styles.rate}>{rate}</Text>
    </TitleRow>
    {steps.map(([label, count, open], index) => (
      <PressBase key={label} style={[styles.row, styles.bar, bars[index]]} onPress={open}>
        <Text style={styles.step}>{label}</Text>
        <Text style={styles.count}>{count}</Text>
      </PressBase>
    ))}
  </Block>
);

/**
 * While `meetings` is undefined nothing is drawn. With the default limit of Infinity, `slice`
 * keeps the whole list and no length exceeds it, so the closing row stays away. With 5 meetings
 * and a limit of 3, three are drawn and the closing row speaks of 2 more. The star needs
 * `is_important` to be the number 1 exactly.
 */
export const Meetings = ({ meetings, limit = Infinity }: { meetings?: LeadMeetingRecord[]; limit?: number }) => (
  <>
    {meetings?.slice(0, limit).map((meeting, index) => (
      <View key={index} style={[styles.row, styles.meeting]}>
        <View style={styles.grows}>
          <Text style={styles.name}>{meeting.name}</Text>
          <Text>
            <Text style={styles.grey}>Địa điểm: </Text>
            {meeting.location}
          </Text>
        </View>
        <View style={styles.end}>
          <Text>{dayText(meeting.date_start)}</Text>
          {meeting.is_important === 1 && (
            <View role="img" aria-label="Quan trọng">
              <MaterialCommunityIcons name="star" size={20} color={ColorPalette.underway} />
            </View>
          )}
        </View>
      </View>
    ))}
    {meetings && meetings.length > limit && (
      <View style={[styles.row, styles.meeting]}>
        <Text style={[styles.grows, styles.more]}>Bạn có {meetings.length - limit} cuộc hẹn nữa</Text>
        <Text style={styles.more}>{'Xem thêm  '}</Text>
        <IconArrowRight />
      </View>
    )}
  </>
);

/**
 * `count` may be a text because a figure that has not come yet is shown as "-". `label` serves as
 * the React key, so two tiles must not share one.
 */
type Tile = { label: string; count: string | number; color: string; icon: IconName; onPress: () => void };

/**
 * `tabIndex` makes the scroll area itself focusable, so that it can be reached from a keyboard as
 * well as through its tiles. The tile's own colour comes last in the style list and therefore wins
 * over the shared styles.
 */
export const CountTiles = ({ tiles }: { tiles: Tile[] }) => (
  <ScrollView tabIndex={0} contentContainerStyle={styles.tiles}>
    {tiles.map(({ label, count, color, icon, onPress }) => (
      <PressBase key={label} style={[styles.row, styles.tile, { backgroundColor: color }]} onPress={onPress}>
        <View style={styles.grows}>
          <Text style={styles.tileCount}>{count}</Text>
          <Text style={styles.tileLabel}>{label}</Text>
        </View>
        <MaterialCommunityIcons name={icon} size={48} color="#FAFAFA" />
      </PressBase>
    ))}
  </ScrollView>
);

/**
 * In a style list the later entry wins, which is why `row` comes first wherever it is combined.
 * The negative margin of `own` draws the neighbouring lines closer to the row that holds the icon
 * button.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  own: { alignItems: 'center', marginVertical: -10 },
  grows: { flex: 1 },
  end: { alignItems: 'flex-end' },
  rate: textStyle(28, 'medium', 500, ColorPalette.black),
  bar: { alignSelf: 'center', minHeight: 52, paddingHorizontal: 16, borderRadius: 10 },
  step: { flex: 1, ...textStyle(14, 'regular', 400, ColorPalette.white) },
  count: textStyle(20, 'medium', 500, ColorPalette.white),
  meeting: { gap: 8, paddingVertical: 10, borderTopWidth: 1, borderColor: ColorPalette.divider },
  name: textStyle(16, 'regular', 400, ColorPalette.black),
  grey: { color: '#616161' },
  more: textStyle(14, 'semibold', 600, ColorPalette.salesBlue),
  tiles: { gap: 12, padding: 15 },
  tile: { padding: 20, borderRadius: 13 },
  tileCount: textStyle(26, 'semibold', 600, '#FAFAFA'),
  tileLabel: textStyle(16, 'semibold', 600, '#FAFAFA'),
});
