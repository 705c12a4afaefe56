import type { Amount } from '@/utils/numbers';
import { changing, making, type Id } from '../client/engine';
import { pageCount, pagesOf } from '../client/pages';
import { anyText, returnCode, showing, success } from '../client/rules';
import { bareCourier, courier, erpClient } from '../client/services';

/** Fees for deliveries beyond the ordinary distance. Dispatch, the head of operations and accounting approve them. */
export type FeeStatementRow = {
  mabangke: string;
  /** A status of `statusTraXa`. */
  matrangthai?: string;
  trangthai?: string;
  ngaygiaodich?: string | number;
  /** The employee who holds it. */
  manhanvien?: string;
  tennhanvien?: string;
  slvd?: number;
  km?: Amount;
  codbkedieudodenghi?: Amount;
  km_dd?: Amount;
  phidieudoduyet?: Amount;
  km_tpvh?: Amount;
  phitpvhduyet?: Amount;
  km_kt?: Amount;
  codbkeketoan?: Amount;
};

type FarFee = {
  svd: string;
  docode?: string;
  /** "Trả Hàng" is a delivery, any other kind a pickup. */
  tenloaidon?: string;
  matrangthai?: string;
  trangthai?: string;
  nvtrahang?: string;
  ngaytrahang?: string | number;
  ngoaithanhxa?: Amount;
  diachi?: string;
  kmdieudoduyet?: Amount;
  phidieudoduyet?: Amount;
  ghichudieudo?: string;
  kmtpvhduyet?: Amount;
  phitpvhduyet?: Amount;
  phiduyet?: Amount;
  ghichukt?: string;
};

/** A line of a statement. */
export type FarFeeLineRecord = FarFee & {
  idchitiet: number | string;
  kmdenghi?: Amount;
  phitraxa?: Amount;
  kmketoanduyet?: Amount;
};

/** A bill of the courier. */
export type FarFeeBillRecord = FarFee & {
  maloaidon?: string;
  /** What is still open, and may be pushed back when `daylai` is "Y". */
  phiconlai?: Amount;
  daylai?: string;
  solandaylai?: number;
  sokmdenghi?: Amount;
  phidenghi?: Amount;
  kmktduyet?: Amount;
};

type Listed<Item> = { data?: Item[]; total?: number };

const listed = showing(success, ...anyText);
const page = (number: number) => ({ page: number, limit: 20 });
const read = <Item>({ data, total }: Listed<Item>) => ({ items: data, lastPage: pageCount(total, 20), total });

/** A head of operations asks by `partnercodeTPVH`. Days are written DD-MM-YYYY; a search by code needs none. */
export const getControlCodFee = bareCourier<
  [
    {
      partnercode?: string;
      partnercodeTPVH?: string;
      controlcodfee?: string;
      startdate?: string;
      enddate?: string;
      page: number;
      limit: number;
      status?: string;
    },
  ],
  Listed<FeeStatementRow>
>('getControlCodFee', listed);

export const feeStatementPages = pagesOf(getControlCodFee, page, read<FeeStatementRow>);

export const getControlCodFeeDetails = bareCourier<
  [{ controlcodfee: string; page: number; limit: number }],
  Listed<FarFeeLineRecord>
>('getControlCodFeeDetails', listed);

/** "06" takes a statement over, "10" passes it to a head of operations, "02" to accounting. */
export const UpdateControlCodFee = courier<
  [
    {
      ControlCodFeeCode: string;
      Status: '02' | '06' | '10';
      BpartnerCode?: string;
      BpartnerCodeTPVH?: string;
    },
  ]
>('UpdateControlCodFee', returnCode());

export const takeFeesOver = changing(UpdateControlCodFee);
/** A statement is passed on once by each level. */
export const passFeesOn = making(UpdateControlCodFee);

/** The first page holds up to 999 lines and later ones 100, so they may repeat its lines. */
export const feeLinePages = pagesOf(
  getControlCodFeeDetails,
  (page) => ({ page, limit: page === 1 ? 999 : 100 }),
  ({ data, total }) => ({ items: data, lastPage: pageCount(total, 100) }),
);

type RefusedStatement = { id: string; status: '05'; lydotuchoi: string };
type RemovedLine = { id: Id; status: string; bill: string; isDelete: true };
type ChangedLine = {
  id: Id;
  status: string;
  approval_feedd?: Amount;
  approval_feetpvh?: Amount;
  cod?: Amount;
  bill: string;
  km?: Amount;
  km_feedd?: Amount;
  km_feetpvh?: Amount;
  typebill: 'T' | 'N';
};

export type FeeLineChange = { ListDetails: [RefusedStatement | RemovedLine | ChangedLine] };

export const UpdateControlCodFeeDetails = changing(
  courier<[FeeLineChange]>('UpdateControlCodFeeDetails', returnCode()),
);

/** The courier's bills with such fees. Times are milliseconds. */
export const getAmtIncurred = bareCourier<
  [
    {
      partnercode: string;
      page: number;
      limit: number;
      bill?: string;
      startdate: number;
      enddate: number;
      status?: string;
    },
  ],
  Listed<FarFeeBillRecord>
>('getAmtIncurred', listed);

export const farFeeBillPages = pagesOf(getAmtIncurred, page, read<FarFeeBillRecord>);

/** Pushes part of a fee back into a statement. */
export const UpdateBillAmtIncurred = making(
  courier<[{ ListBill: [{ Bill: string; Type?: string; CodFas: Amount }] }]>('UpdateBillAmtIncurred', returnCode()),
);

/** The people of some departments, of whom one approves the fees. */
export const GetBPartnerInfoByDepartmentParent = courier<
  [{ OrgCode: string; DepartmentValue: string[]; pageQuery: number }],
  { Data?: { Details?: { Name: string; Value: string }[] } }
>('GetBPartnerInfoByDepartmentParent', returnCode());

type ErpPage = { page: number; limit: number; controlcodfee: string };

const erpFees = erpClient<
  [query: { partnercode: string; startdate: string; enddate: string } & ErpPage],
  Listed<FeeStatementRow>
>('GET v1/getControlCodFee');

/** The fee statements as the ERP has them. It takes the days between quotes. */
export const getControlCodFeeWithSearch = Object.assign(
  ({
    partnercode,
    startDate,
    endDate,
    ...page
  }: { partnercode: string; startDate: string; endDate: string } & ErpPage) =>
    erpFees({ partnercode, startdate: `'${startDate}'`, enddate: `'${endDate}'`, ...page }),
  erpFees,
);
