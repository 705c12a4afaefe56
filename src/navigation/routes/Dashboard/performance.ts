/*
 * Maps three performance route names to functions that return their screen components; none of the
 * three declares params here.
 */
import DsbDetailCSVH from '@/screen/Dashboard/performance/DsbDetailCSVH';
import DsbKetoan from '@/screen/Dashboard/performance/DsbKetoan';
import DsbKetoanDetails from '@/screen/Dashboard/performance/DsbKetoanDetails';
import type { Screens } from '../../params';

export const performance: Screens = {
  DsbDetailCSVH: () => DsbDetailCSVH,
  DsbKetoan: () => DsbKetoan,
  DsbKetoanDetails: () => DsbKetoanDetails,
};
