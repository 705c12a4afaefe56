/*
 * Holds the three decisions as one table, and the button that is drawn from a row of it. The
 * button takes the name, the icon and the two colours; name, colour, animation and `reasonLabel`
 * fit the props of a `DecisionSheet`. `approve` has no `reasonLabel`, so a sheet made from it has
 * no field for a reason.
 */
import approving from '@/assets/animations/approve.json';
import postponing from '@/assets/animations/postpone.json';
import refusing from '@/assets/animations/refuse.json';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { PENDING_STATUS } from '@/constants/tickets';
import { ColorPalette } from '@/constants/tokens';
import { SquareButton } from './DetailFrame';

/** What an approver can decide: the service's number for it, the look of its button, and what a `DecisionSheet` shows. */
export const decisions = {
  refuse: {
    status: 3,
    name: 'Từ chối',
    icon: 'close',
    colour: ColorPalette.rejectTicket,
    background: ColorPalette.redBackgroundTicket,
    animation: refusing,
    reasonLabel: 'Lí do',
  },
  postpone: {
    status: PENDING_STATUS,
    name: 'Hoãn',
    icon: 'timer-sand',
    colour: ColorPalette.pendingTicket,
    background: '#F2C94C99',
    animation: postponing,
    reasonLabel: 'Lí do',
  },
  approve: {
    status: 2,
    name: 'Duyệt',
    icon: 'check-bold',
    colour: ColorPalette.approveTicket,
    background: ColorPalette.greenBackgroundTicket,
    animation: approving,
  },
} as const;

/**
 * Derived from the table, so a new row is accepted at once; `as const` keeps each `icon` a literal
 * name.
 */
type Props = { decision: (typeof decisions)[keyof typeof decisions]; onPress?: () => void };

/**
 * Without `onPress` the square is drawn pale.
 */
export const DecisionButton = ({ decision: { name, icon, colour, background }, onPress }: Props) => (
  <SquareButton label={name} background={background} onPress={onPress}>
    <MaterialCommunityIcons name={icon} size={24} color={colour} />
  </SquareButton>
);
