/*
 * Holds the questions that bring out the sandbox's data when its reading operations are tried one
 * after the other. The usual fields go to all those operations alike, many names for the same few
 * values, and the test adds time ranges to them. For operations that need a particular record or
 * status, questionsTo builds further questions from the data of a sandbox, and these have to be
 * put to that same sandbox, since their codes and ids are read from it.
 */
import type { Fields } from '../src/api/client/engine';
import { people } from './cast';
import type { Sandbox } from './index';

/**
 * Most questions are asked on behalf of demo, whose key is also the AndroidKey below. The courier
 * serves the questions about somebody who quits, and the director is a second employee to look up.
 */
const { demo, courier, director } = people;
/**
 * Spread first wherever a question has fields of its own. The bookings and incurred costs of
 * transport get this very object, so nothing may write into it.
 */
const pages = { page: 1, limit: 50 };

/** What most questions hold. */
export const usual: Fields = {
  ...pages,
  pageQuery: 1,
  PageQuery: 1,
  PageSize: 50,
  PageIndex: 1,
  AndroidKey: 'demo',
  androidKey: 'demo',
  emp_code: demo.code,
  employeeId: demo.code,
  user_id: demo.id,
  transport_trip_id: 1,
  province_id: '50',
  district_id: '768',
  year: '2026',
  month: '03',
};

/**
 * Makes a question of each value: one('id', 1, 2) gives [{ id: 1 }, { id: 2 }]. The list can be
 * mapped to add further fields, as the leave list does with its three statuses. Without values it
 * is empty, and the operation is then not asked at all.
 */
const one = (field: string, ...values: unknown[]): Fields[] => values.map((value) => ({ [field]: value }));

/** What else has to be asked to see all that the sandbox knows, by the names of the operations. */
export function questionsTo({ courier: qov, express, warehouse, transport, assets }: Sandbox['data']) {
  // The first bill stands for any bill. The sandbox has to hold at least one, and seven for
  // scanPinkBillQR, or building the questions throws.
  const [bill] = qov.bills;
  // Picked by position: the second order is the one whose issues are asked for, so the order of
  // this list matters.
  const [order, troubled] = express.orders;
  // By position as well: the first vehicle's short plate goes to the EUP operations and the second
  // one's to those of DSS. Swapping the two vehicles in the data would ask each service about the
  // other's.
  const [eup, dss] = transport.vehicles.map(({ license_plate_short }) => license_plate_short);
  // Fixed dates as text, which the questions built on own and waiting take over. Records dated
  // outside 2026 need another range here.
  const year = { from_date: '2026-01-01', to_date: '2026-12-31' };
  // For services that take times as numbers: in milliseconds, 4e12 lies in the year 2096, so
  // nothing current falls outside.
  const anyTime = { ...pages, startdate: 0, enddate: 4e12 };
  // One person under three names: partnerId and employee take the id, empCode takes the code. A
  // status is added where a list is asked by it.
  const own = { partnerId: demo.id, employee: demo.id, empCode: demo.code, ...year };
  // Start and end for the vehicle logs, which the two services want under different names. The
  // hour lies on the day to which the test sets its clock, and what the sandbox holds depends on
  // that day, so the two dates belong together.
  const hour = ['2026-03-18 08:00', '2026-03-18 09:00'];
  // For the lists by month, of added time, duty, leave and overtime. Their counterparts by
  // employee ask for status A instead, or for each of the three statuses in the case of leave, so
  // both kinds of record come up.
  const waiting = { status: 'P', ...year };

  // Each key must be the exact name of an operation: the type allows any text, but the test looks
  // the name up and fails on one it can't find. The usual fields aren't added to these questions,
  // so each has to carry all it needs; an id missing from the address is filled in as 1. They are
  // asked in the order written, on one sandbox, so what a question changes is there for the later
  // ones: updateVehicleHandoverAPI refuses a handover before getVehicleHandoverAPI reads them.
  const questions: Record<string, Fields | Fields[]> = {
    // couriers
    fetchDetailsPink: { Bill: bill!.code },
    fetchFindBillEs: { Bill: bill!.code },
    fetchGetListBillDebt: { androidKey: 'demo', bill: 'KV1001900' },
    fetchGetListVaPaymentNew: { ...pages, androidKey: 'demo', fromDate: 0, toDate: 4e12, status: ['01', '02', '03'] },
    fetchGetVaPaymentNew: one('value', ...qov.statements.map(({ value }) => value)),
    fetchInfoPartner: { BPartnerValue: demo.code },
    fetchListBillOnline: { type: '02', search: '' },
    fetchListIssueQOV: one('do_code', ...qov.bills.map(({ code }) => code)),
    fetchNotiManager: { NoticeType: '3,9', PageQuery: 1 },
    fetchOneUserErp: { id: demo.code },
    BillPackageDetailsQOV: { olb_billpackage_value: qov.parcelBags[0]!.Value },
    getAmtIncurred: { ...anyTime, partnercode: demo.code },
    getBillDReceiverDelivery: ['PIC', 'DEL'].map((type) => ({ type, fromDate: '2026-01-01', toDate: '2026-12-31' })),
    getBillVaPaymentQRCodeVib: { Description: 'Bill KV1001900eob', Amount: 120_000 },
    getCheckinYep: {},
    getCheckinYepId: { id: demo.code },
    getControlCodFee: { ...pages, startdate: '01-01-2026', enddate: '31-12-2026' },
    getControlCodFeeDetails: one('controlcodfee', ...qov.feeStatements.map(({ code }) => code)),
    getDashBoardWarehouse: one('typeDb', 'wew_with_trip', 'stock').map((type) => ({
      ...type,
      fromDate: 0,
      toDate: 1e8,
    })),
    getImgQCReject: { startdate: '01/01/2026', enddate: '31/12/2026' },
    getInfoCustomerQOV: { CustomerValue: bill!.sender.code },
    getOverallTimekeeping: { day: '17', month: '03', year: '2026' },
    loadDetailsHandoverDoc: { dochandoverCode: qov.handovers[0]!.code },
    loadDetailsPackageBillQov: { OLB_Billpackage_Value: qov.moneyBags[0]!.billPackage },
    postReportGet: { Bill: bill!.code, DelayCase_ID: 1000100 },
    scanDOBILL: one('Bill', bill!.code, ...qov.pickupOrders.map(({ doCode }) => doCode)),
    scanPinkBillQR: { Bill: qov.bills[6]!.code },
    weightControlCheck: { Docode: bill!.code },
    // express couriers
    BillPackageDetails: { olb_billpackage_value: express.parcelBags[0]!.Value },
    checkBillStatus: { id: order!.do_code },
    fetchInfoCustomerQOX: { CustomerValue: order!.sender_code },
    fetchListIssue: { id: troubled!.do_code },
    fetchRouterQOX: { q: order!.do_code },
    getListApartBill: one('status', 'P', 'A', 'R').map((status) => ({ ...pages, ...status })),
    getListBillProductivityQOX: { loaivandon: 'T', fromDate: '01/01/2026', toDate: '31/12/2026' },
    loadDetailsPackageBillQox: { OLB_Billpackage_Value: express.moneyBags[0]!.billPackage },
    scanPinkBillQOX: { Bill: express.bills[0]!.code },
    // warehouses
    checkCodeWH_QOV: one('Value', ...warehouse.codes.slice(0, 5).map(({ value }) => value)),
    checkWHCode_QOV: { bill: 'KV7000001' },
    getDetailsPartner_QOV: { BPartnerValue: demo.code },
    getLisImExptWarehouse_QOV: one('OperationType', 'WIW', 'WEW', 'WEB'),
    getListScannedWarehouse_QOV: one('OLBWHOperationValue', ...warehouse.codes.slice(0, 11).map(({ value }) => value)),
    getListServicesPartner_QOV: { OrgID: 1 },
    // the staff shop
    GetListProductOrders: { partnerCode: demo.code, fromDate: 0, toDate: 4e12, status: '' },
    ListCommentProduct: { ProductCode: '10001' },
    ListProductItemCart: { data: ['10001'] },
    // tickets and assets
    GetCSTicketData: { fromDate: '2026-01-01', toDate: '2026-12-31', empCode: demo.code, ttxuly: 'CS01' },
    fetchInventoryLo: { employee_id: demo.code },
    fetchListInventoryAsset: { product_code: assets.assets[0]!.product_code },
    fetchListPostOffice: { org_value: 'HCM' },
    getDetailTasks: { id: 501 },
    getDetailedTask: { id: 501 },
    getDetailedTicket: one('id', ...Array.from({ length: 20 }, (_, n) => 1001 + n)),
    getNotificationTicket: { ...pages, type: 'ticket' },
    getQuitEmpHRM: { user_code: courier.code },
    getQuitTicket: { user_code: courier.code },
    getTicketById: { id: 901 },
    getTicketList: { user_erp_code: demo.code },
    getTicketsList: { ...pages, monitor_type: 1 },
    getTicketsListCs: { user_code: demo.code },
    getWorkLocationHRM: { org_code: 'HCM' },
    // HR
    checkInOutStatusDay: { emp_code: demo.code, day: '2026-03-17' },
    checkInOutStatusMonth: { emp_code: demo.code, month: '2026-03' },
    fetchReasonList: { reason_type: 'over_time' },
    fetchShiftMonth: { time0: '2026-03-01', time1: '2026-04-30' },
    getAddTimeKepping: { ...own, status: 'A' },
    getAddTimeKeppingByMonth: waiting,
    getDutyByEmp: { ...own, status: 'A' },
    getDutyMonth: waiting,
    getEmpByCode: one('id', demo.code, director.code),
    getEmpShiftByDay: { empCode: demo.code, time: '17-03-2026' },
    getInOutShift: { emp_code: demo.code, day: '2026-03-17' },
    getLeaveList: one('status', 'A', 'P', 'R').map((status) => ({ ...own, ...status })),
    getLeaveMonth: waiting,
    getListApproveCheckin: { check_in: '2026-03-17' },
    getOTMonth: waiting,
    getOtByEmp: { ...own, status: 'A' },
    getPayCheck: { employee_id: demo.id, time: '2026-03' },
    // CRM
    getAccountsById: { id: 301 },
    getLeadById: { id: 502 },
    getRefCustomerByTicket: { utm_source_user: demo.code },
    // transport
    GetExportCode: { export_code: 805011 },
    checkOutEUP: { id: transport.vehicles[0]!.id },
    getDetailVehicleRealtimeDSS: { trackName: dss },
    getDetailVehicleRealtimeDSSHook: { trackName: dss },
    getDetailVehicleRealtimeEUP: { vehicleNo: eup },
    getDetailVehicleRealtimeEUPHook: { vehicleNo: eup },
    getDetailedDriverAPI: { id: demo.id },
    getDetailedVehicleDiaryAPI: one('id', 1, 2),
    getDriverByCodeAPI: { code: demo.code },
    getExport: { export_code: 805010 },
    getLastTrip: { vehicleId: transport.vehicles[0]!.id },
    getLogVehicleDSS: { TrackName: dss, startDate: hour[0], endDate: hour[1] },
    getLogVehicleEUP: { vehicleNo: eup, startTime: hour[0], endTime: hour[1] },
    getPriceOffCategory: { cost_type_id: 1 },
    getRepaireRuleDetailAPI: { maintenance_id: 4, repair_rule_id: transport.tickets[3]!.rules[0] },
    getStatementsExpense: one('transport_trip_id', ...Object.keys(transport.tripCosts.statements)),
    getTimeExpectedOfPlaces: { routing_road_id: 1, start_at: 0 },
    getTransportBookings: pages,
    getTransportBookingsDrafsByID: one('id', ...transport.bookingDrafts.map(({ id }) => id)),
    getTransportIncurred: pages,
    getTransportTripCosts: { transport_trip_id: transport.tripCosts.costs[0]!.transport_trip_id },
    getTransportTripProblem: {},
    getTransportTripsByID: one('id', ...transport.trips.map(({ id }) => id)),
    getTransportTripsOver30km: { from_wh_id: 202 },
    getUserDriverAPI: { code: demo.code },
    updateVehicleHandoverAPI: { id: 1, status: 'R', reason: 'Xe chưa được rửa' },
    getVehicleHandoverAPI: {},
    getVehiclesId: { id: transport.vehicles[0]!.id },
    getVehiclesLicensePlate: { license_plate: eup },
  };
  // The codes and ids were read while this was built, so records added to the sandbox afterwards
  // have no question of their own.
  return questions;
}
