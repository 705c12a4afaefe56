import type { PictureKey } from '@/assets/ImageAssets';
import type { RouteName } from './ScreenNames';
import { strings } from './strings';

/** A tile of a home menu. Phones store the courier's own choice of them, so a tile names its picture. */
export type MenuItem = {
  /** Its number within its brand's menu. */
  key: number;
  image: PictureKey;
  title: string;
  screen: RouteName;
  params?: object | string;
  /** The heading under which it stands. */
  type: string;
};

const under = (type: string, tiles: Omit<MenuItem, 'type'>[]): MenuItem[] => tiles.map((tile) => ({ ...tile, type }));

const noBill = { nobill: true };

const logistics = [
  ...under('Nhận hàng', [
    { key: 1, image: 'nhaplientrang', title: strings.nhaplientrang, screen: 'CalculatorIndex' },
    { key: 3, image: 'bangkethutientuikien', title: strings.bangkethutientuikien, screen: 'ListBags' },
    { key: 5, image: 'tuikien', title: strings.tuikien, screen: 'PackageQOVIndex' },
    { key: 11, image: 'vandonduan', title: strings.vandonduan, screen: 'BillOnline', params: '01' },
    { key: 12, image: 'vandononline', title: strings.vandononline, screen: 'BillOnline', params: '02' },
    { key: 22, image: 'candung', title: strings.kiemsoatcandung, screen: 'CorectWeight', params: '02' },
    { key: 23, image: 'nhapdo', title: 'Nhập DO V2', screen: 'DoBillNewIndex' },
  ]),
  ...under('Trả hàng', [
    { key: 6, image: 'nhaplienhong', title: strings.vdtrahang, screen: 'LisBillDelivery' },
    { key: 7, image: 'nhaplienhong1', title: strings.nhaplienhong, screen: 'PinkBillIndex', params: noBill },
    { key: 8, image: 'giaonhieuvd', title: strings.giaonhieuvd, screen: 'TransportMultiBill', params: noBill },
    { key: 9, image: 'baocaosuco', title: strings.baocaosuco, screen: 'ReportBill', params: { ...noBill, type: '02' } },
    { key: 10, image: 'barcodefshop', title: strings.barcodefshop, screen: 'FshopBarcode', params: noBill },
    { key: 19, image: 'complaint', title: strings.bbhanghoabatthuong, screen: 'BillComplaint', params: noBill },
    { key: 21, image: 'baocaosuco', title: strings.baocaosuconhieudon, screen: 'ReportMulti', params: noBill },
  ]),
  ...under('Quản lý', [
    { key: 13, image: 'bangkevandon', title: strings.bangkevandon, screen: 'ListBill' },
    { key: 14, image: 'bangkechungtu', title: strings.bangkechungtu, screen: 'ListLicencse' },
  ]),
];

const tiles = (...keys: number[]) => keys.map((key) => logistics.find((tile) => tile.key === key)!);

// Number 20 means one tile among those that a courier chooses from, and another one in the list of all functions.
const weightControl = tiles(22).map((tile) => ({ ...tile, key: 20 }));
const documentPhotos = under('Trả hàng', [
  { key: 20, image: 'cameraicon', title: strings.chupchungtu, screen: 'UpdateImageDoc', params: noBill },
]);

/** The home menu of a courier who has not chosen one. */
export const dataGN = tiles(1, 23, 6, 9, 12, 13);

/** What a courier may choose from. */
export const dataActiveGN = [...tiles(1, 3, 5, 6, 7, 8, 9, 10, 11, 12), ...weightControl, ...tiles(13, 14, 19, 23)];

/** All functions of the logistics brand. */
export const dataALLAPPQOV = [...tiles(1, 3, 5, 6, 7, 8, 9, 10, 11, 12, 19), ...documentPhotos, ...tiles(21, 22, 23)];

/** All functions of the express brand. */
export const dataALLAPPQOX = [
  ...under('Nhận hàng', [
    { key: 1, image: 'waitingBook', title: strings.vandonchobook, screen: 'WaitingBook' },
    { key: 2, image: 'booking', title: strings.vandondabook, screen: 'BookingBill' },
    { key: 3, image: 'bangkeqox', title: strings.bangkethutientuikien, screen: 'ListBagsQOX' },
    { key: 4, image: 'vdchuanhanqox', title: strings.danhsachvdchuanhan, screen: 'BillNotReceiverQOX' },
    { key: 5, image: 'tuikienqox', title: strings.tuikien, screen: 'PackageQOXIndex' },
  ]),
  ...under('Trả hàng', [
    { key: 6, image: 'vdtrahangqox', title: strings.vdtrahang, screen: 'DeliveryBill' },
    { key: 7, image: 'gh1pqox', title: strings.xulyvandongh1p, screen: 'GH1PIndexQOX', params: noBill },
  ]),
  ...under('Tiện ích', [
    {
      key: 8,
      image: 'calculatorqox',
      title: strings.tinhgia,
      screen: 'CalculatorIndexQox',
      params: { screen: 'CalculatorIndexQox' },
    },
    {
      key: 9,
      image: 'giaonhieuvd',
      title: strings.sorthang,
      screen: 'SortBillQOX',
      params: { screen: 'SortBillQOX' },
    },
  ]),
];

/** What an express courier may choose from. */
export const dataActiveGNQOX = dataALLAPPQOX.filter((tile) => tile.screen !== 'SortBillQOX');

/** The home menu of those who manage the company's assets. */
export const dataActiveQLTS = under('Quản lý', [
  { key: 15, image: 'kbts', title: strings.khaibaotaisan, screen: 'CreateAsset' },
  { key: 16, image: 'bangiaotaisan', title: strings.bangiaotaisan, screen: 'HandOverAsset' },
  { key: 17, image: 'kiemketaisan', title: strings.kiemketaisan, screen: 'ControlAsset' },
]);
