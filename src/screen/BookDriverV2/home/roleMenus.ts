/*
 * Holds the menu entries of each role and works out the boxes to show for a role code. Entries
 * that several roles use are single shared objects, and the merged view of the administrator
 * depends on this: it finds repeats by identity, not by title or screen.
 */
import type { PictureKey } from '@/assets/ImageAssets';
import { TMS_ROLE_CODES as roles } from '@/constants/fleet';
import { ScreenNames, type RouteName } from '@/constants/ScreenNames';
import { localize } from '@/utils/localize';

type Entry = { title: string; image: PictureKey; screen: RouteName; params?: object };
type Box = { name?: string; menu: Entry[] };

/**
 * Put this same constant into further menus rather than an equal object, or the administrator will
 * see it twice. The coordinator's copy with `isAllTrip` is a new object and so counts as a
 * different entry.
 */
const trips: Entry = { title: 'Chuyến xe', image: 'ChuyenXe', screen: 'TripList' };
const innerTrips: Entry = { title: 'Chuyến nội đô', image: 'route', screen: 'TripInnerList' };
const maintenance: Entry = { title: 'Bảo trì bảo dưỡng', image: 'BaoTri', screen: 'MaintenanceList' };
const diary: Entry = { title: 'Nhật ký hành trình', image: 'LogHanhTrinh', screen: 'VehicleDiary' };
const monitor: Entry = { title: 'Trực tuyến xe', image: 'Trucks', screen: ScreenNames.Monitor };
const statistics: Entry = { title: 'Thống kê xe', image: 'Dashboard', screen: 'DashboardXe' };
/**
 * Spreading this array keeps the same two entry objects, so they are still recognized as shared.
 */
const reports: Entry[] = [
  { title: 'Danh sách kho báo tải', image: 'waitingBook', screen: 'WaitingBookManagement' },
  { title: 'Danh sách báo tải phát sinh', image: 'booking', screen: 'WaitingBookIncurred' },
];

/** What each role works with. */
export const ROLE_MENUS: Record<string, Box> = {
  [roles.coordinator]: {
    name: 'Điều phối vận tải',
    menu: [{ ...trips, params: { isAllTrip: true } }, innerTrips, monitor, ...reports],
  },
  [roles.fleetManager]: {
    name: 'Quản lý đội xe',
    menu: [
      { title: localize('danhmucxe'), image: 'DanhmucXe', screen: 'CategoryDriver' },
      { title: localize('taixe'), image: 'TaiXe', screen: 'DriverList' },
      maintenance,
      diary,
      monitor,
      statistics,
    ],
  },
  [roles.driver]: { name: 'Tài xế', menu: [trips, innerTrips, maintenance, diary] },
  [roles.supportDriver]: { name: 'Phụ xe', menu: [trips, innerTrips] },
  [roles.warehouse]: { name: 'Báo tải', menu: reports },
  [roles.supervisor]: { name: 'Giám sát', menu: [monitor, statistics] },
};

/** The administrator sees the boxes of all but the drivers. Without a known role there is one empty box. */
export function boxesOf(roleCode = ''): Box[] {
  // Other roles get their box whole, shared entries included, still as an array of one.
  if (roleCode !== roles.admin) return [ROLE_MENUS[roleCode] ?? { menu: [] }];

  // If the codes keep the order written above, the trucks monitor leaves the coordinator and the
  // fleet manager and stays with the supervisor, as do the statistics. The two reports move to the
  // warehouse box, and the coordinator keeps both trip entries. Reordering the roles moves these
  // entries.
  const boxes = Object.entries(ROLE_MENUS)
    .filter(([code]) => code !== roles.driver && code !== roles.supportDriver)
    .map(([, box]) => box);
  // What several roles use stands once, in the last of their boxes.
  return boxes.map(({ name, menu }, index) => ({
    name,
    menu: menu.filter((entry) => !boxes.slice(index + 1).some((later) => later.menu.includes(entry))),
  }));
}
