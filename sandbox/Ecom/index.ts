import type { Answers } from '../frame';

/** The data of the staff shop. */
export function shop(_answers: Answers) {
  return {};
}
