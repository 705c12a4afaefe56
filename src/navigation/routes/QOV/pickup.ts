import type { DeliveryOrderRecord } from '@/api/courier/bills';
import BillOnline from '@/screen/QOV/pickup/BillOnline';
import type { SenderCopyParams } from '@/screen/QOV/pickup/calculation';
import CalculatorIndex from '@/screen/QOV/pickup/CalculatorIndex';
import DoBillNewIndex from '@/screen/QOV/pickup/DoBillNewIndex';
import type { PickupRouteParams } from '@/screen/QOV/pickup/order';
import { DoBillDuAn, DoOnlineBill } from '@/screen/QOV/pickup/OrderConfirmation';
import ScanScreen from '@/screen/QOV/pickup/ScanScreen';
import WhiteBillQOV from '@/screen/QOV/pickup/WhiteBillQOV';
import type { Screens } from '../../params';

/** `screen` is where the courier returns from; `params` the kind of orders: of projects, or placed online. */
type Intake = { screen?: 'DoOnlineBill'; params?: '01' | '02' };

declare module '../../params' {
  interface RouteParams {
    BillOnline: Intake | undefined;
    /** With `type` "01" it starts with the code of `databill`. */
    DoBillNewIndex: (Intake & { type?: '01'; databill?: { DOCode?: string }; isReturn?: true }) | undefined;
    /** An order to price, or the tile that only prices. Without either, a paper bill is entered afterwards. */
    CalculatorIndex:
      | { screen?: 'BillOnline'; databill?: DeliveryOrderRecord; type?: 'new'; params?: { screen?: 'CalculatorIndex' } }
      | undefined;
    DoOnlineBill: PickupRouteParams;
    DoBillDuAn: PickupRouteParams;
    WhiteBillQOV: SenderCopyParams;
  }
}

export const pickup: Screens = {
  BillOnline: () => BillOnline,
  CalculatorIndex: () => CalculatorIndex,
  DoBillDuAn: ['billcode', () => DoBillDuAn],
  DoBillNewIndex: () => DoBillNewIndex,
  DoOnlineBill: ['billcode', () => DoOnlineBill],
  ScanScreen: () => ScanScreen,
  WhiteBillQOV: ['parcels', () => WhiteBillQOV],
};
