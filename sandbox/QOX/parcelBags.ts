/*
 * Keeps the parcel bags of one brand in memory and answers for creating, listing, filling,
 * emptying and completing them. A table gives each brand its own requests, code prefix and name
 * for the id field, and the same handlers then serve either. A bag is open with status '01' and
 * packed with '02'; lines can be added or removed only while it is open, and completing it is
 * one-way. The returned array is the one that the handlers change.
 */
import type { Id } from '../../src/api/client/engine';
import * as api from '../../src/api/courier/parcelBags';
import { branchOf, warehouses } from '../cast';
import type { Answers } from '../frame';
import { pageOf } from '../paging';
import { hour, turn } from './customers';

// Both brands have bags of their own, behind the same questions.
const services = {
  QOV: {
    prefix: 'TKV',
    idField: 'OLB_Billpackage_ID',
    houses: api.getWarehouseQOV,
    create: api.fetchBillPackageQOV,
    list: api.loadListBillPackageQOV as typeof api.loadListBillPackage,
    lines: api.BillPackageDetailsQOV,
    insert: api.InsertSealBillQov,
    remove: api.DeleteBillPackageDetailsQov,
    complete: api.fetchBillPackageCompleteQOV,
  },
  QOX: {
    prefix: 'TKX',
    idField: 'ID',
    houses: api.getWarehouseQOX,
    create: api.fetchBillPackage,
    list: api.loadListBillPackage,
    lines: api.BillPackageDetails,
    insert: api.InsertSealBill,
    remove: api.DeleteBillPackageDetails,
    complete: api.fetchBillPackageComplete,
  },
};

/** A brand's parcel bags: two open ones of today, and packed ones before. `codes` are the bills that it knows. */
export function parcelBags({ answer }: Answers, brand: keyof typeof services, codes: () => string[]) {
  const service = services[brand];
  // One counter runs through all bags of the brand, so a line id is unique across them and removal
  // can go by id alone.
  let lineId = 1;
  const lineOf = (bill: string) => ({ id: lineId++, bill });

  function bagOf(number: number, warehouse: number, CreateTime: number, bills: string[] = [], Status = '01') {
    // The warehouse must be one of the known ones; an unknown id would throw here, before a bag is
    // made.
    const { name, branch } = warehouses.find(({ id }) => id === warehouse)!;
    return {
      OLB_Billpackage_ID: 5000 + number,
      Value: `${service.prefix}-${260_100 + number}`,
      Status,
      CreateTime,
      OLB_Warehouse_Name: warehouses[0]!.name,
      OLB_WarehouseTo_Name: name,
      ReceiveCity: branchOf(branch).city,
      lines: bills.map(lineOf),
    };
  }

  // Newest first: n = 0 becomes bag 14, with id 5014 and number 260114, and n = 13 becomes bag 1.
  // Bag n = 1 is open and empty, the others hold 3 to 7 bills. From n = 2 on they are packed and
  // 30 hours apart, starting 60 hours ago.
  const bags = Array.from({ length: 14 }, (_, n) => {
    const bills = Array.from({ length: n === 1 ? 0 : 3 + (n % 5) }, (__, m) => `EX${26_010_000 + n * 100 + m}`);
    return bagOf(
      14 - n,
      turn(warehouses, n * 3 + 9).id,
      Date.now() - (n < 2 ? 0 : n * 30) * hour,
      bills,
      n < 2 ? '01' : '02',
    );
  });

  // Carries both pairs of field names, so one refusal fits each of the requests that change a bag.
  const refusal = (text: string) => ({ errorCode: '400', errorMessage: text, ReturnCode: '400', ReturnMessage: text });
  const done = { errorCode: '200', ReturnCode: '200' };
  const openBag = (id: Id) => bags.find((bag) => bag.OLB_Billpackage_ID === id && bag.Status === '01');

  answer(service.houses, () => ({
    ErrorCode: '200',
    data: {
      list: warehouses.map(({ id, name, branch }) => ({
        ID: id,
        name,
        value_city: branchOf(branch).areacode,
        AD_Org_ID: branchOf(branch).id,
      })),
    },
  }));

  answer(service.create, ({ OLB_WarehouseTo_ID, CreateTime }) => {
    // Bags are never taken out, so the length plus one is a free number: after the 14 initial bags
    // the next is 15.
    bags.unshift(bagOf(bags.length + 1, Number(OLB_WarehouseTo_ID), CreateTime));
    return done;
  });

  answer(service.list, (question) => {
    // A question that has a bag code is searched by it and its dates are not looked at; otherwise
    // the creation time must lie within the inclusive range.
    const found = bags
      .filter(({ Status }) => !question.StatusValue || Status === question.StatusValue)
      .filter(({ Value, CreateTime }) =>
        'BillPackageValue' in question
          ? Value.includes(question.BillPackageValue.toUpperCase())
          : CreateTime >= question.StartDate && CreateTime <= question.EndDate,
      );
    const { rows, pages } = pageOf(found, question.pageQuery);
    // The lines give way to their count, and the id goes out under the brand's own field name.
    const Details = rows.map(({ lines: { length }, OLB_Billpackage_ID, ...bag }) => ({
      ...bag,
      [service.idField]: OLB_Billpackage_ID,
      CountBill: length,
      CountDocumentNo: length,
      PackageCountTotal: length,
    }));
    return { errorCode: '200', data: { Details, LastPage: pages } };
  });

  answer(service.lines, ({ olb_billpackage_value }) => ({
    errorCode: '200',
    data: bags.find(({ Value }) => Value === olb_billpackage_value)?.lines ?? [],
  }));

  answer(service.insert, ({ OLB_BillPackage_ID, BillImp }) => {
    const bag = openBag(OLB_BillPackage_ID);
    // Searches packed bags as well as open ones, the target included, so a bill can be in one bag
    // at most.
    const holder = bags.find(({ lines }) => lines.some(({ bill }) => bill === BillImp));
    if (!bag) return refusal('Túi kiện đã đóng gói');
    if (holder) return refusal(`Vận đơn đã có trong túi ${holder.Value}`);
    if (!codes().includes(BillImp)) return refusal('Không tìm thấy vận đơn');
    bag.lines.push(lineOf(BillImp));
    return done;
  });

  answer(service.remove, ({ BillPackageValue, OLB_Sealbill_ID }) => {
    const bag = bags.find(({ Value, Status }) => Value === BillPackageValue && Status === '01');
    if (!bag) return refusal('Túi kiện đã đóng gói');
    // An id that is not in the bag changes nothing and still counts as done.
    bag.lines = bag.lines.filter(({ id }) => id !== OLB_Sealbill_ID);
    return done;
  });

  answer(service.complete, ({ OLB_BillPackage_ID }) => {
    const bag = openBag(OLB_BillPackage_ID);
    // One test catches both a bag that is not open and one without lines; the text then tells
    // which it was.
    if (!bag?.lines.length) return refusal(bag ? 'Túi kiện chưa có vận đơn' : 'Túi kiện đã đóng gói');
    bag.Status = '02';
    return done;
  });

  return bags;
}
