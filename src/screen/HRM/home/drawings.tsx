/*
 * Makes two-tone icons out of single-colour line icons. `drawing` takes a shape, two colours and
 * perhaps a sign, and returns a component; `drawings` collects the finished ones for tiles,
 * counters and cards. A user of them can set the size alone, since the colours are fixed here.
 */
import AlarmClockCheck from 'lucide-react-native/icons/alarm-clock-check';
import Briefcase from 'lucide-react-native/icons/briefcase';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Check from 'lucide-react-native/icons/check';
import Clock from 'lucide-react-native/icons/clock';
import FileText from 'lucide-react-native/icons/file-text';
import Plane from 'lucide-react-native/icons/plane';
import Timer from 'lucide-react-native/icons/timer';
import Wallet from 'lucide-react-native/icons/wallet';
import X from 'lucide-react-native/icons/x';
import { StyleSheet, View } from 'react-native';

/** A pale shape under a darker outline, some with a small sign at the lower right. */
const drawing = (Shape: typeof Plane, pale: string, outline: string, Sign?: typeof Plane) =>
  function Drawing({ size = 32 }: { size?: number }) {
    // The shape is laid down twice, filled and then as an outline exactly on top. The sign is 40%
    // of the size, 12.8 at 32. Strokes scale with an icon drawn on a grid of 24, so the sign needs
    // a width of 4 to come out at about 2.1, close to the outline's 2. `aria-hidden` keeps the
    // drawing from screen readers.
    return (
      <View aria-hidden style={{ width: size, height: size }}>
        <Shape size={size} color={pale} fill={pale} />
        <View style={StyleSheet.absoluteFill}>
          <Shape size={size} color={outline} strokeWidth={1.5} />
        </View>
        {Sign && (
          <View style={styles.sign}>
            <Sign size={size * 0.4} color={outline} strokeWidth={4} />
          </View>
        )}
      </View>
    );
  };

/**
 * The components are made once, when the module loads. Calling `drawing` during a render would
 * give a new component type each time, and React would mount it anew.
 */
export const drawings = {
  shift: drawing(AlarmClockCheck, '#A9EEC1', '#1C655E'),
  leave: drawing(Plane, '#FDF4D7', '#8C6C1F'),
  leaveGranted: drawing(Plane, '#FFD1D1', '#E94B35', Check),
  leaveUnpaid: drawing(Plane, '#FFD1D1', '#DC3030', X),
  overtime: drawing(CalendarClock, '#BFE8FF', '#2F80ED'),
  overtimeGranted: drawing(CalendarCheck, '#F7E1FF', '#4D036B'),
  overtimeDone: drawing(Clock, '#FFE4DC', '#FF633A', Check),
  workDays: drawing(Briefcase, '#BFE8FF', '#00428D', Check),
  month: drawing(CalendarDays, '#A9EEC1', '#197742'),
  worked: drawing(Clock, '#A9EEC1', '#197742'),
  late: drawing(Timer, '#FFD1D1', '#DC3030'),
  wallet: drawing(Wallet, '#FFF7DE', '#F2C94C'),
  document: drawing(FileText, '#E5DCFF', '#2A00A1'),
};

/**
 * The sign hangs 6 points over the right edge and 3 over the bottom. It takes no room in the
 * layout, and the offsets do not grow with `size`.
 */
const styles = StyleSheet.create({
  sign: { position: 'absolute', right: -6, bottom: -3 },
});
