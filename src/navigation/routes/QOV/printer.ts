/*
 * Registers the printer settings route, without declaring params for it.
 */
import PrinterSetting from '@/screen/QOV/printer/PrinterSetting';
import type { Screens } from '../../params';

export const printer: Screens = {
  PrinterSetting: () => PrinterSetting,
};
