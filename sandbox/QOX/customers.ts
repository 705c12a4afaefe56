/**
 * Makes the repeatable people and places of the express data: the shops that send, and a receiver
 * for a given index. Both take their address from one short list of streets picked by remainder,
 * so the same index yields the same person on each call. Indexes must be whole and not negative,
 * because the picked item is taken to exist without a check.
 */
export const hour = 3_600_000;

/** The n-th item, over and over. */
export const turn = <Item>(items: Item[], n: number) => items[n % items.length]!;

// Codes are those of `src/constants/places`.
const city = { code: '50', name: 'TP. Hồ Chí Minh' };
const phuNhuan = { code: '768', name: 'Quận Phú Nhuận' };
const binhThanh = { code: '765', name: 'Quận Bình Thạnh' };

/** The express courier's round. */
const streets = [
  { street: 'Phan Xích Long', ward: { code: '27061', name: 'Phường 2' }, district: phuNhuan, city },
  { street: 'Nguyễn Văn Đậu', ward: { code: '26932', name: 'Phường 6' }, district: binhThanh, city },
  { street: 'Huỳnh Văn Bánh', ward: { code: '27070', name: 'Phường 11' }, district: phuNhuan, city },
  { street: 'Xô Viết Nghệ Tĩnh', ward: { code: '26920', name: 'Phường 25' }, district: binhThanh, city },
];

/**
 * The house number grows while the streets repeat, so n = 1 gives 29 and n = 5 gives 97 on the
 * same street.
 */
const homeOf = (n: number) => ({ ...turn(streets, n), street: `${12 + n * 17} ${turn(streets, n).street}` });

/** Who sends. `pays` is the pay method: "10" now, "11" later, "20" the receiver. */
export const shops = [
  { name: 'Shop Mộc Miên', prefix: 'MM', goods: 'Quần áo', pays: '10' },
  { name: 'Nhà sách Lá Me', prefix: 'LM', goods: 'Sách', pays: '20' },
  { name: 'Mỹ phẩm Hương Sen', prefix: 'HS', goods: 'Mỹ phẩm', pays: '11' },
  { name: 'Phụ kiện Minh Long', prefix: 'ML', goods: 'Phụ kiện điện thoại', pays: '10' },
].map((shop, n) => ({ ...shop, ...homeOf(n), code: `KH${7001 + n}`, phone: `09083${41_250 + n * 1111}` }));

const names = [
  'Lê Thị Thanh Trúc',
  'Trần Gia Bảo',
  'Nguyễn Hoàng Phương Uyên',
  'Phạm Đức Thịnh',
  'Võ Kim Ngân',
  'Đỗ Thanh Tùng',
  'Bùi Thuỳ Linh',
];

/**
 * The shift by 5 keeps receivers off the homes of the four shops, which use 0 to 3.
 */
export const receiverOf = (n: number) => ({
  ...homeOf(n + 5),
  name: turn(names, n),
  phone: `09377${20_140 + n * 713}`,
});
