/*
 * Describes, as plain data, how three kinds of fee record are shown: statements, their lines, and
 * bills. Each look names the field of its code, the status that is green, the labelled rows and
 * the bands, a band being a pair of fields for kilometres and fee. The bands run from the proposal
 * through the dispatcher and the head to the accountant, and `hiddenIn` lists the statuses in
 * which a level is left out.
 */
import type { FarFeeBillRecord, FarFeeLineRecord, FeeStatementRow } from '@/api/courier/farFees';
import { dayText } from '@/utils/dateTexts';
import { formatCurrency, numberOf } from '@/utils/numbers';
import type { FeeLook } from './FeeFace';

/**
 * Lines and bills show the time down to the second, while a statement's date goes through
 * `dayText` without this format.
 */
const timeText = (time?: string | number) => dayText(time, 'DD/MM/YYYY HH:mm:ss');

/**
 * In '10' a statement still hides the head's band, whereas `lineLook` shows it for a line in that
 * status. The lists differ on this point, so they cannot be shared.
 */
export const statementLook: FeeLook<FeeStatementRow> = {
  code: ['Mã bảng kê', 'mabangke'],
  green: '06',
  rows: [
    { label: 'Ngày tạo:', value: (row) => dayText(row.ngaygiaodich) },
    { label: 'Nhân viên:', value: (row) => row.tennhanvien },
    { label: 'Số lượng vận đơn:', value: (row) => row.slvd },
  ],
  bands: [
    { km: 'km', fee: 'codbkedieudodenghi' },
    { km: 'km_dd', fee: 'phidieudoduyet', hiddenIn: ['01'] },
    { km: 'km_tpvh', fee: 'phitpvhduyet', hiddenIn: ['01', '06', '10'] },
    { km: 'km_kt', fee: 'codbkeketoan', hiddenIn: ['01', '02', '06', '10'] },
  ],
};

/**
 * A line in '06' hides the bands of the head and the accountant, one in '10' only the
 * accountant's, and one in '03' none.
 */
export const lineLook: FeeLook<FarFeeLineRecord> = {
  code: ['Số vận đơn', 'svd'],
  green: '03',
  rows: [
    { label: 'DO Code:', value: (row) => row.docode },
    { label: 'Loại đơn:', value: (row) => row.tenloaidon },
    { label: 'NV:', value: (row) => row.nvtrahang },
    { label: 'Ngày xác nhận:', value: (row) => timeText(row.ngaytrahang) },
    { label: 'Ghi chú kế toán:', value: (row) => row.ghichukt },
    { label: 'Ghi chú điều độ:', value: (row) => row.ghichudieudo },
    { label: 'Phí ngoại thành xa:', value: (row) => formatCurrency(row.ngoaithanhxa) },
    { label: 'Địa chỉ:', value: (row) => row.diachi },
  ],
  bands: [
    { km: 'kmdenghi', fee: 'phitraxa' },
    { km: 'kmdieudoduyet', fee: 'phidieudoduyet', hiddenIn: ['01'] },
    { km: 'kmtpvhduyet', fee: 'phitpvhduyet', hiddenIn: ['01', '06'] },
    { km: 'kmketoanduyet', fee: 'phiduyet', hiddenIn: ['01', '02', '06', '10'] },
  ],
};

/**
 * A bill may have no status at all, hence `noStatus`; no `hiddenIn` list covers that case. A
 * missing count of pushes is shown as 0 through `numberOf`.
 */
export const billLook: FeeLook<FarFeeBillRecord> = {
  code: ['Số vận đơn', 'svd'],
  green: '03',
  noStatus: 'Chưa tạo BK',
  rows: [
    { label: 'DO Code:', value: (row) => row.docode },
    { label: 'Loại:', value: (row) => row.tenloaidon },
    { label: 'NV trả:', value: (row) => row.nvtrahang },
    { label: 'Ngày trả hàng:', value: (row) => timeText(row.ngaytrahang) },
    { label: 'Phí ngoại thành xa:', value: (row) => formatCurrency(row.ngoaithanhxa) },
    { label: 'Phí còn lại:', value: (row) => formatCurrency(row.phiconlai) },
    { label: 'Địa chỉ:', value: (row) => row.diachi },
    { label: 'Số lần đẩy lại:', value: (row) => numberOf(row.solandaylai) },
  ],
  bands: [
    { km: 'sokmdenghi', fee: 'phidenghi' },
    { km: 'kmdieudoduyet', fee: 'phidieudoduyet', hiddenIn: ['01'], note: ['Ghi chú điều độ', 'ghichudieudo'] },
    { km: 'kmtpvhduyet', fee: 'phitpvhduyet', hiddenIn: ['01', '06', '10'] },
    { km: 'kmktduyet', fee: 'phiduyet', hiddenIn: ['01', '06', '07', '10'], note: ['Ghi chú kế toán', 'ghichukt'] },
  ],
};
