import type { Answers } from '../frame';

/** The data of the ticket service. */
export function tickets(_answers: Answers) {
  return {};
}
