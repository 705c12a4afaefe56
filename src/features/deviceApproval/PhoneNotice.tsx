import type { ComponentProps } from 'react';

import locked from '@/assets/animations/device.json';
import { NoticeCard } from '@/components/overlay/NoticeCard';

/** Says that a phone is not the courier's approved one. */
export const PhoneNotice = (notice: Omit<ComponentProps<typeof NoticeCard>, 'animation'>) => (
  <NoticeCard animation={locked} {...notice} />
);
