/*
 * Shows the days of one employee's month in a sheet, each on a card with its hours, its state and
 * its note. The entry arrives whole as a prop, and nothing is loaded or kept here: every element
 * of data_children becomes a Day, which takes its state from otherStates and its lines from rows.
 * Closing is left to the owner, since the sheet, the cross and the bottom button all just call
 * onClose.
 */
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';

import type { AttendanceDayEntry, AttendanceMonthEntry } from '@/api/hr/attendance';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { IconPress } from '@/components/buttons/IconPress';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Sheet } from '@/components/sheets/Sheet';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { employeeText } from './ApprovalCard';

/**
 * Serves both as the label of the sheet and as the heading drawn in it, so the two cannot drift
 * apart.
 */
const title = 'Chi tiết chấm công';

/** The working days of one employee's month. */
export const AttendanceDays = ({ entry, onClose }: { entry: AttendanceMonthEntry; onClose: () => void }) => (
  <Sheet
    visible
    place="middle"
    height="70%"
    label={title}
    scrolls={false}
    drags={false}
    style={styles.box}
    onClose={onClose}
  >
    <View style={[styles.row, styles.head]}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <IconPress label="Đóng" onPress={onClose}>
        <MaterialCommunityIcons name="close" size={24} color={ColorPalette.black} />
      </IconPress>
    </View>
    <Text style={styles.bold}>{employeeText(entry)}</Text>
    <Text style={styles.job}>{[entry.position_name, entry.department_name].join(' - ')}</Text>
    <ScrollView tabIndex={0} contentContainerStyle={styles.days}>
      {entry.data_children?.map((day, index) => (
        <Day key={index} day={day} />
      ))}
    </ScrollView>
    <PaleButton title="Đóng" style={styles.close} onPress={onClose} />
  </Sheet>
);

/**
 * The month list uses this button too. The colour stands after the spread, so the pale fill holds
 * whatever the other props bring.
 */
export const PaleButton = ({ style, ...button }: { title: string; style?: ViewStyle; onPress: () => void }) => (
  <ButtonCustom {...button} color={ColorPalette.Primary_Color_2_3} style={style} textStyle={styles.dark} />
);

const rejected = { text: 'Từ chối', color: ColorPalette.bad };
/**
 * Has no entry for a rejection: Day falls back to rejected for whatever is not found here.
 */
const otherStates: Record<string, { text: string; color: string }> = {
  P: { text: 'Chờ duyệt', color: ColorPalette.kavora },
  A: { text: 'Đã duyệt', color: ColorPalette.good },
};

/**
 * An empty or missing colour gives no style at all instead of a style with an empty colour, so
 * nothing is imposed on the row. '#f00' becomes { color: '#f00' }.
 */
const inColour = (color?: string) => (color ? { color } : undefined);

/**
 * Check-in and check-out take their colours from the day itself, so their style is a function;
 * that of the total is the same for all days.
 */
const rows: InfoRow<AttendanceDayEntry>[] = [
  { label: 'Giờ làm việc:', value: (day) => day.working_hour },
  { label: 'Check in:', value: (day) => day.check_in, style: (day) => inColour(day.color_checkin) },
  { label: 'Check out:', value: (day) => day.check_out, style: (day) => inColour(day.color_checkout) },
  { label: 'Tổng giờ làm:', value: (day) => day.total_of_hours, style: { fontWeight: '700' } },
  { label: 'Vị trí chấm công:', value: (day) => day.wifi },
];

/**
 * The left edge repeats the colour of the check-in, or is grey without one. The !! turns an empty
 * message_note into false, because React Native does not accept a bare string inside a View.
 */
function Day({ day }: { day: AttendanceDayEntry }) {
  // 'P' reads as waiting and 'A' as approved. Any other status, a missing one included, reads as
  // rejected.
  const { text, color } = otherStates[day.status_day ?? ''] ?? rejected;
  return (
    <View style={[styles.day, { borderLeftColor: day.color_checkin || ColorPalette.gray }]}>
      <View style={styles.row}>
        <Text style={styles.bold}>Ngày: {day.day_working}</Text>
        <Text style={[styles.bold, { color }]}>{text}</Text>
      </View>
      <InfoRows item={day} rows={rows} />
      {!!day.message_note && <Text style={styles.remark}>{day.message_note}</Text>}
    </View>
  );
}

/**
 * The sheet has a fixed height and its own scrolling is off, so the ScrollView between the
 * employee's name and the bottom button takes the overflow and both stay in sight.
 */
const styles = StyleSheet.create({
  box: { flex: 1, gap: 6, padding: 16, paddingTop: 6 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  head: { borderBottomWidth: 1, borderColor: ColorPalette.divider },
  title: textStyle(18, 'bold', 700, ColorPalette.black),
  bold: textStyle(15, 'bold', 700, ColorPalette.black),
  job: textStyle(14, 'regular', 400, ColorPalette.secondaryText),
  days: { gap: 10 },
  day: { gap: 2, padding: 10, borderLeftWidth: 4, borderRadius: 8, backgroundColor: ColorPalette.modalGreyBackground },
  remark: { ...textStyle(13, 'medium', 500, '#856404'), padding: 8, borderRadius: 6, backgroundColor: '#fff3cd' },
  close: { alignSelf: 'stretch' },
  dark: { color: ColorPalette.black },
});
