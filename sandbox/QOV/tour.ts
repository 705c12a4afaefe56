import type { Sandbox } from '..';
import { dataGN } from '../../src/constants/menus';
import type { Tour } from '../tour';
import { workItem } from './worklist';

const firstBill = ({ courier }: Sandbox['data']) => ({ databill: workItem(courier.bills[0]!) });

export const tour: Tour = {
  MainTabQov: [{ tab: 'Home' }, { tab: 'Space' }],
  FindBill: { params: ({ courier }) => ({ barcodes: courier.bills[0]!.code }) },
  DetailsBillDelivery: {
    params: ({ courier }) => ({
      data: courier.bills.slice(0, 3).map(workItem),
      title: courier.bills[0]!.receiver.street,
    }),
  },
  PinkBillIndex: { params: firstBill },
  ReportBill: { params: firstBill },
  GH1PRequest: { params: firstBill },
  QrPaymentPinkBill: {
    params: ({ courier }) => {
      const { code, doCode } = courier.bills[0]!;
      return { Description: code, docode: doCode, bill: code, Amount: 350_000, COD: 350_000, payAmt: 350_000 };
    },
  },
  OptionApp: { params: { listactive: dataGN, screen: 'QOV' } },
  DetailsListBags: { params: ({ courier }) => ({ data: courier.moneyBags[1]! }) },
  DetailsCorectWeight: { params: ({ courier }) => ({ data: courier.weightControls[0]! }) },
  WebviewPage: { params: { link: '/baseUrlWEBQOV/', title: 'Trang web' } },
  CameraScan: { params: { screen: 'FindBill' } },
  BillNotReceiver: {},
  LisBillDelivery: {},
  TransportMultiBill: {},
  ReportMulti: {},
  BillComplaint: {},
  GH1PIndex: {},
  FshopBarcode: {},
  SearchAppQOV: {},
  NotiIndex: {},
  ListBags: {},
  CheckIn: {},
  LogCheckIn: {},
  LogCheckInV3: {},
  UpdateImageDoc: {},
  CorectWeight: {},
  UnlockAndroidKey: {},
  VerificationCode: {},
  ImageNotCorrect: {},
  GalleryScreen: {},
  Gallery: {},
};
