/*
 * Gives each QOX screen the parameters it is opened with, taken from the sandbox's `express` and
 * `courier` data. An empty object opens a screen without parameters, and an array opens it in
 * several ways, some of them told apart by a label. Parameters that need data are functions of it,
 * so they see the records as they stand when the function is called.
 */
import type { Sandbox } from '..';
import { start30Day, today } from '../../src/utils/days';
import { people } from '../cast';
import type { Tour } from '../tour';
import { deliveryRecordOf } from './deliveries';
import { requestRecordOf } from './partialDeliveries';
import { pricedBooking } from './pickups';

/**
 * The first bill in the shape of a delivery record, shared by three screens. It needs at least one
 * bill in `express.bills`.
 */
const firstBill = ({ express }: Sandbox['data']) => ({ databill: deliveryRecordOf(express.bills[0]!) });

export const tour: Tour = {
  MainTabQOX: [{ tab: 'WorkplaceQOX' }, { tab: 'UtilityScreenQOX' }],
  ReportProductivitiIndexQOX: {},
  ListBillQox: {
    // A function although it uses no data: the thirty days are then counted from the moment of the
    // call, not from when the module was loaded.
    params: () => ({
      startDate: start30Day(),
      endDate: today(),
      datauser: { partnerId: people.demo.code, OrgCode: people.demo.branch },
      loaidon: 'T',
    }),
  },
  DetailsDsbQOX: { params: { get_type: 'COD' } },
  DetailsBillQOX: { params: ({ express }) => ({ databills: express.orders[0] }) },
  WaitingBook: {},
  BookingBill: {},
  BillNotReceiverQOX: {},
  ReportBillQOX: { params: ({ express }) => ({ databill: { do_code: express.orders[0]!.do_code } }) },
  DeliveryBill: {},
  PinkBillQoxIndex: { params: firstBill },
  ReportBillDeliveryQOX: { params: firstBill },
  GH1PIndexQOX: {},
  GH1PRequestQOX: [
    { label: 'new', params: firstBill },
    { label: 'approved', params: ({ express }) => ({ data: requestRecordOf(express.partialDeliveries[1]!) }) },
  ],
  SortBillQOX: {},
  ListBagsQOX: {},
  DetailsBagQOX: { params: ({ express }) => ({ databill: { billPackage: express.moneyBags[0]!.billPackage } }) },
  PackageQOXIndex: {},
  PackageDetailsQOX: { params: ({ express }) => ({ data: express.parcelBags[0]! }) },
  CalculatorIndexQox: [
    { params: { params: { screen: 'CalculatorIndexQox' } } },
    { label: 'booked', params: ({ express }) => ({ screen: 'BookingBill', databill: express.orders[0] }) },
  ],
  DoOnlineBillQOX: { params: ({ express }) => pricedBooking(express.orders[0]!) },
  NotiIndexQOX: {},
  DetailsNotQox: { params: ({ courier }) => ({ data: courier.bills.slice(0, 3).map(({ code }) => code) }) },
};
