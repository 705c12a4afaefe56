import { Path } from 'react-native-svg';

import { tintedIcon } from './icon';

/** A page of a calendar. */
export const DropdownChevronIcon = tintedIcon(
  19,
  19,
  <>
    <Path d="M4 .75h1.5v3H4Zm4.75 0h1.5v3h-1.5Zm4.75 0H15v3h-1.5Z" />
    <Path
      d="M2.5 2.5h14A1.5 1.5 0 0 1 18 4v12.5a1.5 1.5 0 0 1-1.5 1.5h-14A1.5 1.5 0 0 1 1 16.5V4a1.5 1.5 0 0 1 1.5-1.5Zm-.25 4v10.25h14.5V6.5Z"
      fillRule="evenodd"
    />
    <Path d="M3.4 7.6h2.2v2H3.4Zm3.33 0h2.2v2h-2.2Zm3.33 0h2.2v2h-2.2Zm3.34 0h2.2v2h-2.2Zm-10 3.03h2.2v2H3.4Zm3.33 0h2.2v2h-2.2Zm3.33 0h2.2v2h-2.2Zm3.34 0h2.2v2h-2.2Zm-10 3.03h2.2v2H3.4Zm3.33 0h2.2v2h-2.2Zm3.33 0h2.2v2h-2.2Zm3.34 0h2.2v2h-2.2Z" />
  </>,
);
