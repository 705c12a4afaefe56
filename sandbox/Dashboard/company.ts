import type { Branch } from '../cast';

// The figures are computed, not kept: the same day always gives the same ones, and parts add up to their totals.

/** From 0 to 1, always the same for the same numbers. */
export function chance(...seeds: number[]) {
  const wave = Math.sin(seeds.reduce((sum, seed) => sum * 31 + seed, 7)) * 10_000;
  return wave - Math.floor(wave);
}

/** How large a branch is beside the first one. */
export const sizeOf = ({ id }: Branch) => 1 / id ** 0.9;

export const sum = <Row>(rows: readonly Row[], figureOf: (row: Row) => number) =>
  rows.reduce((total, row) => total + figureOf(row), 0);

export const cityOf = ({ code, city }: Branch) => ({ org_code: code, org_name: city });
