import type { Answers } from '../frame';

/** The data of asset management. */
export function assets(_answers: Answers) {
  return {};
}
