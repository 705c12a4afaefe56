/*
 * Gives each sub-app a component that needs no props and draws `SideMenu` for it, looked up by the
 * sub-app's name in `menus`.
 */
import type { ComponentType } from 'react';

import type { SubAppName } from '@/constants/subApps';
import { SideMenu } from './SideMenu';

const CustomerSideMenu = () => <SideMenu subApp="QOV" />;
const CustomerSideMenuQOX = () => <SideMenu subApp="QOX" />;
const CustomerSideMenuCRM = () => <SideMenu subApp="CRM" />;
/**
 * The names do not follow the keys: this one belongs to Ticket, and `CustomerSideMenuDriverV2` to
 * Driver.
 */
const CustomerSideMenuDriver = () => <SideMenu subApp="Ticket" />;
const CustomerSideMenuHRM = () => <SideMenu subApp="HRM" />;
const CustomerSideMenuDriverV2 = () => <SideMenu subApp="Driver" />;
const CustomerSideMenuEcom = () => <SideMenu subApp="Ecom" />;
const CustomerSideMenuScan = () => <SideMenu subApp="Scan" />;

/**
 * The `Record` type makes the compiler ask for a menu when a sub-app is added.
 */
export const menus: Record<SubAppName, ComponentType> = {
  QOV: CustomerSideMenu,
  QOX: CustomerSideMenuQOX,
  CRM: CustomerSideMenuCRM,
  Ticket: CustomerSideMenuDriver,
  HRM: CustomerSideMenuHRM,
  Driver: CustomerSideMenuDriverV2,
  Ecom: CustomerSideMenuEcom,
  Scan: CustomerSideMenuScan,
};
