/*
 * Sets up the courier part of the sandbox: it builds the records in memory, then registers
 * handlers that answer API calls from them. Nearly every registration gets the same data object,
 * so what one handler changes shows in the next answer of another. Some parts, such as the party
 * guests, register their own answers while the object is being built. The finished object goes
 * back to the caller.
 */
import type { Channels } from '../channels';
import type { Answers } from '../frame';
import { parcelBags } from '../QOX/parcelBags';
import { createBills } from './bills';
import { chat } from './chat';
import { answerDeliveries, type Delivery, type StoredPhoto } from './deliveries';
import { answerHandovers, createHandovers } from './documentHandovers';
import { answerFarFees, createFeeStatements } from './farFees';
import { answerIncidents, type IncidentReport } from './incidents';
import { answerMoneyBags, createMoneyBags } from './moneyBags';
import { answerNotices, createNotices } from './notices';
import { answerOrders } from './orders';
import { answerPartialDeliveries, createPartialDeliveries } from './partialDeliveries';
import { party } from './party';
import { answerPayments, createPayments } from './payments';
import { answerPickups, createPickupOrders, type Pickup } from './pickups';
import { answerProductivity } from './productivity';
import { profiles } from './profiles';
import { answerRejectedPhotos, createRejectedPhotos } from './rejectedPhotos';
import { answerStaff } from './staff';
import { answerStatements, createStatements } from './statements';
import { surveys } from './surveys';
import { answerWeightControl, createWeightControls } from './weightControl';
import { answerWorklist } from './worklist';

/** What the courier services hold. */
export function courier(answers: Answers, channels: Channels) {
  // One array of bills feeds the statements, fee statements, partial deliveries and weight
  // controls. A second call to createBills would give them other objects, and a delivery recorded
  // through one handler would be missing from the others.
  const bills = createBills();
  const pickupOrders = createPickupOrders();
  // The casts give the empty arrays an element type. The callback passed to parcelBags reads the
  // codes of bills and pickup orders when it is called, not now.
  const data = {
    bills,
    deliveries: [] as Delivery[],
    photos: [] as StoredPhoto[],
    incidents: [] as IncidentReport[],
    statements: createStatements(bills),
    handovers: createHandovers(),
    feeStatements: createFeeStatements(bills),
    moneyBags: createMoneyBags(),
    notices: createNotices(),
    parcelBags: parcelBags(answers, 'QOV', () =>
      [...bills, ...pickupOrders].flatMap(({ code, doCode }) => [code, doCode]),
    ),
    partialDeliveries: createPartialDeliveries(bills),
    payments: createPayments(),
    pickupOrders,
    pickups: [] as Pickup[],
    rejectedPhotos: createRejectedPhotos(),
    chat: chat(answers),
    partyGuests: party(answers),
    profiles: profiles(answers),
    votes: surveys(answers),
    weightControls: createWeightControls(bills),
  };
  answerWorklist(answers, data);
  answerDeliveries(answers, data);
  answerIncidents(answers, data);
  answerStatements(answers, data);
  answerHandovers(answers, data);
  answerFarFees(answers, data);
  answerMoneyBags(answers, data);
  answerNotices(answers, data);
  answerOrders(answers, data);
  answerPartialDeliveries(answers, data);
  // Also needs the channels, because a payment is published some time after the code was asked
  // for.
  answerPayments(answers, channels, data);
  answerPickups(answers, data);
  answerProductivity(answers, data);
  answerRejectedPhotos(answers, data);
  answerStaff(answers);
  answerWeightControl(answers, data);
  return data;
}
