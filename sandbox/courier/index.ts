import type { Answers } from '../frame';

/** What the courier services hold. */
export function courier(_answers: Answers) {
  return {};
}
