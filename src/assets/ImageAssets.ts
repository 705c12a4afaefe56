/**
 * Maps names to the app's bundled pictures and loads each picture when its name is first read.
 * Every entry is a function around its own `require`, so building the table loads nothing.
 * `whenAsked` turns these functions into getters and `ImageAssets` carries them as properties:
 * reading `ImageAssets.booking` runs the `require` of booking.svg, and Metro keeps the result for
 * later reads. `Picture` looks names up here and draws its sign for the unknown when the table
 * does not own the name. A renamed key therefore loses its picture in menus that were stored with
 * the old one.
 */
const pictures = {
  // Home tiles of the logistics courier
  nhaplientrang: () => require('./pictures/home/nhaplientrang.svg'),
  // Metro gathers the files at build time from the text of each `require`, so the path has to be a
  // plain string. One put together from the key at run time would not be found.
  nhapdo: () => require('./pictures/home/nhapdo.svg'),
  bangkethutientuikien: () => require('./pictures/home/bangkethutientuikien.svg'),
  danhsachvdchuanhan: () => require('./pictures/home/danhsachvdchuanhan.svg'),
  tuikien: () => require('./pictures/home/tuikien.svg'),
  vdtrahang: () => require('./pictures/home/nhaplientrang.svg'),
  gh1p: () => require('./pictures/home/gh1p.svg'),
  kbts: () => require('./pictures/home/kbts.svg'),
  nhaplienhong: () => require('./pictures/home/nhaplienhong.svg'),
  nhaplienhong1: () => require('./pictures/home/nhaplienhong1.svg'),
  sucovanhanh: () => require('./pictures/home/sucovanhanh.svg'),
  // Differs from the fleet menu's `Dashboard` by its first letter alone. Keys are case-sensitive,
  // and the two load different files: home/dashboard.svg here, transport/Dashboard.svg there.
  dashboard: () => require('./pictures/home/dashboard.svg'),
  giaonhieuvd: () => require('./pictures/home/giaonhieuvd.svg'),
  baocaosuco: () => require('./pictures/home/baocaosuco.svg'),
  barcodefshop: () => require('./pictures/home/barcodefshop.svg'),
  vandonduan: () => require('./pictures/home/vandonduan.svg'),
  vandononline: () => require('./pictures/home/vandononline.svg'),
  bangkevandon: () => require('./pictures/home/bangkevandon.svg'),
  bangkechungtu: () => require('./pictures/home/bangkechungtu.svg'),
  // Loads the same file as `kbts`, so a change to kbts.svg shows under both keys.
  khaibaotaisan: () => require('./pictures/home/kbts.svg'),
  bangiaotaisan: () => require('./pictures/home/bangiaotaisan.svg'),
  chamcong: () => require('./pictures/home/chamcong.svg'),
  kiemketaisan: () => require('./pictures/home/kiemketaisan.svg'),
  ticket: () => require('./pictures/home/ticket.svg'),
  tracuu: () => require('./pictures/home/tracuu.svg'),
  candung: () => require('./pictures/home/candung.svg'),
  complaint: () => require('./pictures/home/complaint.svg'),
  cameraicon: () => require('./pictures/home/cameraicon.svg'),
  BangkeTraxa: () => require('./pictures/home/BangkeTraxa.svg'),
  TicketCs: () => require('./pictures/home/TicketCs.svg'),
  ImageNotCorrect: () => require('./pictures/home/ImageNotCorrect.svg'),

  // Home tiles of the express courier
  waitingBook: () => require('./pictures/express/waitingBook.svg'),
  booking: () => require('./pictures/express/booking.svg'),
  bangkeqox: () => require('./pictures/express/bangkeqox.svg'),
  vdchuanhanqox: () => require('./pictures/express/vdchuanhanqox.svg'),
  tuikienqox: () => require('./pictures/express/tuikienqox.svg'),
  vdtrahangqox: () => require('./pictures/express/vdtrahangqox.svg'),
  gh1pqox: () => require('./pictures/express/gh1pqox.svg'),
  calculatorqox: () => require('./pictures/express/calculatorqox.svg'),

  // Kinds of goods
  hanghoa: () => require('./pictures/iconBill/hanghoa.svg'),
  chungtu: () => require('./pictures/iconBill/chungtu.svg'),
  sinhpham: () => require('./pictures/iconBill/sinhpham.svg'),

  // Fleet menu
  ChuyenXe: () => require('./pictures/transport/ChuyenXe.svg'),
  BaoTri: () => require('./pictures/transport/BaoTri.svg'),
  LogHanhTrinh: () => require('./pictures/transport/LogHanhTrinh.svg'),
  DanhmucXe: () => require('./pictures/transport/DanhmucXe.svg'),
  TaiXe: () => require('./pictures/transport/TaiXe.svg'),
  Dashboard: () => require('./pictures/transport/Dashboard.svg'),

  // Sub-apps
  iconrarevivi: () => require('./pictures/apps/iconrarevivi.svg'),
  iconcrm: () => require('./pictures/apps/iconcrm.svg'),
  iconticket: () => require('./pictures/apps/iconticket.svg'),
  iconhrm: () => require('./pictures/apps/iconhrm.svg'),
  booktai: () => require('./pictures/apps/booktai.svg'),
  iconthanhly: () => require('./pictures/apps/iconthanhly.svg'),
  appscan: () => require('./pictures/apps/appscan.svg'),
  IconHrms: () => require('./pictures/apps/IconHrms.svg'),

  // The sub-apps again, under the names that the courier home uses
  ImgThanhly: () => require('./pictures/apps/iconthanhly.svg'),
  // Loads the same file as `appscan`. Both keys have to stay as long as a stored menu may hold
  // either one: `Picture` knows no aliases, and a key that is removed here falls to the unknown
  // sign.
  ImgScan: () => require('./pictures/apps/appscan.svg'),
  // `TaiXe` is a different picture: it loads transport/TaiXe.svg, while this key shares
  // booktai.svg with `booktai`.
  ImgTaiXe: () => require('./pictures/apps/booktai.svg'),
  ImgCRM: () => require('./pictures/apps/iconcrm.svg'),

  // Help
  IconFaq: () => require('./pictures/apps/IconFaq.svg'),
  IconHDSD: () => require('./pictures/apps/IconHDSD.svg'),

  // Customers
  zaze: () => require('./pictures/customers/zaze.svg'),
  rizizir: () => require('./pictures/customers/rizizir.svg'),
  electrux: () => require('./pictures/customers/electrux.svg'),
  electrux1: () => require('./pictures/customers/electrux1.svg'),
  ziv: () => require('./pictures/customers/ziv.svg'),
  anhkhue: () => require('./pictures/customers/anhkhue.svg'),
  tiktok: () => require('./pictures/customers/tiktok.svg'),

  // Calls
  btnCallDecline: () => require('./pictures/chat/btnCallDecline.svg'),
  btnCallEnd: () => require('./pictures/chat/btnCallEnd.svg'),
  btnCallVoiceAccept: () => require('./pictures/chat/btnCallVoiceAccept.svg'),
  btnCameraFlipIos: () => require('./pictures/chat/btnCameraFlipIos.svg'),
  AudioOff: () => require('./pictures/chat/AudioOff.svg'),
  btnAudioOffSelected: () => require('./pictures/chat/btnAudioOffSelected.svg'),

  // Chat
  IconRobot: () => require('./pictures/chat/IconRobot.svg'),
  // The one picture in the table that is not an SVG. The extension is part of the path, so
  // converting a file means changing its entry too.
  IconReply: () => require('./pictures/chat/IconReply.webp'),

  // Staff shop
  sortIcon: () => require('./pictures/shop/sortIcon.svg'),
  plusIcon: () => require('./pictures/shop/plusIcon.svg'),
  minusIcon: () => require('./pictures/shop/minusIcon.svg'),
  MoneyEcom: () => require('./pictures/shop/MoneyEcom.svg'),
  cardEcom: () => require('./pictures/shop/cardEcom.svg'),
  Noimage: () => require('./pictures/shop/Noimage.svg'),

  // Dashboard and statements
  IconCash: () => require('./pictures/dashboard/IconCash.svg'),
  IconBox: () => require('./pictures/dashboard/IconBox.svg'),
  Employer: () => require('./pictures/dashboard/Employer.svg'),
  Truck: () => require('./pictures/dashboard/Truck.svg'),
  Debt: () => require('./pictures/dashboard/Debt.svg'),
  Trucks: () => require('./pictures/dashboard/Trucks.svg'),
  MoneyChart: () => require('./pictures/dashboard/MoneyChart.svg'),
  Employers: () => require('./pictures/dashboard/Employers.svg'),
  Truckss: () => require('./pictures/dashboard/Truckss.svg'),
  IconPayment: () => require('./pictures/dashboard/IconPayment.svg'),

  // People
  AvatarDriver: () => require('./pictures/people/AvatarDriver.svg'),
  EmpHrm: () => require('./pictures/people/EmpHrm.svg'),
  IconDriverPeople: () => require('./pictures/people/IconDriverPeople.svg'),

  // Signs and controls
  backgroundImg: () => require('./pictures/signs/backgroundImg.svg'),
  cancel: () => require('./pictures/signs/cancel.svg'),
  flashOn: () => require('./pictures/signs/flashOn.svg'),
  flashOff: () => require('./pictures/signs/flashOff.svg'),
  trash: () => require('./pictures/signs/trash.svg'),
  copy: () => require('./pictures/signs/copy.svg'),
  phone: () => require('./pictures/signs/phone.svg'),
  plus: () => require('./pictures/signs/plus.svg'),
  warning: () => require('./pictures/signs/warning.svg'),
  exclamation: () => require('./pictures/signs/exclamation.svg'),
  route: () => require('./pictures/signs/route.svg'),
  direction: () => require('./pictures/signs/direction.svg'),
  money: () => require('./pictures/signs/money.svg'),
  comingsoon: () => require('./pictures/signs/comingsoon.svg'),
  loadinglogoqov: () => require('./pictures/signs/loadinglogoqov.svg'),
  loadinglogoqox: () => require('./pictures/signs/loadinglogoqox.svg'),
  refresh: () => require('./pictures/signs/refresh.svg'),
  refresh1: () => require('./pictures/signs/refresh1.svg'),
  calendar360: () => require('./pictures/signs/calendar360.svg'),
  success: () => require('./pictures/signs/success.svg'),
  // `CustomCheckbox` draws this one for an explicit false; a state that is undefined gets
  // `checked`.
  uncheck: () => require('./pictures/signs/uncheck.svg'),
  checked: () => require('./pictures/signs/checked.svg'),
};

/**
 * The keys as a union of literals, taken from the table itself, so a new entry extends the type
 * with no second list to keep. It checks names written in code. Names that arrive at run time from
 * a stored menu pass it by, which is why `Picture` asks `Object.hasOwn` as well.
 */
export type PictureKey = keyof typeof pictures;

/**
 * Makes a property descriptor of each entry: `booking` becomes `['booking', { get, enumerable:
 * true }]`. Without a setter the finished properties cannot be assigned to. `enumerable` has to be
 * given because `defineProperties` takes it as false otherwise, which would hide the keys from
 * `Object.keys`. Asking whether a key exists runs no getter, but `Object.values` or a spread of
 * the finished table would run them all and load every picture at once.
 */
const whenAsked = Object.entries(pictures).map(([key, get]) => [key, { get, enumerable: true }]);

/** The app's own pictures. Menus are stored with a picture's key, never with the picture itself. */
export const ImageAssets = Object.defineProperties({}, Object.fromEntries(whenAsked)) as Record<PictureKey, number>;
