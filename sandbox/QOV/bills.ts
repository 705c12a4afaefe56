import type { StuckIssueRecord } from '../../src/api/courier/incidents';

/** Codes are those of `src/constants/places`. */
type Place = { code: string; name: string };

type Address = { street: string; ward: Place; district: Place; city: Place };

type Customer = Address & { name: string; phone: string };

/** A bill of the demo courier. Each service tells of it in words of its own. */
export type Bill = {
  code: string;
  doCode: string;
  sender: Customer & { code: string };
  receiver: Customer;
  /** To be collected at the door, besides the postage and the COD fee that the receiver owes. */
  cod: number;
  postage: number;
  codFee: number;
  senderPaysCodFee: boolean;
  /** What the receiver has paid by transfer. */
  paid: number;
  /** Kilograms and centimetres, of each package. */
  goods: { content: string; packages: number; weight: number; long: number; wide: number; high: number };
  returnsDocuments: boolean;
  isPartialDelivery: boolean;
  issues: StuckIssueRecord[];
  /** When it left the warehouse, when the receiver was promised it, and when it was delivered. */
  leftAt: number;
  promisedAt: number;
  deliveredAt?: number;
};

const city = { code: '50', name: 'TP. Hồ Chí Minh' };
const phuNhuan = { code: '768', name: 'Quận Phú Nhuận' };
const binhThanh = { code: '765', name: 'Quận Bình Thạnh' };
const quan3 = { code: '770', name: 'Quận 3' };

/** The courier's round. */
const streets: Address[] = [
  { street: 'Phan Đăng Lưu', ward: { code: '27058', name: 'Phường 1' }, district: phuNhuan, city },
  { street: 'Phan Xích Long', ward: { code: '27061', name: 'Phường 2' }, district: phuNhuan, city },
  { street: 'Nguyễn Văn Đậu', ward: { code: '26932', name: 'Phường 6' }, district: binhThanh, city },
  { street: 'Xô Viết Nghệ Tĩnh', ward: { code: '26920', name: 'Phường 25' }, district: binhThanh, city },
  { street: 'Nguyễn Hữu Cảnh', ward: { code: '26956', name: 'Phường 22' }, district: binhThanh, city },
  { street: 'Nam Kỳ Khởi Nghĩa', ward: { code: '27139', name: 'Phường Võ Thị Sáu' }, district: quan3, city },
  { street: 'Huỳnh Văn Bánh', ward: { code: '27070', name: 'Phường 11' }, district: phuNhuan, city },
];

const familyNames = ['Nguyễn', 'Trần', 'Lê', 'Phạm', 'Huỳnh', 'Võ', 'Đặng', 'Bùi', 'Đỗ', 'Ngô', 'Dương'];
const givenNames = [
  'Thị Thu Hà',
  'Minh Khang',
  'Ngọc Bích Trâm',
  'Văn Tài',
  'Thị Mỹ Duyên',
  'Quốc Bảo',
  'Hoàng Phương Uyên',
  'Đức Thịnh',
  'Thị Kim Ngân',
  'Gia Huy',
  'Thanh Tùng',
  'Thuỳ Linh',
  'Hữu Nghĩa',
];

/** The n-th item, over and over. */
const turn = <Item>(items: Item[], n: number) => items[n % items.length]!;

function receiver(n: number): Customer {
  const home = turn(streets, n);
  return {
    ...home,
    name:
      n === 3
        ? 'Công ty TNHH Thương mại Dịch vụ Hoàng Gia Phát - Chi nhánh Bình Thạnh'
        : `${turn(familyNames, n)} ${turn(givenNames, n)}`,
    phone: `0901${234500 + n}`,
    street: `${12 + ((n * 37) % 480)}${turn(['', 'A', '/7', '/18B'], n)} ${home.street}`,
  };
}

const hanoi = {
  ward: { code: '00061', name: 'Phường Hàng Bạc' },
  district: { code: '002', name: 'Quận Hoàn Kiếm' },
  city: { code: '29', name: 'Hà Nội' },
};

const senders: Bill['sender'][] = [
  {
    code: 'KH10234',
    name: 'Thời trang Hương Sen',
    phone: '0281234501',
    ...streets[5]!,
    street: '210 Nam Kỳ Khởi Nghĩa',
  },
  { code: 'KH10871', name: 'Gốm sứ Làng Cổ', phone: '0241234502', street: '18 Hàng Bạc', ...hanoi },
  { code: 'KH11502', name: 'Nhà sách Cây Đa', phone: '0241234503', street: '45 Hàng Bạc', ...hanoi },
  { code: 'KH12006', name: 'Linh kiện Đại Lộc', phone: '0281234504', ...streets[0]!, street: '96 Phan Đăng Lưu' },
];

const goods: Bill['goods'][] = [
  { content: 'Quần áo', packages: 1, weight: 0.8, long: 30, wide: 20, high: 8 },
  { content: 'Gốm sứ, hàng dễ vỡ', packages: 2, weight: 3.5, long: 40, wide: 30, high: 30 },
  { content: 'Sách', packages: 1, weight: 2, long: 28, wide: 20, high: 12 },
  { content: 'Linh kiện điện tử', packages: 1, weight: 0.4, long: 18, wide: 12, high: 8 },
];

const hour = 3_600_000;

/** Anew for each bill: a report adds to them. */
const reportedIssues = (now: number): StuckIssueRecord[] => [
  {
    description: 'Khách hẹn giao lại',
    created_at: timeText(now - 20 * hour),
    report_emp: 'NV0123',
    report_emp_name: 'Nguyễn Văn Demo',
    date_appointment: now + 3 * hour,
  },
  {
    description: 'Không liên lạc được với người nhận',
    created_at: timeText(now - 44 * hour),
    report_emp: 'NV0456',
    report_emp_name: 'Trần Quốc Toàn',
    date_appointment: 0,
  },
];

/** As the services write a time, which is that of Vietnam wherever they run: "2026-01-31 08:05:00". */
export const timeText = (time: number) => new Date(time + 7 * hour).toISOString().slice(0, 19).replace('T', ' ');

/**
 * The courier's day: some bills for each receiver, some of them late, with issues or with documents to bring back. One
 * in eight has been delivered.
 */
export function createBills(count = 46): Bill[] {
  const now = Date.now();
  const receivers = Array.from({ length: Math.ceil(count / 4) }, (_, n) => receiver(n));

  return Array.from({ length: count }, (_, n) => {
    const leftAt = now - (2 + (n % 5)) * hour;
    return {
      code: `KV${1002001 + n}`,
      doCode: `DO${5002001 + n}`,
      sender: turn(senders, n),
      receiver: turn(receivers, n % 3 ? n : Math.floor(n / 6)),
      cod: turn([350_000, 0, 1_250_000, 185_000, 99_000, 2_790_000, 0], n),
      postage: turn([0, 32_000, 0, 0, 45_000], n),
      codFee: turn([12_000, 0, 15_000], n),
      senderPaysCodFee: n % 4 !== 1,
      paid: 0,
      goods: turn(goods, n),
      returnsDocuments: n % 6 === 2,
      isPartialDelivery: n % 11 === 4,
      issues: n % 7 === 3 ? reportedIssues(now).slice(n % 2) : [],
      leftAt,
      promisedAt: now + ((n % 9) - 1.5) * hour,
      deliveredAt: n % 8 === 7 ? leftAt + hour : undefined,
    };
  });
}

/** By the code on the label or by that of the delivery order, as people type them. */
export function findBill<Known extends Bill>(bills: Known[], code: string) {
  const wanted = code.trim().toUpperCase();
  return bills.find((bill) => bill.code === wanted || bill.doCode === wanted);
}
