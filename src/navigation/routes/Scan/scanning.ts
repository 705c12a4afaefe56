/*
 * Registers two scanning routes that share `XnkCodeParams`, so a change to that type reaches both.
 */
import type { XnkCodeParams } from '@/screen/Scan/codes/xnk';
import ImportWarehouseQOV from '@/screen/Scan/scanning/ImportWarehouseQOV';
import ScanPackageScreen from '@/screen/Scan/scanning/ScanPackageScreen';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    ImportWarehouseQOV: XnkCodeParams;
    ScanPackageScreen: XnkCodeParams;
  }
}

/**
 * Both entries name `value`, and have to change together if that field is renamed.
 */
export const scanning: Screens = {
  ImportWarehouseQOV: ['value', () => ImportWarehouseQOV],
  ScanPackageScreen: ['value', () => ScanPackageScreen],
};
