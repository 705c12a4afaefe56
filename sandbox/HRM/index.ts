import type { Answers } from '../frame';

/** The data of the HR service. */
export function hr(_answers: Answers) {
  return {};
}
