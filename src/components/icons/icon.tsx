import type { ReactNode } from 'react';
import Svg, { G, type SvgProps } from 'react-native-svg';

/**
 * A drawing of one size, in its own colours: a larger surface leaves the outline as it is, in the top left corner, and
 * a `fill` changes nothing.
 */
export function icon(width: number, height: number, shapes: ReactNode) {
  return function Icon(props: SvgProps) {
    return (
      <Svg width={width} height={height} {...props}>
        <G fill="none">{shapes}</G>
      </Svg>
    );
  };
}

/** A drawing without colours of its own: it is invisible until the icon gets a `fill`. */
export function tintedIcon(width: number, height: number, shapes: ReactNode) {
  return function Icon(props: SvgProps) {
    return (
      <Svg width={width} height={height} fill="none" {...props}>
        {shapes}
      </Svg>
    );
  };
}
