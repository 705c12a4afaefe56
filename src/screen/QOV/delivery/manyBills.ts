import type { BillAmounts, PinkBillRecord, postMultiPinkBills } from '@/api/courier/deliveries';
import { isSameValue } from '@/components/data/records/sameValues';
import type { Photo } from '@/platform/images';
import { playSound } from '@/platform/sound';
import { localize } from '@/utils/localize';
import { commonFailure } from '@/utils/messages';
import { amountOf, sumOf } from '@/utils/numbers';

type Amounts = BillAmounts & Pick<PinkBillRecord, 'TranAmt'>;

/** A bill that is delivered among others. */
export type MultiBillItem = Amounts & {
  /** The code as it was typed or read. */
  bill: string;
  /** The bill's own code. */
  Bill?: string;
  ReceiverName?: string;
  /** The amounts as the service has them. The courier may have corrected his own. */
  found?: Amounts;
  /** A second code on the label, which has to be read too. */
  QRDinhTinh?: string;
  /** A photo of this bill's signed copy. */
  imagedata?: Photo;
  /** Why the last try to deliver it was refused. */
  errorMessage?: string;
};

type Reply = Awaited<ReturnType<typeof postMultiPinkBills>>;

const amountsOf = ({ CODAmt, ZephraAmt, CODFee, SenderPayCod, TranAmt }: Amounts = {}) => ({
  CODAmt,
  ZephraAmt,
  CODFee,
  SenderPayCod,
  TranAmt,
});

/** What the shops have changed since. A correction of the courier's stays while the service has the same. */
export const renewed = (item: MultiBillItem, found?: Amounts) =>
  isSameValue(amountsOf(found), amountsOf(item.found)) ? item : { ...item, ...amountsOf(found), found };

function dueParts({ ZephraAmt, CODAmt, CODFee, SenderPayCod, TranAmt }: Amounts) {
  const zephra = amountOf(ZephraAmt);
  const cod = amountOf(CODAmt) + (SenderPayCod === 'N' ? amountOf(CODFee) : 0);
  return { zephra, cod, all: Math.max(0, zephra + cod - amountOf(TranAmt)) }; // no other bill is paid with it
}

/** `all` is what is left to collect once what was paid already is taken off. */
export function totalsOf(items: Amounts[]) {
  const parts = items.map(dueParts);
  return {
    zephra: sumOf(parts, ({ zephra }) => zephra),
    cod: sumOf(parts, ({ cod }) => cod),
    all: sumOf(parts, ({ all }) => all),
  };
}

/** What the receiver owes for a bill, by the service's own word. */
export const dueOf = ({ found = {} }: MultiBillItem) => totalsOf([found]);

/** Whatever code brought it here, and in whatever letters. */
const isCalled = ({ bill, Bill }: MultiBillItem, code?: string) =>
  !!code && [bill, Bill].some((own) => own?.toUpperCase() === code.trim().toUpperCase());

export const isListed = (items: MultiBillItem[], { bill, Bill }: MultiBillItem) =>
  items.some((item) => isCalled(item, bill) || isCalled(item, Bill));

export const needsSecondCode = ({ QRDinhTinh }: MultiBillItem, readCodes: string[]) =>
  !!QRDinhTinh && !readCodes.includes(QRDinhTinh);

/** What keeps the bills from being sent. */
export function obstacleOf(
  items: MultiBillItem[],
  { receiver, photo, readCodes }: { receiver: string; photo?: Photo; readCodes: string[] },
) {
  if (!receiver.trim()) return 'Chưa nhập tên người nhận\nVui lòng kiểm tra lại!';
  if (!photo && !items.every(({ imagedata }) => imagedata)) return localize('chupanhvandontruoc');
  if (items.length === 0) return 'Chưa tồn tại đơn hàng';
  if (items.some((item) => needsSecondCode(item, readCodes))) {
    return 'Còn vận đơn chưa được quét mã QR\nVui lòng kiểm tra lại!';
  }
  return undefined;
}

const refusalOf = (item: MultiBillItem, { errorBillList }: Reply) =>
  errorBillList?.find(({ bill }) => isCalled(item, bill));

/** The bills that the service names as delivered, in its own order. */
export const deliveredOf = (items: MultiBillItem[], { successBillList = [] }: Reply) =>
  successBillList.flatMap((code) => items.find((item) => isCalled(item, code))?.bill ?? []);

/** Why a bill is left for another try. Without a reply nobody knows. */
export const reasonOf = (item: MultiBillItem, reply?: Reply) =>
  reply ? refusalOf(item, reply)?.errorMessage || 'Lỗi không xác định' : commonFailure;

export function failAloud(error: unknown): never {
  void playSound('error');
  throw error;
}
