import type { ComponentType } from 'react';

import type { SubAppName } from '@/constants/subApps';

const Menu = () => null;

export const menus: Record<SubAppName, ComponentType> = {
  QOV: Menu,
  QOX: Menu,
  CRM: Menu,
  Ticket: Menu,
  HRM: Menu,
  Driver: Menu,
  Ecom: Menu,
  Scan: Menu,
};
