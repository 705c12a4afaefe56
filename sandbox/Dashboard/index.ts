import type { Answers } from '../frame';

/** The data of the dashboards. */
export function dashboards(_answers: Answers) {
  return {};
}
