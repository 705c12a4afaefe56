import type { ComponentProps } from 'react';

import { ColorPalette } from '@/constants/tokens';
import { navigationGoBack } from '@/navigation/ref';
import { HeaderFilterDriver } from '@/components/headers/HeaderFilterDriver';
import { useBackKey } from '@/components/headers/useBackKey';

const white = { backgroundColor: ColorPalette.white };

/** The header of the CRM's screens. Under it the Back key goes back, and never closes the app. */
export function HeaderFilterCRM({ style, ...header }: ComponentProps<typeof HeaderFilterDriver>) {
  useBackKey(navigationGoBack);
  return <HeaderFilterDriver {...header} style={[white, style]} />;
}
