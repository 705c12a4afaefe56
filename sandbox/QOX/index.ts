/*
 * Builds the express brand's data and connects each group of answers to it. Orders and bills come
 * first, because issues, partial deliveries and the codes known to the parcel bags are derived
 * from them. The answers then work on the same objects, so a change made by one group shows in the
 * others.
 */
import type { UploadSectionRequest } from '../../src/api/common/uploads';
import type { DeliveryConfirmation } from '../../src/api/courier/deliveries';
import type { cloneBillUCash, postReportGetQOX } from '../../src/api/courier/expressIncidents';
import type { Answers } from '../frame';
import { createMoneyBags } from '../QOV/moneyBags';
import type { Pickup } from '../QOV/pickups';
import { answerDeliveries, createBills } from './deliveries';
import { answerMoneyBags } from './moneyBags';
import { answerOrders, createOrders } from './orders';
import { parcelBags } from './parcelBags';
import { answerPartialDeliveries, createPartialDeliveries } from './partialDeliveries';
import { answerPickups } from './pickups';
import { answerProblems, createIssues } from './problems';
import { answerProductivity } from './productivity';

/** The data of the express brand: a day of its courier. */
export function express(answers: Answers) {
  const orders = createOrders();
  const bills = createBills();
  // A function rather than a list, so the codes are read from orders and bills at the time of each
  // check.
  const codes = () => [...orders.map(({ do_code }) => do_code), ...bills.flatMap(({ code, doCode }) => [code, doCode])];
  // Several answer functions unpack these arrays once, when they are connected. Change the arrays
  // in place: a new array assigned to a field here would leave those handlers on the old one.
  const data = {
    orders,
    pickups: [] as Pickup[],
    bills,
    deliveries: [] as DeliveryConfirmation[],
    issues: createIssues(orders, bills),
    reports: [] as Parameters<typeof postReportGetQOX.carryOut>[0][],
    cash: [] as Parameters<typeof cloneBillUCash>[0][],
    /** The photos of bills, and the records of problems. */
    uploads: [] as UploadSectionRequest[],
    partialDeliveries: createPartialDeliveries(bills),
    moneyBags: createMoneyBags('ZX'),
    parcelBags: parcelBags(answers, 'QOX', codes),
  };
  answerOrders(answers, data);
  answerPickups(answers, data);
  answerDeliveries(answers, data);
  answerProblems(answers, data);
  answerPartialDeliveries(answers, data);
  answerMoneyBags(answers, data);
  answerProductivity(answers, data);
  // The caller gets the live data, not a snapshot.
  return data;
}
