/** The values of `status_active`. */
export const VEHICLE_STATUS = { all: 0, withoutTrip: 1, withTrip: 2, inRepair: 3, processing: 4, onTheRoad: 5 };
