/*
 * Builds a search icon, a magnifying glass on a filled tile.
 */
import { Path, Rect } from 'react-native-svg';

import { icon } from './icon';

/**
 * A corner radius of 11.5 on a side of 24.84 makes the tile almost a circle.
 */
export const searchButton = (tile: string, figure: string) =>
  icon(
    27,
    27,
    <>
      <Rect x={1.08} y={1.08} width={24.84} height={24.84} rx={11.5} fill={tile} />
      <Path
        d="M12.5 7.5a5 5 0 1 0 0 10 5 5 0 0 0 0-10Zm3.6 8.6 3.9 3.9"
        stroke={figure}
        strokeWidth={2}
        strokeLinecap="round"
      />
    </>,
  );
