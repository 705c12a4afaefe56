export type AnimationProps = {
  source: object;
  size: number;
  /** Where it is not square. */
  height?: number;
  /** False plays it once. */
  loop?: boolean;
};
