import { Path } from 'react-native-svg';

import { tintedIcon } from './icon';

/** Follows a link to details or to a history. */
export const ChevronRightIcon = tintedIcon(9, 11, <Path d="M2 1.4 3.3 0l5.2 5.5L3.3 11 2 9.6l3.8-4.1Z" />);
