import type { Answers } from '../frame';

/** The data of the warehouses. */
export function warehouse(_answers: Answers) {
  return {};
}
