import type { ComponentProps } from 'react';

import { HeaderStyle3 } from '@/features/courierHome/HeaderStyle3';
import { HomePage } from '@/features/courierHome/HomePage';
import { DeviceBindingGuard } from '@/features/deviceApproval/DeviceBindingGuard';

/** A tab of the courier's home, for a phone that is approved. */
export function TabPage(page: Omit<ComponentProps<typeof HomePage>, 'header'>) {
  return (
    <DeviceBindingGuard>
      <HomePage header={<HeaderStyle3 />} {...page} />
    </DeviceBindingGuard>
  );
}
