import type { Answers } from '../frame';

/** The data of transport management. */
export function transport(_answers: Answers) {
  return {};
}
