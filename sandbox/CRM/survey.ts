/**
 * Numbers a list of choices from a given first id and adds "Khác" as the last one, so the lists
 * below hold one entry more than they spell out. Leads store answers under these ids, which makes
 * the order of the texts part of the data.
 */
const numbered = (first: number, texts: string[]) => [...texts, 'Khác'].map((value, n) => ({ id: first + n, value }));

export const cargoKinds = numbered(1, [
  'Thư từ, tài liệu',
  'Quần áo, giày dép',
  'Mỹ phẩm',
  'Dược phẩm',
  'Điện tử',
  'Thực phẩm',
  'Đồ gia dụng',
  'Phụ tùng',
  'Sách',
]);
export const deliveryAreas = numbered(1, ['Nội tỉnh', 'Miền Nam', 'Miền Bắc', 'Miền Trung', 'Quốc tế']);
/**
 * Five questions share one run of ids: 1 to 8, 9 to 15, 16 to 24, 25 to 29 and 30 to 36. Each
 * block must start right after the "Khác" before it; a text added to one block would clash with
 * the next.
 */
export const surveyOptions = [
  ...numbered(1, [
    'Giao nhanh',
    'Giá tốt',
    'Đối soát tiền thu hộ hằng ngày',
    'Lấy hàng đúng giờ',
    'Hàng an toàn',
    'Hỗ trợ nhanh',
    'Phủ rộng',
  ]),
  ...numbered(9, ['Bưu điện', 'Hãng chuyển phát', 'Sàn thương mại', 'Xe công nghệ', 'Tự giao', 'Chưa gửi']),
  ...numbered(16, [
    'Giao chậm',
    'Mất hàng',
    'Hàng móp méo',
    'Lấy hàng trễ',
    'Chậm trả tiền thu hộ',
    'Khó liên hệ',
    'Sai cước',
    'Hoàn nhiều',
  ]),
  ...numbered(25, ['Chuyển phát nhanh', 'Hỏa tốc', 'Đường bộ', 'Tiết kiệm']),
  ...numbered(30, [
    'Dưới 5 triệu',
    'Từ 5 đến 10 triệu',
    'Từ 10 đến 30 triệu',
    'Từ 30 đến 50 triệu',
    'Từ 50 đến 100 triệu',
    'Trên 100 triệu',
  ]),
];
