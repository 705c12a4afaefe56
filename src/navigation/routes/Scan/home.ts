/*
 * Ties two routes of the scanning home to their screens and declares no params for them.
 */
import HomeScan from '@/screen/Scan/home/HomeScan';
import SelectDevice from '@/screen/Scan/home/SelectDevice';
import type { Screens } from '../../params';

export const home: Screens = {
  HomeScan: () => HomeScan,
  SelectDevice: () => SelectDevice,
};
