/*
 * Draws the invitation as one scrolling column over a red gradient: the title, the time and place,
 * and a QR code that holds the employee code and nothing else. The words come mostly from the
 * party settings, and most sizes are shares of the device width. The first space in the floor
 * becomes a no-break one, so that the words on either side of it stay on one line.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import Animated from 'react-native-reanimated';

import { Feather } from '@/components/icons/Feather';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { PartyEventInfo as party } from '@/constants/settings';
import { deviceWidth } from '@/constants/tokens';
import { FireworksBackground } from './Fireworks';

const gold = '#fcd34d';
const paleGold = '#fde68a';
/**
 * Measured once, when the module loads, so the card does not resize if the width changes later. On
 * a width of 400 the QR code is 0.3 * 400 = 120 and the title 36.
 */
const W = deviceWidth();

/**
 * One turn takes 6 s: hidden for the first 3 s, fading in until about 4 s, full until 5.4 s and
 * gone at 6 s. It starts and ends at opacity 0, so the endless repeat shows no jump.
 */
const twinkling = {
  animationName: {
    from: { opacity: 0 },
    '50%': { opacity: 0 },
    '67%': { opacity: 1 },
    '90%': { opacity: 1 },
    to: { opacity: 0 },
  },
  animationDuration: 6000,
  animationIterationCount: 'infinite',
} as const;

/** What an employee shows at the entrance. */
export const InvitationCard = ({ emp_code }: { emp_code: string | number }) => (
  <LinearGradient colors={['#7f1d1d', '#450a0a']} style={styles.wide}>
    <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
      <FireworksBackground />
      <BottomDecorativeElements />
      <View style={styles.heading}>
        <Animated.View style={[styles.sparkle, twinkling]}>
          <MaterialCommunityIcons name="star" size={24} color={gold} />
        </Animated.View>
        <Text role="heading" style={styles.title}>
          {party.title}
        </Text>
        <Text style={styles.company}>{party.company}</Text>
        <Text style={styles.place}>{party.placeAndDate}</Text>
      </View>
      <View style={styles.details}>
        <View style={styles.dateBox}>
          <Text style={styles.time}>{party.time}</Text>
          <Text style={styles.date}>{party.date}</Text>
        </View>
        <View style={styles.venue}>
          <Text style={styles.venueName}>{party.venue}</Text>
          <Text style={styles.address}>
            {party.address} <Text style={styles.floor}>{party.floor.replace(' ', '\u00a0')}</Text>
          </Text>
        </View>
      </View>
      <View style={styles.heading}>
        <View accessible role="img" aria-label={`Mã QR ${emp_code}`}>
          {/* Dark on light: the receptionists' Android phones read no other. */}
          <QRCode value={String(emp_code)} size={0.3 * W} quietZone={8} color="#000014" />
        </View>
        <Text style={styles.hint}>ĐƯA MÃ QR CHO LỄ TÂN QUÉT CHECKIN</Text>
      </View>
    </ScrollView>
  </LinearGradient>
);

/**
 * For n = 0, 1, 2 the clouds stand 20, 70 and 120 from the right and 20, 35 and 50 from the
 * bottom. They are absolute and so take no room in the column.
 */
const BottomDecorativeElements = () =>
  [0, 1, 2].map((n) => (
    <Feather
      key={n}
      name="cloud"
      size={0.2 * W}
      color={gold}
      style={[styles.cloud, { right: 20 + n * 50, bottom: 20 + n * 15 }]}
    />
  ));

const line = 'rgba(252, 211, 77, 0.5)';
const glow = (textShadowRadius: number) => ({ textShadowColor: 'rgba(234, 179, 8, 0.2)', textShadowRadius });

/**
 * The content grows to the full height when the card is short, which puts the clouds at the foot
 * of the screen, and scrolls when it is long. Its bottom padding keeps the last line clear of
 * them: at a width of 400 the highest cloud ends at 50 + 80 = 130.
 */
const styles = StyleSheet.create({
  wide: { flex: 1 },
  content: { flexGrow: 1, gap: 40, padding: 20, paddingTop: 40, paddingBottom: 130 },
  heading: { alignItems: 'center', gap: 10 },
  sparkle: { position: 'absolute', top: -26, left: 0 },
  title: { ...glow(10), fontSize: 0.09 * W, fontWeight: 'bold', textAlign: 'center', color: gold },
  company: { ...glow(8), fontSize: 0.06 * W, fontWeight: '600', color: gold },
  place: { ...glow(5), fontSize: 0.045 * W, color: paleGold },
  details: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 24,
    borderTopWidth: 1,
    borderColor: line,
  },
  dateBox: {
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: 'rgba(252, 211, 77, 0.3)',
    backgroundColor: 'rgba(252, 211, 77, 0.1)',
  },
  time: { fontSize: 0.035 * W, fontWeight: 'bold', color: paleGold },
  date: { fontSize: 0.05 * W, fontWeight: 'bold', color: gold },
  venue: { flex: 1, gap: 6, paddingLeft: 12, borderLeftWidth: 1, borderColor: line },
  venueName: { fontSize: 0.04 * W, fontWeight: 'bold', color: gold },
  address: { fontSize: 0.032 * W, color: 'rgba(253, 230, 138, 0.9)' },
  floor: { fontWeight: '600', color: 'rgba(252, 211, 77, 0.8)' },
  hint: { fontSize: 12, color: '#999999' },
  cloud: { position: 'absolute', opacity: 0.4 },
});
