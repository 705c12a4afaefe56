/*
 * Builds the transport data once and hands it to the answer functions of each topic, which
 * register their replies on the same `answers` object. Because they share one data object, a
 * change made by one topic, such as a new main driver after a handover, is visible to the others.
 * Creation has to finish before registration, since the handlers close over that data.
 */
import type { Answers } from '../frame';
import { answerBookingDrafts, createBookingDrafts } from './bookingDrafts';
import { answerCodes } from './codes';
import { answerDiary, createDiary } from './diary';
import { answerDrivers } from './drivers';
import { answerEvaluations, createEvaluations } from './evaluations';
import { createFleet } from './fleet';
import { answerDriverChanges, answerVehicleChanges } from './fleetChanges';
import { answerFleetStatus } from './fleetStatus';
import { answerHandovers, createHandovers } from './handovers';
import { answerIncurredLoads, createIncurredLoads } from './incurredLoads';
import { answerLoadReports, createLoadReports } from './loadReports';
import { answerMaintenance, createTickets } from './maintenance';
import { answerMasterData } from './masterData';
import { answerNewTrips } from './newTrips';
import { answerNotices, createNotices } from './notices';
import { answerPositions } from './positions';
import { answerRoads } from './roads';
import { answerRunning, createTripUploads } from './running';
import { answerTripCosts, createTripCosts } from './tripCosts';
import { answerTrips } from './trips';
import { answerVehicles } from './vehicles';

/** The data of transport management. */
export function transport(answers: Answers) {
  // The fleet comes first because evaluations, diary, tickets, handovers, notices and trip costs
  // are seeded from its records.
  const fleet = createFleet();
  // The spread is shallow: `data` and `fleet` hold the same arrays and records. Changing a vehicle
  // in place is seen through both, while assigning a new array to a property of `data` would not
  // reach `fleet`.
  const data = {
    ...fleet,
    bookingDrafts: createBookingDrafts(),
    loadReports: createLoadReports(),
    evaluations: createEvaluations(fleet),
    diary: createDiary(fleet),
    tickets: createTickets(fleet),
    handovers: createHandovers(fleet),
    incurredLoads: createIncurredLoads(),
    notices: createNotices(fleet),
    tripCosts: createTripCosts(fleet),
    tripUploads: createTripUploads(),
  };
  answerBookingDrafts(answers, data);
  // This topic gets its own array instead of the whole data, so it must add or change entries in
  // place; a replaced array would be lost to the other users of `data`. The same goes for
  // incurredLoads and tripCosts below.
  answerLoadReports(answers, data.loadReports);
  answerNewTrips(answers, data);
  answerDriverChanges(answers, data);
  answerDrivers(answers, data);
  answerVehicleChanges(answers, data);
  answerCodes(answers, data);
  answerEvaluations(answers, data);
  answerFleetStatus(answers, data);
  answerHandovers(answers, data);
  answerIncurredLoads(answers, data.incurredLoads);
  answerDiary(answers, data);
  answerMaintenance(answers, data);
  answerMasterData(answers);
  answerNotices(answers, data);
  answerPositions(answers, data);
  answerRoads(answers);
  answerRunning(answers, data);
  answerTripCosts(answers, data.tripCosts);
  answerTrips(answers, data);
  answerVehicles(answers, data);
  // The caller receives the live data, not a copy, so what it changes there affects later replies.
  return data;
}
