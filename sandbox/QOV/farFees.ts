/*
 * Follows claims for distance fees through their approval, from '01' by way of '06' and '10' to
 * '02' and '03'. A statement groups lines, and each line carries the kilometres and fee asked for
 * plus the figures of every level that has dealt with it. `move` is the one place where a
 * statement changes status, and it fills in figures that a level left open. The handlers share
 * `feeStatements`, whose newest entry comes first; the search for a bill's current line depends on
 * that order.
 */
import {
  getAmtIncurred,
  GetBPartnerInfoByDepartmentParent,
  getControlCodFee,
  getControlCodFeeDetails,
  UpdateBillAmtIncurred,
  UpdateControlCodFee,
  UpdateControlCodFeeDetails,
  type FarFeeLineRecord as Line,
} from '../../src/api/courier/farFees';
import { statusTraXa } from '../../src/constants/courierStatuses';
import { amountOf } from '../../src/utils/numbers';
import { people } from '../cast';
import type { Answers } from '../frame';
import { pageOf } from '../paging';
import type { Bill } from './bills';

/**
 * `head` is set only if the statement goes past a department head; `move` fills in that level's
 * figures only then.
 */
type FeeStatement = { code: string; status: string; createdAt: number; holder?: string; head?: string; lines: Line[] };

const { demo, dispatcher, manager } = people;
const nameOf = (status?: string) => statusTraXa.find(({ value }) => value === status)?.label;

/** How long accounting, which has no screen here, needs to approve a statement. */
const timeToApprove = 30_000;

/** Whoever passes a statement on approves the lines that they have not touched as they are. */
function move(statement: FeeStatement, status: string) {
  statement.status = status;
  for (const line of statement.lines) {
    line.matrangthai = status;
    // Reaching '06' approves nothing yet, so only the status changes.
    if (status === '06') continue;
    // `??=` fills in missing figures only, so an approved 0 stays 0.
    line.kmdieudoduyet ??= line.kmdenghi;
    line.phidieudoduyet ??= line.phitraxa;
    // On the move to '10' the head has yet to decide. Those figures are filled in when the
    // statement moves on to '02' or '03'.
    if (status !== '10' && statement.head) {
      line.kmtpvhduyet ??= line.kmdieudoduyet;
      line.phitpvhduyet ??= line.phidieudoduyet;
    }
    if (status !== '03') continue;
    // Without a head the dispatcher's figures are taken over directly.
    line.kmketoanduyet ??= line.kmtpvhduyet ?? line.kmdieudoduyet;
    line.phiduyet ??= line.phitpvhduyet ?? line.phidieudoduyet;
  }
}

/** One at each level, all of today: the lists begin with this month. */
export const createFeeStatements = (bills: Bill[]) =>
  ['01', '06', '10', '03'].map((status, n) => {
    // Shortly after midnight, going back n hours would land on the day before, so the time is held
    // at one second past midnight. At 01:30 the fourth statement would otherwise be from 22:30
    // yesterday.
    const createdAt = Math.max(Date.now() - n * 3_600_000, new Date().setHours(0, 0, 1, 0));
    // Line ids run from 1 to 8 across the four statements. The first asks for 12 and 18.5 km, thus
    // 36,000 and 55,500. In status '03' the final figures are preset at 10 km and 30,000, and
    // `move` leaves them so.
    const lines = [12, 18.5].map((km, at): Line => ({
      idchitiet: n * 2 + at + 1,
      svd: `KV${1001700 - n * 2 - at}`,
      docode: `DO${5001700 - n * 2 - at}`,
      tenloaidon: at ? 'Nhận Hàng' : 'Trả Hàng',
      matrangthai: '01',
      nvtrahang: demo.name,
      ngaytrahang: createdAt,
      ngoaithanhxa: 25_000,
      diachi: bills[n * 2 + at]?.receiver.street,
      kmdenghi: km + n,
      phitraxa: (km + n) * 3000,
      ...(status === '03' && { kmketoanduyet: 10, phiduyet: 30_000, ghichukt: 'Tính theo tuyến ngắn nhất' }),
    }));
    if (n > 1) lines[0]!.ghichudieudo = 'Đường cấm tải, phải đi vòng';
    const holders = { holder: n > 0 ? dispatcher.code : undefined, head: n > 1 ? manager.code : undefined };
    const statement: FeeStatement = { code: `PTX${260104 - n}`, status, createdAt, lines, ...holders };
    // Runs once the lines and the head are in place, since it reads both to fill in the levels
    // already passed.
    if (n > 0) move(statement, status);
    return statement;
  });

export function feeStatementRow({ code, status, createdAt, holder, lines }: FeeStatement) {
  // Adds up one field over the lines: 12 and 18.5 km make 30.5 km for the first statement.
  const sum = (field: keyof Line) => lines.reduce((total, line) => total + amountOf(line[field]), 0);
  return {
    mabangke: code,
    matrangthai: status,
    trangthai: nameOf(status),
    ngaygiaodich: createdAt,
    manhanvien: holder,
    tennhanvien: demo.name,
    slvd: lines.length,
    km: sum('kmdenghi'),
    codbkedieudodenghi: sum('phitraxa'),
    km_dd: sum('kmdieudoduyet'),
    phidieudoduyet: sum('phidieudoduyet'),
    km_tpvh: sum('kmtpvhduyet'),
    phitpvhduyet: sum('phitpvhduyet'),
    km_kt: sum('kmketoanduyet'),
    codbkeketoan: sum('phiduyet'),
  };
}

export function answerFarFees({ answer }: Answers, { feeStatements }: { feeStatements: FeeStatement[] }) {
  const find = (wanted: string) => feeStatements.find(({ code }) => code === wanted);
  const allLines = () => feeStatements.flatMap(({ lines }) => lines);
  // A copy, so the label isn't stored with the line and follows its status.
  const named = (line: Line) => ({ ...line, trangthai: nameOf(line.matrangthai) });
  // `total` counts the rows before paging.
  const listed = <Row>(all: Row[], page: number, limit: number) => ({
    success: true,
    data: pageOf(all, page, limit).rows,
    total: all.length,
  });
  // Turns day-month-year around into ISO order. Without an offset the time is read in the local
  // zone, like the start of day in `createFeeStatements`.
  const timeOf = (day = '', clock: string) => Date.parse(`${day.split('-').reverse().join('-')}T${clock}`);

  answer(getControlCodFee, ({ partnercodeTPVH, controlcodfee, startdate, enddate, status, page, limit }) => {
    // A search by code ignores the dates. A status or head that isn't given doesn't narrow the
    // list.
    const found = feeStatements
      .filter((one) => one.status === (status ?? one.status) && (!partnercodeTPVH || one.head === partnercodeTPVH))
      .filter(({ code, createdAt }) =>
        controlcodfee
          ? code.includes(controlcodfee.toUpperCase())
          : createdAt >= timeOf(startdate, '00:00:00') && createdAt <= timeOf(enddate, '23:59:59.999'),
      );
    return listed(found.map(feeStatementRow), page, limit);
  });

  answer(getControlCodFeeDetails, ({ controlcodfee, page, limit }) =>
    listed(find(controlcodfee)?.lines.map(named) ?? [], page, limit),
  );

  answer(GetBPartnerInfoByDepartmentParent, () => ({
    ReturnCode: '200',
    Data: { Details: [manager, demo].map(({ name, code }) => ({ Name: name, Value: code })) },
  }));

  answer(UpdateControlCodFee, ({ ControlCodFeeCode, Status, BpartnerCode, BpartnerCodeTPVH }) => {
    const statement = find(ControlCodFeeCode);
    // Only these steps are allowed, written as current>wanted. Sending the same step twice is
    // refused, as the statement has already moved on.
    if (!statement || !['01>06', '06>10', '06>02', '10>02'].includes(`${statement.status}>${Status}`)) {
      return { ReturnCode: '1', ReturnMessage: 'Trạng thái bảng kê đã thay đổi' };
    }
    // The first holder and head to be named stay. Both are set before `move`, which needs the
    // head.
    statement.holder ??= BpartnerCode;
    statement.head ??= BpartnerCodeTPVH;
    move(statement, Status);
    // No request can move a statement out of '02', so this timer is what completes it. `unref`
    // keeps a waiting timer from holding the process open.
    if (Status === '02') setTimeout(() => move(statement, '03'), timeToApprove).unref();
    return { ReturnCode: '200' };
  });

  // Only the first detail of the request is applied.
  answer(UpdateControlCodFeeDetails, ({ ListDetails: [change] }) => {
    const line = allLines().find(({ idchitiet }) => idchitiet === change.id);
    if (!line || !('typebill' in change)) return { ReturnCode: '1', ReturnMessage: 'Không tìm thấy vận đơn' };
    // Figures that are left out overwrite the line with undefined, and the next `move` may fill
    // them in again.
    Object.assign(line, {
      matrangthai: change.status,
      kmdieudoduyet: change.km_feedd,
      phidieudoduyet: change.approval_feedd,
      kmtpvhduyet: change.km_feetpvh,
      phitpvhduyet: change.approval_feetpvh,
    });
    return { ReturnCode: '200' };
  });

  // A bill that was pushed back has a line in each of its statements; the newest one counts.
  answer(getAmtIncurred, ({ partnercode, bill = '', startdate, enddate, status, page, limit }) => {
    const lines = partnercode === demo.code ? allLines() : [];
    // `find` returns the first line with this bill's code, which is the newest because new
    // statements are put in front. Older lines are dropped before the status is compared, so they
    // don't turn up under their former status.
    const found = lines
      .filter((line) => line === lines.find(({ svd }) => svd === line.svd) && line.svd.includes(bill.toUpperCase()))
      .filter((line) => line.matrangthai === (status ?? line.matrangthai))
      .filter(({ ngaytrahang }) => Number(ngaytrahang) >= startdate && Number(ngaytrahang) <= enddate)
      .map((line) => {
        // What was asked for less what was approved: 45,000 - 30,000 leaves 15,000. Only a line in
        // '03' with something left can be pushed back, and the count of earlier pushes is its
        // number of lines less one.
        const phiconlai = amountOf(line.phitraxa) - amountOf(line.phiduyet);
        return {
          ...named(line),
          maloaidon: line.tenloaidon === 'Trả Hàng' ? 'T' : 'N',
          sokmdenghi: line.kmdenghi,
          phidenghi: line.phitraxa,
          kmktduyet: line.kmketoanduyet,
          phiconlai,
          daylai: line.matrangthai === '03' && phiconlai > 0 ? 'Y' : 'N',
          solandaylai: lines.filter(({ svd }) => svd === line.svd).length - 1,
        };
      });
    return listed(found, page, limit);
  });

  answer(UpdateBillAmtIncurred, ({ ListBill: [{ Bill: svd, CodFas }] }) => {
    const old = allLines().find((line) => line.svd === svd);
    if (!old) return { ReturnCode: '1', ReturnMessage: 'Không tìm thấy vận đơn' };
    // Only the facts of the delivery are carried over. The approved figures stay behind, so the
    // new claim passes through each level afresh.
    const { docode, tenloaidon, nvtrahang, ngaytrahang, diachi, kmdenghi } = old;
    const facts = { svd, docode, tenloaidon, nvtrahang, ngaytrahang, diachi, kmdenghi };
    // Lines are not removed here, so the count plus one is a free id: 9 after the first eight.
    const line = { ...facts, idchitiet: allLines().length + 1, matrangthai: '01', phitraxa: amountOf(CodFas) };
    // Has to go in front, as `getAmtIncurred` takes the first line of a bill for the current one.
    // After four statements the code is PTX260105.
    feeStatements.unshift({
      code: `PTX${260101 + feeStatements.length}`,
      status: '01',
      createdAt: Date.now(),
      lines: [line],
    });
    return { ReturnCode: '200' };
  });
}
