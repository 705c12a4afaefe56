/*
 * Each approval step becomes an entry on a timeline, marked by the state of the step as a whole,
 * and within it each approver gets a row marked by that person's own answer. Both marks come from
 * one table keyed by the state number. A state that is not in the table is drawn without an icon,
 * so new states need an entry there.
 */
import { StyleSheet, View } from 'react-native';
import { Circle, Path } from 'react-native-svg';

import type { TicketRecord } from '@/api/tickets/tickets';
import { icon } from '@/components/icons/icon';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Timeline } from '@/components/rows/Timeline';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { TicketDetailStyles } from '../shared/TicketDetailStyles';
import { stateOf, stepsOf, type ApprovalStepItem } from './steps';

type Look = { icon: 'check' | 'close'; name: string; colour: string; line: string; background: string };

const { red, redBackgroundTicket, Neutral_2_4: grey } = ColorPalette;

/**
 * In state 2 the mark is red but the line stays grey; only state 1 colours the line as well. The
 * `undefined` in the type makes each lookup deal with a number that has no entry.
 */
const APPROVAL_STATE_STYLE: Record<number, Look | undefined> = {
  0: { icon: 'check', name: 'Chờ duyệt', colour: grey, line: grey, background: ColorPalette.grayLight },
  1: {
    icon: 'check',
    name: 'Đã duyệt',
    colour: ColorPalette.good,
    line: ColorPalette.good,
    background: ColorPalette.approvedBackground,
  },
  2: { icon: 'close', name: 'Từ chối hoặc hoãn', colour: red, line: grey, background: redBackgroundTicket },
};

/** Who has to approve a ticket, and how far it has come. */
export const ApprovalSteps = ({ ticketData }: { ticketData: TicketRecord }) => (
  <View>
    <Timeline
      markSize={40}
      entries={stepsOf(ticketData).map((step) => {
        // An unknown state yields a grey entry with no icon and no line colour of its own.
        const look = APPROVAL_STATE_STYLE[stateOf(step)];
        return {
          colour: look?.colour ?? grey,
          lineColour: look?.line,
          icon: look && <MaterialCommunityIcons name={look.icon} size={16} color="white" />,
          content: <Step {...step} />,
        };
      })}
    />
  </View>
);

const Step = ({ approval_level, child }: ApprovalStepItem) => (
  <>
    <Text style={TicketDetailStyles.title}>{approval_level}</Text>
    {child.map(({ full_name, isApproved }, index) => {
      // An answer of null or undefined becomes -1, which has no entry, so the row shows the name
      // without mark or background. `??` lets 0 through, which therefore shows as waiting.
      const look = APPROVAL_STATE_STYLE[isApproved ?? -1];
      return (
        <View key={index} style={[TicketDetailStyles.row, styles.approver, { backgroundColor: look?.background }]}>
          {look && (
            <View role="img" aria-label={look.name}>
              <MaterialCommunityIcons name={look.icon} size={16} color={look.colour} />
            </View>
          )}
          <Text style={[TicketDetailStyles.text, TicketDetailStyles.wide]}>{full_name}</Text>
          <IconChatBubblesOrange />
        </View>
      );
    })}
  </>
);

/**
 * The three dots sit at x 11, 15 and 19, evenly about the 15 at which the larger bubble starts.
 */
const IconChatBubblesOrange = icon(
  25,
  25,
  <>
    <Path d="M15 2a9 9 0 1 0 4.5 16.8L24 20l-1.2-4.5A9 9 0 0 0 15 2Z" fill="#FF9E5E" />
    <Path d="M7 11a6 6 0 0 0-5.2 9L1 23l3-.8A6 6 0 1 0 7 11Z" fill="#FFD88F" />
    {[11, 15, 19].map((x) => (
      <Circle key={x} cx={x} cy={10} r={1.2} fill="#FFF7E8" />
    ))}
  </>,
);

const styles = StyleSheet.create({ approver: { marginTop: 6, padding: 8, borderRadius: 8 } });
