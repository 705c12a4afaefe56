import { pagesOf } from '../client/pages';
import { returnCode, saying } from '../client/rules';
import { courier, express } from '../client/services';

export type NoticeRecord = {
  /** HTML, or the best referring employees as a JSON table. */
  NoticeContent?: string;
  DateExp?: number;
  DateTrx?: number;
  /** "9": quality control has refused a photo. */
  Type?: string;
  Img?: string[];
  /** The bills that it is about. */
  ListBill?: string[];
};

type Question = { NoticeType: string; PageQuery: number; EmployeeValue: string };
type Notices = { Data?: { Details?: NoticeRecord[]; LastPage?: number } };

const notices = saying(returnCode('1'));

export const fetchNotiManager = courier<[Question], Notices>('fetchNotiManager', notices);
export const fetchNotiManagerQOX = express<[Question], Notices>('fetchNotiManagerQOX', notices);

const page = (number: number) => ({ PageQuery: number });
const read = ({ Data }: Notices) => ({ items: Data?.Details, lastPage: Data?.LastPage });

export const noticePages = pagesOf(fetchNotiManager, page, read);
export const expressNoticePages = pagesOf(fetchNotiManagerQOX, page, read);
