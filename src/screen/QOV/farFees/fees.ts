import type { FarFeeLineRecord, FeeStatementRow } from '@/api/courier/farFees';
import { isSameId } from '@/utils/ids';
import { numberOf, type Amount } from '@/utils/numbers';
import { wholeSum } from '../statements/figures';

export const notYours = 'Bạn không có quyền chỉnh sửa bảng kê này';

/** Dispatch works on a statement that it has taken over, a head of operations on one that waits for them. */
export const isLocked = ({ matrangthai }: FeeStatementRow, isTPVH: boolean) =>
  !(matrangthai === '06' || (matrangthai === '10' && isTPVH));

export const isHolder = ({ manhanvien }: FeeStatementRow, partnerId?: string) => isSameId(partnerId, manhanvien);

/** A head of operations asks for the statements that were passed to them. */
export const askedBy = (partnerId: string, isTPVH: boolean) =>
  isTPVH ? { partnercodeTPVH: partnerId } : { partnercode: partnerId };

/** Why a line cannot be opened; nothing when it can. */
export function refusalOf(line: FarFeeLineRecord, statement: FeeStatementRow, partnerId?: string) {
  if (line.matrangthai === '06') return isHolder(statement, partnerId) ? undefined : notYours;
  return line.matrangthai === '10' ? undefined : 'Không thể chỉnh sửa vận đơn';
}

function approvedOf(line: FarFeeLineRecord) {
  if (line.matrangthai === '10') return { km: line.kmtpvhduyet, fee: line.phitpvhduyet };
  if (line.matrangthai === '06') return { km: line.kmdieudoduyet, fee: line.phidieudoduyet };
  return { km: line.kmketoanduyet, fee: line.phiduyet };
}

const distanceOf = (kms: (Amount | undefined)[]) =>
  Number(kms.reduce<number>((sum, km) => sum + numberOf(km), 0).toFixed(3));

export const totalsOf = (lines: FarFeeLineRecord[]) => ({
  fee: wholeSum(lines, (line) => line.phitraxa),
  approvedFee: wholeSum(lines, (line) => approvedOf(line).fee),
  km: distanceOf(lines.map((line) => line.kmdenghi)),
  approvedKm: distanceOf(lines.map((line) => approvedOf(line).km)),
});

export const typeOf = ({ tenloaidon }: FarFeeLineRecord) => (tenloaidon === 'Trả Hàng' ? 'T' : 'N');

export const levelOf = ({ matrangthai }: FarFeeLineRecord) => (matrangthai === '10' ? 'head' : 'dispatch');

/** The texts of the fields, empty where nothing has been approved. A fee of 0 is a decision, a distance of 0 is not. */
type Approval = { km: string; fee: string };

const approval = (km?: Amount, fee?: Amount): Approval => ({
  km: String(numberOf(km) || ''),
  fee: (fee ?? '') === '' ? '' : String(numberOf(fee)),
});

export const approvalsOf = (line: FarFeeLineRecord) => ({
  dispatch: approval(line.kmdieudoduyet, line.phidieudoduyet),
  head: approval(line.kmtpvhduyet, line.phitpvhduyet),
});

/** A fee that was approved can be corrected, not taken away: the proposal stands in only where there was none. */
export const lacksFee = (line: FarFeeLineRecord, fee: string) =>
  fee === '' && approvalsOf(line)[levelOf(line)].fee !== '';

const nextStatus: Record<string, string> = { '06': '10', '10': '02' };
const given = (text: string) => (text === '' ? undefined : Number(text) || 0);

/** Both levels are sent, whichever was edited. */
export function savedLine(line: FarFeeLineRecord, edited: Approval, { matrangthai = '' }: FeeStatementRow) {
  const approvals = approvalsOf(line);
  approvals[levelOf(line)] = edited;
  const { dispatch, head } = approvals;
  return {
    id: Number(line.idchitiet),
    status: nextStatus[matrangthai] ?? matrangthai,
    approval_feedd: given(dispatch.fee) ?? numberOf(line.phitraxa),
    approval_feetpvh: given(head.fee),
    cod: numberOf(line.phitraxa),
    bill: line.svd,
    km: line.kmdenghi,
    km_feedd: given(dispatch.km),
    km_feetpvh: given(head.km),
    typebill: typeOf(line),
  } as const;
}
