/*
 * Builds the notices of drivers and lets them be listed and changed. createNotices writes the
 * texts once from the trips and vehicles of that moment, so later changes to a trip do not reach
 * them. The handlers then share that one array.
 */
import { getNotification, updateNotificationTMS } from '../../src/api/transport/driverNotices';
import type { Answers } from '../frame';
import type { Fleet } from './fleet';
import { byId, isSame, refuse, rowsOf } from './replies';
import { isInner, isUnderWay } from './trips';

/** Drivers hear of their trips and of their vehicle. */
export function createNotices({ trips, vehicles }: Fleet) {
  // Only the main driver is addressed, and the notice starts unread while the trip is under way.
  const ofTrips = trips.map((trip) => ({
    user_id: trip.main_user_id,
    read: isUnderWay(trip) ? 0 : 1,
    content: `Bạn được phân công chuyến ${trip.transport_trip_code}, tuyến ${trip.routing_road?.routing_road_name}.`,
    deeplink: `${isInner(trip) ? 'trip-inner' : 'trip-management'}/detail/${trip.id}`,
  }));
  const ofVehicles = vehicles.map(({ id, user_handle_id, license_plate_short }) => ({
    user_id: user_handle_id,
    read: 1,
    content: `Xe ${license_plate_short} đã được cập nhật hạn đăng kiểm.`,
    deeplink: `vehicles/${id}`,
  }));
  // Numbering comes after joining, so ids are unique across both kinds.
  return [...ofTrips, ...ofVehicles].map((notice, n) => ({ id: n + 1, ...notice }));
}

export function answerNotices({ answer }: Answers, { notices }: { notices: ReturnType<typeof createNotices> }) {
  answer(getNotification, (query) =>
    rowsOf(
      notices.filter(({ user_id }) => isSame(user_id, query.user_id)),
      query,
    ),
  );

  answer(updateNotificationTMS, (change, id) => {
    const notice = byId(notices, id);
    // The notice is changed in place, so the next list shows the change.
    return notice ? { success: true, data: Object.assign(notice, change) } : refuse('Không tìm thấy thông báo');
  });
}
