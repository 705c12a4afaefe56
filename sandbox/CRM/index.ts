import type { Answers } from '../frame';

/** The data of the CRM service. */
export function crm(_answers: Answers) {
  return {};
}
