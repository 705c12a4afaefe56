/*
 * Shows the express courier's home with the counts of the day. The courier and the day make up one
 * question, the first row of its reply is read by each card's `countOf`, and the text that results
 * goes to the card. A refresh hands `reload` to the shared day, so that the counts are loaded
 * along with it.
 */
import DeliveryCountIcon from 'lucide-react-native/icons/package-check';
import PickupCountIcon from 'lucide-react-native/icons/package-plus';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { getProductivityQOX } from '@/api/courier/expressProductivity';
import { figureOf } from '@/components/data/figures';
import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { DayOverview, useCourierDay } from '@/features/courierHome/DayOverview';
import { FeatureTiles } from '@/features/courierHome/FeatureTiles';
import { HomePage } from '@/features/courierHome/HomePage';
import { useCourier } from '@/store/useCourier';
import { dayText } from '@/utils/dateTexts';
import { numberWithDot } from '@/utils/numbers';
import { NoAnswer } from '@/utils/refusal';
import { HeaderWithPeopleInfo } from './HeaderWithPeopleInfo';

/**
 * Both cards read the same row, each by its own `countOf`, so one request serves them.
 */
const cards = [
  {
    title: 'Số đơn nhận',
    Icon: PickupCountIcon,
    // A row that lacks the figure counts as 0.
    countOf: ({ slnhan = 0 }) => String(slnhan),
    colours: { card: ColorPalette.Primary_Color_1_1, title: '#BFCFE2', count: ColorPalette.white },
  },
  {
    title: 'Số đơn trả',
    Icon: DeliveryCountIcon,
    // Grouped by thousands: 5678 is shown as "5,678".
    countOf: ({ sltra = 0 }) => numberWithDot(sltra),
    colours: { card: ColorPalette.white, title: '#4071AA', count: ColorPalette.Primary_Color_1_1 },
  },
];

/** A reply without its rows tells nothing: the counts stay as they were. */
const loadCounts = Object.assign(
  async (...question: Parameters<typeof getProductivityQOX>) => {
    // Two kinds of empty reply differ here. One without `data` throws, which keeps the former
    // counts; one with an empty `data` gives an empty row, which the cards show as 0.
    const reply = await getProductivityQOX(...question);
    if (!reply.data) throw new NoAnswer(reply);
    return reply.data[0] ?? {};
  },
  { address: `${getProductivityQOX.address} counts` },
);

/** The express courier's home. */
export default function WorkplaceQOX() {
  const courier = useCourier();
  const { day, refresh } = useCourierDay();
  const date = dayText(day);
  // Only the part before the first space is sent: "A1 B2" gives "A1". It is undefined as long as
  // there is no courier or no `OrgCode`.
  const orgcode = courier?.OrgCode?.split(' ')[0];
  // Nothing is asked until the courier and the code are known. Both ends of the period are the
  // same day.
  const { data, isLoading, reload } = useLoad(
    loadCounts,
    courier && orgcode !== undefined
      ? [{ fromDate: date, toDate: date, page: 1, limit: 500, partnercode: courier.partnerId, orgcode }]
      : undefined,
    { silent: true, asksOnReturn: 'toApp' },
  );

  // Without a code there is no question to repeat, so a refresh does nothing.
  return (
    <HomePage header={<HeaderWithPeopleInfo />}>
      <DayOverview report="ReportProductivitiIndexQOX" onRefresh={() => orgcode !== undefined && refresh(reload)}>
        <View style={styles.cards}>
          {cards.map((card) => (
            <SummaryCountCard key={card.title} {...card} count={isLoading ? undefined : figureOf(data, card.countOf)} />
          ))}
        </View>
      </DayOverview>
      <FeatureTiles brand="QOX" />
    </HomePage>
  );
}

/** Without a count it is still loading. */
function SummaryCountCard({ title, Icon, colours, count }: (typeof cards)[number] & { count?: string }) {
  // Only `undefined` brings the spinner; a count of "0" is a text like the others and is shown.
  return (
    <Card style={[styles.card, { backgroundColor: colours.card }]}>
      <View style={[styles.icon, { backgroundColor: colours.count }]}>
        <Icon size={16} color={colours.card} />
      </View>
      <View>
        <Text style={[styles.title, { color: colours.title }]}>{title}</Text>
        {count === undefined ? (
          <ActivityIndicator aria-label={title} color={colours.count} style={styles.spinner} />
        ) : (
          <Text style={[styles.count, { color: colours.count }]}>{count}</Text>
        )}
      </View>
    </Card>
  );
}

/**
 * The spinner is as high as the line of the count, 30, so the card keeps its height when the
 * number arrives.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', gap: 10, paddingHorizontal: 10 },
  card: { flex: 1, flexDirection: 'row', gap: 10 },
  icon: { width: 23, height: 23, alignItems: 'center', justifyContent: 'center', borderRadius: 5 },
  title: { fontSize: 13 },
  count: { fontSize: 20, lineHeight: 30, fontWeight: '700' },
  spinner: { alignSelf: 'flex-start', height: 30 },
});
