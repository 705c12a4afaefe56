import type { Answers } from '../frame';
import { answerDrivers } from './drivers';
import { createFleet } from './fleet';
import { answerHandovers, createHandovers } from './handovers';
import { answerMasterData } from './masterData';
import { answerNotices, createNotices } from './notices';
import { answerRoads } from './roads';
import { answerTripCosts, createTripCosts } from './tripCosts';
import { answerTrips } from './trips';
import { answerVehicles } from './vehicles';

/** The data of transport management. */
export function transport(answers: Answers) {
  const fleet = createFleet();
  const data = {
    ...fleet,
    handovers: createHandovers(fleet),
    notices: createNotices(fleet),
    tripCosts: createTripCosts(fleet),
  };
  answerDrivers(answers, data);
  answerHandovers(answers, data);
  answerMasterData(answers);
  answerNotices(answers, data);
  answerRoads(answers);
  answerTripCosts(answers, data.tripCosts);
  answerTrips(answers, data);
  answerVehicles(answers, data);
  return data;
}
