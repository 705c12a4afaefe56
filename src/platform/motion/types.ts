import type { ViewProps } from 'react-native';

export type AppearProps = ViewProps & {
  /** Out of nothing, up from the foot of the screen, or down from its top. Without it the view is simply there. */
  by?: 'fading' | 'rising' | 'dropping';
  /** Milliseconds. */
  lasting?: number;
  after?: number;
};

export type SlideProps = ViewProps & {
  /** How far to the right. */
  x: number;
};
