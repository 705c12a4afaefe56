/*
 * Registers the CRM home and notification screens, neither with params here.
 */
import HomeCRM from '@/screen/CRM/home/HomeCRM';
import NotiCRM from '@/screen/CRM/home/NotiCRM';
import type { Screens } from '../../params';

export const home: Screens = {
  HomeCRM: () => HomeCRM,
  NotiCRM: () => NotiCRM,
};
