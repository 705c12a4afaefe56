/*
 * Answers where vehicles are, now or over a span of time, in the differing formats of two tracking
 * partners. A vehicle is found by id or by plate, its place at a moment comes from loggedAt or
 * whereabouts, and eupPosition or dssPosition renames the fields for the partner. A log is the
 * same conversion repeated for each moment between two bounds. Unknown vehicles are refused with
 * one shared message.
 */
import dayjs from 'dayjs';

import {
  checkOutEUP,
  getDetailVehicleRealtimeDSS,
  getDetailVehicleRealtimeDSSHook,
  getDetailVehicleRealtimeEUP,
  getDetailVehicleRealtimeEUPHook,
  getLogVehicleDSS,
  getLogVehicleEUP,
} from '../../src/api/transport/vehiclePositions';
import type { Answers } from '../frame';
import type { Fleet } from './fleet';
import { byId, found, refuse } from './replies';
import { loggedAt } from './rounds';
import type { Vehicle } from './vehicles';
import { tripOf, whereabouts } from './whereabouts';

const notFound = 'Không tìm thấy vị trí xe';

/** What both partners' answers are joined with. */
function onTrip(data: Fleet, vehicle: Vehicle) {
  const trip = tripOf(data, vehicle.id);
  return { vehicle: [{ type: vehicle.type }], transport: trip ? [trip] : [] };
}

/** Driving, without a signal, standing with the engine on, or parked. */
const statusOf = (data: Fleet, vehicle: Vehicle, speed: number) =>
  speed ? 0 : vehicle.status === 'D' ? 5 : tripOf(data, vehicle.id)?.status === 'A' ? 10 : 2;

/**
 * TotalMile is the full odometer reading: with odo_number 50,000 and 120 driven it is 50,120. The
 * DSS format gives the 120 alone.
 */
export function eupPosition(data: Fleet, vehicle: Vehicle, at = Date.now()) {
  const { lat, lng, address, speed, direction, driven } = loggedAt(data, vehicle, at);
  return {
    VehicleId: vehicle.id,
    VehicleNo: vehicle.license_plate_short,
    Latitude: lat,
    Longitude: lng,
    CarStatus: statusOf(data, vehicle, speed),
    Direction: direction,
    Speed: speed,
    Address: address,
    TotalMile: vehicle.odo_number + driven,
    OperateDate: dayjs(at).format('YYYY-MM-DD HH:mm:ss'),
  };
}

/**
 * V holds a word instead of a number when the vehicle stands, so SS is the field to calculate
 * with. T wraps the milliseconds in a text that has to be unpacked.
 */
export function dssPosition(data: Fleet, vehicle: Vehicle, at = Date.now()) {
  const { lat, lng, address, speed, direction, driven } = loggedAt(data, vehicle, at);
  return {
    BS: vehicle.license_plate_short,
    La: lat,
    Lo: lng,
    V: speed || 'Dừng',
    SS: speed,
    R: direction,
    L: address,
    K: driven,
    T: `/Date(${at})/`,
  };
}

/** A moment every five minutes between two times (fewer for more than a day), none of them in the future. The day may stand before the month or behind it. */
function moments(...bounds: [string, string]) {
  // "31/12/2024 08:00" becomes "2024-12-31 08:00"; a text that starts with the year does not match
  // and stays as it is.
  const [from, to] = bounds.map((text) => dayjs(text.replace(/^(\d\d)\/(\d\d)\/(\d{4})/, '$3-$2-$1')).valueOf());
  const span = Math.min(to!, Date.now()) - from!;
  // One hour makes 12 steps and so 13 moments, both ends included. Two days are capped at 288
  // steps, ten minutes apart.
  const steps = Math.min(288, Math.ceil(span / 300_000));
  // A span that begins in the future, runs backwards or has an unreadable bound fails this test
  // and gives an empty list.
  return span > 0 ? Array.from({ length: steps + 1 }, (_, n) => Math.round(from! + (span * n) / steps)) : [];
}

export function answerPositions({ answer }: Answers, data: Fleet) {
  // Plates are compared without punctuation, spaces or case, so "51c-123.45" finds "51C12345".
  const plain = (plate = '') => plate.replace(/\W/g, '').toUpperCase();
  const byPlate = (plate: string) => data.vehicles.find((one) => plain(one.license_plate_short) === plain(plate));

  answer(checkOutEUP, (_, id) => {
    const vehicle = byId(data.vehicles, id);
    if (!vehicle) return refuse(notFound);
    const { lat, lng, address, speed, direction, driven } = whereabouts(data, vehicle);
    // Follows the same split as the two formats: the distance driven for DSS, the full reading
    // otherwise.
    const odo = vehicle.partner_gps === 'DSS' ? driven : vehicle.odo_number + driven;
    const vehicleNo = vehicle.license_plate_short;
    return {
      success: true,
      data: { lat, lng, address, odo, vehicleNo, direction, CarStatus: statusOf(data, vehicle, speed) },
    };
  });

  function nowAtEup({ vehicleNo }: { vehicleNo: string }) {
    const vehicle = byPlate(vehicleNo);
    const position = vehicle && { ...eupPosition(data, vehicle), ...onTrip(data, vehicle) };
    // EUP's answer is a list of one, where DSS sends the bare object; the cast keeps the type at
    // exactly one element.
    return found(position && ([position] as [typeof position]), notFound);
  }
  answer(getDetailVehicleRealtimeEUP, nowAtEup);
  answer(getDetailVehicleRealtimeEUPHook, nowAtEup);

  function nowAtDss({ trackName }: { trackName: string }) {
    const vehicle = byPlate(trackName);
    return found(vehicle && { ...dssPosition(data, vehicle), ...onTrip(data, vehicle) }, notFound);
  }
  answer(getDetailVehicleRealtimeDSS, nowAtDss);
  answer(getDetailVehicleRealtimeDSSHook, nowAtDss);

  answer(getLogVehicleEUP, ({ vehicleNo, startTime, endTime }) => {
    const vehicle = byPlate(vehicleNo);
    // A known vehicle without moments still succeeds, with an empty list, because an empty array
    // is truthy.
    const Details = vehicle && moments(startTime, endTime).map((at) => eupPosition(data, vehicle, at));
    return found(Details && { Details }, notFound);
  });

  answer(getLogVehicleDSS, ({ TrackName, startDate, endDate }) => {
    const vehicle = byPlate(TrackName);
    const items = vehicle && moments(startDate, endDate).map((at) => dssPosition(data, vehicle, at));
    return found(items && { items }, notFound);
  });
}
