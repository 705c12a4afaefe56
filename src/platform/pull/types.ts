import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type PullDownProps = {
  /** Called when the panel has been pulled down far or fast enough. Without it the panel stays in place. */
  onPull?: () => void;
  /** What the panel is pulled by. */
  handle: ReactNode;
  handleStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export const isPulled = (distance: number, unitsPerSecond: number) => distance > 80 || unitsPerSecond > 800;
