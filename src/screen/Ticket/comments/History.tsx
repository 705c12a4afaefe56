/*
 * Draws the log of a ticket or task as a timeline, in the order in which the entries are given,
 * each with its time, a mark coloured by status, who did it and a note.
 */
import { View } from 'react-native';

import type { HistoryEntry } from '@/api/tickets/tickets';
import { Timeline } from '@/components/rows/Timeline';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { TicketDetailStyles } from '../shared/TicketDetailStyles';

const green = ColorPalette.good;

/**
 * A status that is not listed, such as 4, gets the blue given below as the fallback. So does an
 * entry without one, which is looked up as 0.
 */
const LOG_STATUS_COLORS: Record<number, string | undefined> = {
  1: green,
  2: green,
  3: ColorPalette.red,
  5: green,
  6: ColorPalette.Primary_Color_1_1,
};

export const History = ({ entries }: { entries: HistoryEntry[] }) => (
  <View>
    <Timeline
      markSize={20}
      entries={entries.map(({ created_at, full_name, note, status_id }) => ({
        time: dayText(created_at, 'DD/MM/YY HH:mm'),
        colour: LOG_STATUS_COLORS[status_id ?? 0] ?? '#007AFF',
        content: (
          <>
            <Text style={TicketDetailStyles.title}>{full_name}</Text>
            <Text style={textStyle(14, 'regular', 400, ColorPalette.secondaryText)}>{note}</Text>
          </>
        ),
      }))}
    />
  </View>
);
