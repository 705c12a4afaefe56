/*
 * Lists the screens to visit and what each needs in order to open. An entry is one stop or an
 * array of labelled variants, and an empty object means that no parameters are needed. Parameters
 * are either fixed or a function of the sandbox data, which lets a screen open on a bill or
 * statement that exists there. Rows go through the same helpers that the answers use, such as
 * workItem and recordOf, so a screen receives the shape it would get from a list.
 */
import type { Sandbox } from '..';
import { dataGN } from '../../src/constants/menus';
import { today, start30Day } from '../../src/utils/days';
import { people } from '../cast';
import type { Tour } from '../tour';
import { participantOf } from './chat';
import { documentsOf, handoverRecord } from './documentHandovers';
import { feeStatementRow } from './farFees';
import { recordOf } from './statements';
import { pricedOrder, senderCopy, unpricedOrder, waitingOrder } from './pickupStops';
import { workItem } from './worklist';

/**
 * Shared by the screens that open on a single bill, under the name databill. It needs at least one
 * bill.
 */
const firstBill = ({ courier }: Sandbox['data']) => ({ databill: workItem(courier.bills[0]!) });

/**
 * Several entries depend on the order of the initial data. AddListBill passes '01', which fits the
 * first statement as createStatements makes it, and QrPayment names BK260102, the third one there;
 * a change to those values must be followed here. Dates such as those of ListBillGetPay sit in a
 * function, so they are worked out when it is called.
 */
export const tour: Tour = {
  MainTabQov: [{ tab: 'Home' }, { tab: 'Noti' }, { tab: 'Dashboard' }, { tab: 'Space' }],
  FindBill: { params: ({ courier }) => ({ barcodes: courier.bills[0]!.code }) },
  DetailsBillDelivery: {
    // Up to three bills are shown, under the street of the first.
    params: ({ courier }) => ({
      data: courier.bills.slice(0, 3).map(workItem),
      title: courier.bills[0]!.receiver.street,
    }),
  },
  Ticket: {},
  TicketCS: {},
  CreateTicketCS: {},
  Sucovanhanh: [{}, { label: 'refused', params: { tab: 3 } }],
  PinkBillIndex: { params: firstBill },
  ReportBill: { params: firstBill },
  GH1PRequest: { params: firstBill },
  QrPaymentPinkBill: {
    params: ({ courier }) => {
      const { code, doCode } = courier.bills[0]!;
      // The amount is a fixed 350,000, repeated in three fields, and does not come from the bill;
      // only the codes do.
      return { Description: code, docode: doCode, bill: code, Amount: 350_000, COD: 350_000, payAmt: 350_000 };
    },
  },
  ListBill: [{}, { label: 'bills', params: { tab: 1 } }],
  CreateDebBill: { params: ({ courier }) => ({ data: courier.statements[0]!.lines }) },
  DetailsDebBill: { params: ({ courier }) => ({ data: recordOf(courier.statements[0]!) }) },
  AddListBill: { params: ({ courier }) => ({ value: courier.statements[0]!.value, status: '01' }) },
  QrPayment: { params: { Description: 'QRP-BKNV-BK260102', Amount: 800_000, value: 'BK260102' } },
  ListLicencse: [{}, { label: 'bills', params: { tab: 1 } }],
  CreateDebDoc: { params: ({ courier }) => ({ data: documentsOf(courier.bills).slice(0, 3) }) },
  DetailsDebDoc: { params: ({ courier }) => ({ data: handoverRecord(courier.handovers[0]!) }) },
  BangkePhiTraXa: { as: 'dispatcher' },
  DetailsFee: {
    as: 'dispatcher',
    // Takes the second fee statement, so at least two must exist.
    params: ({ courier }) => ({ data: feeStatementRow(courier.feeStatements[1]!), isTPVH: false }),
  },
  ListBillEmp: {},
  OptionApp: { params: { listactive: dataGN, screen: 'QOV' } },
  DetailsListBags: { params: ({ courier }) => ({ data: courier.moneyBags[1]! }) },
  DetailsCorectWeight: { params: ({ courier }) => ({ data: courier.weightControls[0]! }) },
  WebviewPage: { params: { link: '/baseUrlWEBQOV/', title: 'Trang web' } },
  CameraScan: { params: { screen: 'FindBill' } },
  BillOnline: { params: { params: '02' } },
  CalculatorIndex: [
    {},
    { label: 'order', params: (data) => ({ screen: 'BillOnline', databill: waitingOrder(data, 1) }) },
  ],
  DoOnlineBill: [
    { params: (data) => pricedOrder(data, 6) },
    { label: 'unpriced', params: (data) => unpricedOrder(data, 2) },
  ],
  DoBillDuAn: { params: (data) => unpricedOrder(data, 3) },
  WhiteBillQOV: { params: senderCopy },
  DoBillNewIndex: {},
  ScanScreen: {},
  PrinterSetting: {},
  BillNotReceiver: {},
  LisBillDelivery: {},
  TransportMultiBill: {},
  ReportMulti: {},
  BillComplaint: {},
  GH1PIndex: {},
  FshopBarcode: {},
  SearchAppQOV: {},
  NotiIndex: {},
  PackageQOVIndex: {},
  PackageDetails: { params: ({ courier }) => ({ data: courier.parcelBags[0]! }) },
  ListBags: {},
  RefCustomer: {},
  CreateRefCustomer: {},
  DetailsRefCustomer: {
    // Picks the first lead with a cargo value. The spread makes a copy, so the added status name
    // does not end up in the shared lead.
    params: ({ crm }) => ({ data: { ...crm.leads.find((one) => one.cargo_value)!, status_name: 'Đang liên hệ' } }),
  },
  ReportProductivitiIndex: {},
  ListBillGetPay: { params: () => ({ type: 'DEL', fromDate: start30Day(), toDate: today() }) },
  StartChat: {},
  ChatScreen: {
    params: {
      room: 'room-1',
      currentUser: { ...participantOf(people.demo), user_id: people.demo.id },
      userto: participantOf(people.manager),
    },
  },
  SettingCamera: {},
  HappyNess: {},
  Rating360: {},
  EmpInfoQov: {},
  EnpsEmp: {},
  CustomerLeave: {},
  CustomerNew: {},
  Danhsachkhaosat: {},
  CheckInYEP: [{}, { label: 'welcome', as: 'manager' }],
  CheckInYEPAdmin: {},
  PhoneBook: {},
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
