/*
 * Compares the declared weight and size of a bill with what was measured again. Half of the bills
 * start with a finished control, and new ones are put before them in the same shared list. Both go
 * through recordOf, which works out the differences, and the initial ones then get a past date, a
 * varied result and photos. The check and the creation use the same lookup, so they refuse a bill
 * for the same reasons.
 */
import {
  createWeightControl,
  getWeightControls,
  weightControlCheck,
  weightcontrolexchangeinfo,
  type MeasuredBox,
  type WeightControlRecord,
} from '../../src/api/courier/weightControl';
import type { Answers } from '../frame';
import { poster } from '../pictures';
import { findBill, type Bill } from './bills';
import { convertedWeight } from './orders';

const hour = 3_600_000;

/**
 * The list is changed in place, so new controls are visible to whoever shares it.
 */
type Data = { bills: Bill[]; weightControls: WeightControlRecord[] };

/** Their results and states, in turn. */
const outcomes = ['00 01', '02 03', '01 02', '03 02', '04 02'];

/** What the courier has controlled in the last weeks: the bills of the second half of the round. */
export const createWeightControls = (bills: Bill[]): WeightControlRecord[] =>
  bills.slice(bills.length / 2).map((bill, n) => {
    // With an odd number of bills slice drops the fraction: of five, the last three are taken.
    const { packages, weight, long, wide, high } = bill.goods;
    // The pairs repeat after five bills, so n = 5 is '00 01' again.
    const [controlType, controlStatus] = outcomes[n % outcomes.length]!.split(' ');
    // Results other than '00' and '01' get a longer and heavier box, so that their records show a
    // difference.
    const isHeavier = controlType !== '00' && controlType !== '01';
    // One row stands for all packages: its sides are those of a single package, while both weights
    // cover them all.
    const box: MeasuredBox = {
      id: 1,
      packageLong: long + (isHeavier ? 6 : 0),
      wide,
      high,
      packageWeight: weight * packages + (isHeavier ? 1.5 : 0),
      dimension_Weight: convertedWeight({ long: long + (isHeavier ? 6 : 0), wide, high }) * packages,
      noPacks: packages,
      type: 'Thùng loại 1',
    };
    const record = recordOf(bill, [box]);
    const listImg = ['Thùng hàng', 'Trên cân'].map((title) => ({ imgLink: poster(title, '#2F6F8F') }));
    // Overrides the date and result that recordOf gives a new control. The dates go back 4, 21, 38
    // hours and so on.
    return {
      ...record,
      dateTrx: Date.now() - (4 + n * 17) * hour,
      controlType,
      controlStatus,
      listpacket: record.listpacket?.map((packet) => ({ ...packet, listImg })),
    };
  });

/** Packages that are weighed and measured again, once for each bill. */
export function answerWeightControl({ answer }: Answers, data: Data) {
  /** The bill, or why it cannot be controlled. */
  function look(code: string) {
    const bill = findBill(data.bills, code);
    if (!bill) return 'Không tìm thấy vận đơn';
    // Compared by bill.code, the one recordOf stores, and not by the code that was typed. Callers
    // tell a refusal from a bill by its being a string.
    return data.weightControls.some((record) => record.bill === bill.code) ? 'Vận đơn đã được kiểm soát' : bill;
  }

  const refuse = (ReturnMessage: string) => ({ ReturnCode: '1', ReturnMessage });

  answer(weightControlCheck, ({ Docode }) => {
    const bill = look(Docode);
    return typeof bill === 'string' ? refuse(bill) : { ReturnCode: '200' };
  });

  answer(weightcontrolexchangeinfo, ({ length, wide, high }) => ({
    ReturnCode: '200',
    Dimension_Weight: convertedWeight({ long: Number(length), wide: Number(wide), high: Number(high) }),
  }));

  answer(createWeightControl, ({ Docode, data: boxes }) => {
    // Looked up again, since a control may have been added after the earlier check.
    const bill = look(Docode);
    if (typeof bill === 'string') return refuse(bill);
    data.weightControls.unshift(recordOf(bill, boxes));
    return { ReturnCode: '200' };
  });

  // Pages count from 1: with 12 records and a limit of 10 there are two, and page 2 starts at
  // index 10.
  answer(getWeightControls, ({ page, limit }) => ({
    ReturnCode: '200',
    totalpage: Math.ceil(data.weightControls.length / limit),
    data: data.weightControls.slice((page - 1) * limit, page * limit),
  }));
}

const sum = (boxes: MeasuredBox[], field: 'packageWeight' | 'dimension_Weight' | 'noPacks') =>
  boxes.reduce((total, box) => total + box[field], 0);

function recordOf({ code, doCode, goods }: Bill, boxes: MeasuredBox[]): WeightControlRecord {
  // Goods are declared per package and multiplied here, while measured rows are summed as they
  // are. Two packages of 3 kg declare 6; a measured 7.5 gives devianKg 1.5.
  const declared = { weight: goods.weight * goods.packages, converted: convertedWeight(goods) * goods.packages };
  const measured = { weight: sum(boxes, 'packageWeight'), converted: sum(boxes, 'dimension_Weight') };
  // Differences are measured minus declared, so a negative one means less than declared. tlMax is
  // the larger of the measured and the converted weight.
  return {
    bill: code,
    docode: doCode,
    dateTrx: Date.now(),
    controlType: '00',
    controlStatus: '01',
    weight: declared.weight,
    dimensionWeight: declared.converted,
    longg: goods.long,
    wide: goods.wide,
    high: goods.high,
    devianKg: measured.weight - declared.weight,
    dimensionKg: measured.converted - declared.converted,
    devianPacket: sum(boxes, 'noPacks') - goods.packages,
    tlMax: Math.max(measured.weight, measured.converted),
    listpacket: boxes.map((box) => ({
      packetName: box.type,
      longg: box.packageLong,
      wide: box.wide,
      high: box.high,
      packageCount: box.noPacks,
      packageWeight: box.packageWeight,
      dimensionWeight: box.dimension_Weight,
    })),
  };
}
