/** The company's houses, the same in every service. Codes of provinces are those of `src/constants/places`. */

const branch = (id: number, code: string, areacode: string, city: string, lat: number, lng: number) => ({
  id,
  code,
  /** Its province, by which the courier services know it. */
  areacode,
  city,
  name: `Chi nhánh ${city}`,
  lat,
  lng,
});

/**
 * The codes are the keys by which post offices, warehouses and staff refer to a branch, so a code
 * changed here must change there too. Each branch also yields a central post office: 'CTO' gives
 * 'BCCTO'.
 */
export const branches = [
  branch(1, 'HCM', '50', 'TP. Hồ Chí Minh', 10.7992, 106.6803),
  branch(2, 'HNI', '29', 'Hà Nội', 21.0362, 105.7906),
  branch(3, 'DNG', '43', 'Đà Nẵng', 16.0544, 108.2022),
  branch(4, 'CTO', '65', 'Cần Thơ', 10.0342, 105.7676),
  branch(5, 'BDG', '61', 'Bình Dương', 10.9804, 106.6519),
  branch(6, 'DNI', '60', 'Đồng Nai', 10.9508, 106.8221),
  branch(7, 'HPG', '16', 'Hải Phòng', 20.8449, 106.6881),
  branch(8, 'KHA', '79', 'Khánh Hòa', 12.2388, 109.1967),
  branch(9, 'NAN', '37', 'Nghệ An', 18.6796, 105.6813),
  branch(10, 'DLK', '47', 'Đắk Lắk', 12.6667, 108.0378),
  branch(11, 'BNH', '99', 'Bắc Ninh', 21.1861, 106.0763),
  branch(12, 'LAN', '62', 'Long An', 10.5359, 106.4137),
];

/**
 * Taken from the data, so a field added to `branch` shows up here by itself. Codes are plain
 * strings in it, and a mistyped one compiles.
 */
export type Branch = (typeof branches)[number];

/**
 * The assertion hides a miss: an unknown code gives undefined, and a caller that reads `.name`
 * from it throws.
 */
export const branchOf = (code: string) => branches.find((one) => one.code === code)!;

/** Each branch has a central post office, the first two have some more. */
export const postOffices = [
  { code: 'BCPN', name: 'Bưu cục Phú Nhuận', branch: 'HCM' },
  { code: 'BCTB', name: 'Bưu cục Tân Bình', branch: 'HCM' },
  { code: 'BCTD', name: 'Bưu cục Thủ Đức', branch: 'HCM' },
  { code: 'BCCG', name: 'Bưu cục Cầu Giấy', branch: 'HNI' },
  { code: 'BCLB', name: 'Bưu cục Long Biên', branch: 'HNI' },
  ...branches.map(({ code, city }) => ({ code: `BC${code}`, name: `Bưu cục trung tâm ${city}`, branch: code })),
].map((office, index) => ({ id: 101 + index, ...office }));

/**
 * Takes no id, since that comes from the place in the list below. `branch` must be the code of one
 * of the `branches`; nothing checks it.
 */
const warehouse = (code: string, name: string, branch: string, address: string, lat: number, lng: number) => ({
  code,
  name,
  branch,
  address,
  lat,
  lng,
});

/**
 * Ids follow the order, from 201 for 'KTB' to 214 for 'KHP'. Add new houses at the end: one put in
 * between shifts the ids after it, and the ticket values write 201 out beside the name of the
 * first. Post offices are numbered in the same way from 101, the five named ones before the
 * central ones.
 */
export const warehouses = [
  warehouse('KTB', 'Kho Tân Bình', 'HCM', '18A Cộng Hòa, Tân Bình, TP. Hồ Chí Minh', 10.8013, 106.6527),
  warehouse('KTD', 'Kho Thủ Đức', 'HCM', '934 Quốc lộ 1A, Thủ Đức, TP. Hồ Chí Minh', 10.8712, 106.7636),
  warehouse('KQ7', 'Kho Quận 7', 'HCM', '1025 Nguyễn Văn Linh, Quận 7, TP. Hồ Chí Minh', 10.7296, 106.7105),
  warehouse('KST', 'Kho Sóng Thần', 'BDG', 'KCN Sóng Thần 1, Dĩ An, Bình Dương', 10.8894, 106.7504),
  warehouse('KBH', 'Kho Biên Hòa', 'DNI', 'KCN Biên Hòa 2, Biên Hòa, Đồng Nai', 10.9283, 106.8725),
  warehouse('KLA', 'Kho Tân An', 'LAN', '215 Quốc lộ 1A, Tân An, Long An', 10.5412, 106.4058),
  warehouse('KCT', 'Kho Cần Thơ', 'CTO', '91B Nguyễn Văn Linh, Ninh Kiều, Cần Thơ', 10.0301, 105.7549),
  warehouse('KNT', 'Kho Nha Trang', 'KHA', '560 Đường 23/10, Nha Trang, Khánh Hòa', 12.2541, 109.1479),
  warehouse('KBM', 'Kho Buôn Ma Thuột', 'DLK', '312 Hà Huy Tập, Buôn Ma Thuột, Đắk Lắk', 12.7076, 108.0576),
  warehouse('KDN', 'Kho Đà Nẵng', 'DNG', 'KCN Hòa Cầm, Cẩm Lệ, Đà Nẵng', 16.0071, 108.1846),
  warehouse('KVI', 'Kho Vinh', 'NAN', '88 Nguyễn Trãi, Vinh, Nghệ An', 18.7058, 105.6706),
  warehouse('KLB', 'Kho Long Biên', 'HNI', 'KCN Đài Tư, Long Biên, Hà Nội', 21.0379, 105.9121),
  warehouse('KBN', 'Kho Tiên Sơn', 'BNH', 'KCN Tiên Sơn, Tiên Du, Bắc Ninh', 21.1232, 105.9993),
  warehouse('KHP', 'Kho Hải Phòng', 'HPG', '72 Nguyễn Bỉnh Khiêm, Hải An, Hải Phòng', 20.8418, 106.7143),
].map((house, index) => ({ id: 201 + index, ...house }));

/**
 * Includes the `id`, as it is taken from the list after numbering.
 */
export type Warehouse = (typeof warehouses)[number];
