import type { Answers } from '../frame';

/** The data of the express brand. */
export function express(_answers: Answers) {
  return {};
}
