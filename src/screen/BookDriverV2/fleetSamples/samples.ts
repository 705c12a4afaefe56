// Invented records. The screens of this folder show them in place of a service's.

const builtAt = Date.now();
/**
 * One trip code shared by the vehicles, the vehicle detail and the trips below, so that these
 * records agree with each other.
 */
const chuyen = '89915 - 51C_06-10-2022_16:09_1000015';

/**
 * Each entry gets the same created_at, the moment this module was loaded, so the times stay put
 * from one render to the next.
 */
export const SAMPLE_LOG = [
  { content: 'Đưa xe đi bảo dưỡng', code: 'CX250001' },
  { content: 'Check-out tại Kho Sóng Thần', code: 'CX250002' },
  { content: 'Check-in tại Kho Sóng Thần', code: 'CX250001' },
].map((entry) => ({ ...entry, created_at: builtAt, type: 'truck' }));

export const SAMPLE_SLIDES = [
  {
    title: 'Tài xế',
    picture: 'account-group',
    rows: { 'Tổng tài xế:': '100', 'Đang vận chuyển:': '70', 'Chưa có chuyến :': '30', 'Chưa có xe:': '30' },
  },
  {
    title: 'Chuyến xe',
    picture: 'truck-fast',
    rows: { 'Tổng chuyến:': '100', 'Đang hoạt động:': '70', 'Hủy :': '30' },
  },
] as const;

export const SAMPLE_COUNTS = [
  [
    { title: 'Chưa có chuyến', count: 45, picture: 'truck-remove' },
    { title: 'Đang vận chuyển', count: 176, picture: 'truck-fast' },
  ],
  [
    { title: 'Đang bảo dưỡng ', count: 26, picture: 'tools' },
    { title: 'Ngưng hoạt động', count: 0, picture: 'cancel' },
  ],
] as const;

/**
 * Spreading the string gives one record per letter: 'NDNPNR' makes six activities with the
 * statuses N, D, N, P, N, R. The status is the only field that differs between them.
 */
export const SAMPLE_ACTIVITIES = [...'NDNPNR'].map((status) => ({
  status,
  create_at: builtAt,
  name: 'Bảo trì bảo dưỡng',
  handling_staff_code: '1000015',
  handling_staff_name: 'Nguyễn Văn An',
  vehicle_name: '899150',
  vehicle_type: 'Cont',
  vehicle_group: '45F',
}));

/**
 * The remainder of the index walks through the three types, so the six vehicles get 27T, 15T, 1
 * tấn and then the same three again.
 */
export const SAMPLE_VEHICLES = [...'PNRDDR'].map((status, index) => ({
  status,
  license_plate_short: '89915-51C',
  group_name: 'Cont',
  type_name: ['27T', '15T', '1 tấn'][index % 3],
  org_name: 'Bình Dương',
  chuyen,
  tramdung: 'Kho trung chuyển (Sóng Thần)',
}));

const person = (user_code: string, full_name: string, phone: string) => ({
  profile: { avatar: '', user_code, full_name },
  phone,
});

export const SAMPLE_CREW = [
  { ...person('1000015', 'Nguyễn Văn An', '0900000015'), Driver: { is_main: 1 } },
  { ...person('1000016', 'Trần Văn Bình', '0900000016'), Driver: { is_main: 0 } },
];

const tuyen = 'ĐT(Sóng Thần) - ĐT(Văn Giang)';

/**
 * Six drivers, one for each vehicle, all with the profile, phone and Driver of the first crew
 * member. The two spreads have no key in common, so neither overwrites the other.
 */
export const SAMPLE_DRIVERS = SAMPLE_VEHICLES.map((vehicle) => ({ ...vehicle, ...SAMPLE_CREW[0]!, tuyen }));

export const SAMPLE_VEHICLE_DETAIL = {
  name: '89915-51C Cont 27T',
  branch: 'Hồ Chí Minh',
  status: 'Đang vận chuyển',
  chuyen,
  tuyen,
  stop: 'Kho Sóng Thần',
  nextStop: 'Kho Nha Trang',
};

/**
 * Three trips with status O and one each with C, H and P.
 */
export const SAMPLE_TRIPS = [...'OOCHOP'].map((status) => ({ status, chuyen, total: 495_000, totalKm: 893 }));

export type SampleTripRecord = (typeof SAMPLE_TRIPS)[number];
