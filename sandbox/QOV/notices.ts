/*
 * Generates the courier's notices from a few sample texts and answers two calls with pages of
 * them. The samples are repeated and dated one day apart, newest first, then stored under the type
 * that a request asks for. Both answers cut their page from such a list in the same way, and
 * nothing changes the lists afterwards.
 */
import { fetchNotiManager, fetchNotiManagerQOX, type NoticeRecord } from '../../src/api/courier/notices';
import type { Answers } from '../frame';
import { poster } from '../pictures';

const day = 86_400_000;

/**
 * Each row becomes six columns with three blank ones before the revenue, and the whole table is
 * sent as JSON text inside a notice. Rows run from the highest revenue down to zero.
 */
const bestReferrers = [
  ['NV0789', 'Lê Thị Hồng Nhung', 128_450_000],
  ['NV0456', 'Trần Quốc Toàn', 96_200_000],
  ['NV1022', 'Phạm Ngọc Bảo Trâm', 71_880_000],
  ['NV0123', 'Nguyễn Văn Demo', 54_300_000],
  ['NV0311', 'Huỳnh Gia Huy', 38_915_000],
  ['NV0967', 'Võ Thị Kim Ngân', 27_500_000],
  ['NV0548', 'Đặng Hoàng Phương Uyên', 19_060_000],
  ['NV1140', 'Bùi Đức Thịnh', 8_250_000],
  ['NV0702', 'Đỗ Thanh Tùng', 950_000],
  ['NV0885', 'Ngô Thuỳ Linh', 0],
].map(([code, name, revenue]) => [code, name, '', '', '', revenue]);

/**
 * The contents differ in form on purpose of display: HTML, plain text, a JSON table and one notice
 * with pictures. A reader of NoticeContent has to cope with each of them.
 */
const general: Partial<NoticeRecord>[] = [
  {
    Type: '9',
    NoticeContent:
      '<p><b>3 ảnh vận đơn không hợp lệ</b></p><p>Bộ phận kiểm soát chất lượng đã từ chối ảnh của các vận đơn <b>KV9981237, KV9981274, KV9981311</b>. Bấm vào đây để bổ sung ảnh trước <b>18:00</b> hôm nay.</p>',
  },
  { Type: '3', NoticeContent: JSON.stringify(bestReferrers) },
  {
    Type: '3',
    NoticeContent:
      '<p><b>Lịch làm việc Tết Dương lịch</b></p><ul><li>31/12: làm việc đến 16:00</li><li>01/01: nghỉ</li><li>02/01: làm việc bình thường</li></ul><p>Thắc mắc gọi <a href="tel:19001234">1900 1234</a>.</p>',
    Img: [poster('Lịch Tết', '#00428d'), poster('Ca trực', '#a3243b')],
  },
  {
    Type: '3',
    NoticeContent:
      '<p>Từ hôm nay, đơn có <b>thu hộ trên 5.000.000đ</b> phải thu qua mã QR. Xem <a href="https://www.example.com/huong-dan/qr">hướng dẫn thu tiền qua QR</a>.</p>',
  },
  {
    Type: '3',
    NoticeContent:
      'Đường Phan Xích Long rào chắn từ 22:00 đến 05:00 để sửa cống. Anh em giao khu vực Phường 2 đi lối Hoa Sữa.',
  },
  {
    Type: '9',
    NoticeContent: '<p>Ảnh chứng từ của vận đơn <b>KV9981348</b> bị từ chối: <i>Ảnh quá tối</i>.</p>',
  },
  {
    Type: '3',
    NoticeContent:
      '<p>Khám sức khoẻ định kỳ tại <b>Phòng khám Đa khoa Phú Nhuận</b>, số 12 Phan Đăng Lưu. Mang theo căn cước và thẻ nhân viên.</p>',
  },
];

const debts: Partial<NoticeRecord>[] = [
  {
    NoticeContent:
      '<p>Bạn còn <b>4.315.000đ</b> tiền thu hộ chưa nộp của ngày hôm qua. Vui lòng nộp trước <b>12:00</b>.</p>',
  },
  { NoticeContent: '<p>Bảng kê <b>BK2612004</b> đã quá hạn nộp <b>2 ngày</b>: 1.250.000đ.</p>' },
  { NoticeContent: '<p>Cước phí cuối tháng của khách hàng <b>KH10234</b> chưa thu: 860.000đ.</p>' },
];

const express: Partial<NoticeRecord>[] = [
  {
    NoticeContent: 'Ưu tiên giao trước 10:00 các đơn hoả tốc trong danh sách.',
    ListBill: ['QX7712045', 'QX7712051', 'QX7712088'],
  },
  {
    NoticeContent: 'Khách hàng Nhà sách Cây Đa đổi địa chỉ lấy hàng sang 45 Hàng Bạc, Quận Hoàn Kiếm, Hà Nội.',
    ListBill: ['QX7711990'],
  },
  { NoticeContent: 'Cân lại toàn bộ hàng cồng kềnh trước khi nhập kho.' },
];

/** So many notices, one for each day back from today. */
const dated = (notices: Partial<NoticeRecord>[], count: number): NoticeRecord[] =>
  Array.from({ length: count }, (_, n) => ({
    ...notices[n % notices.length],
    DateExp: Date.now() - n * day,
    DateTrx: Date.now() - (n + 1) * day,
  }));

/**
 * The key '3,9' is the whole NoticeType string of a request for both types together. The 7 general
 * samples fill 24 notices, so the eighth repeats the first, and paging has three pages to show.
 */
export const createNotices = () => ({ '3,9': dated(general, 24), '2': dated(debts, 3), express: dated(express, 12) });

const pageSize = 10;

/**
 * Pages count from 1. With 24 notices, page 3 holds the last 4 and LastPage is 3; a later page is
 * empty. ReturnCode '1' means success here, unlike in the money bag answers, where it reports a
 * missing bag.
 */
function pageOf(notices: NoticeRecord[], page: number) {
  const Details = notices.slice((page - 1) * pageSize, page * pageSize);
  return { ReturnCode: '1', Data: { Details, LastPage: Math.ceil(notices.length / pageSize) } };
}

export function answerNotices({ answer }: Answers, { notices }: { notices: ReturnType<typeof createNotices> }) {
  // The cast only satisfies the compiler; at run time the key can be another type, and an unknown
  // one gives an empty list.
  answer(fetchNotiManager, ({ NoticeType, PageQuery }) => pageOf(notices[NoticeType as '2'] ?? [], PageQuery));
  answer(fetchNotiManagerQOX, ({ PageQuery }) => pageOf(notices.express, PageQuery));
}
