/*
 * Lists screens by name together with the parameters they are opened with. An entry is one object
 * or a list of them, and within a list a label sets apart those that show the same screen with
 * other data or another role. Parameters are either written out or, where a screen needs whole
 * records, given as a function that reads them from the transport data. The written ids must
 * belong to records in that data, and the ids of people come from the shared cast.
 */
import { people } from '../cast';
import type { Tour } from '../tour';

/**
 * Shared by the code entry screens below, so that they open on the same stop. The id fits the
 * numbering of stops, a hundred times the trip id plus a count: 101 is under trip 1, as 801
 * further down is under trip 8.
 */
const atStop = { id: 101, idTrip: 1, from_wh_code: 'KTB', free_weight: 1250.5 };

/**
 * Functions among the parameters pick records by position, not by id: trips[2] is the third trip
 * in the list, whatever its id. Reordering the transport data therefore changes what such a screen
 * shows, while entries with a written id keep their record.
 */
export const tour: Tour = {
  MainTabDriver: [
    { tab: 'Home' },
    { tab: 'Home', as: 'driver', label: 'driver' },
    { tab: 'Home', as: 'coordinator', label: 'coordinator' },
    { tab: 'TripList', as: 'coordinator' },
    { tab: 'CategoryDriver' },
    { tab: 'MaintenanceList' },
  ],
  NotificationsDriver: {},
  ActivityLog: { params: ({ transport }) => ({ logList: transport.vehicles[0]!.system_activities }) },
  InComingDriverV2: {},

  CategoryDriver: { as: 'fleetManager' },
  DetailsDriverV2: { params: { id: 302 } },
  UpdateDriver: [{}, { params: { id: 302, isEdit: true }, label: 'edit' }],
  AddRegistration: { params: { isRegistration: true } },
  DriverList: {},
  DetailedDriver: { params: { id: people.driver.id } },
  AddDriverV2: [{}, { params: { id: people.driver.id }, label: 'edit' }],

  MaintenanceList: { as: 'fleetManager' },
  DetailedMaintenance: [
    { params: { id: 2 } },
    { params: { id: 4 }, label: 'returned' },
    { params: { id: 5 }, label: 'approved' },
  ],
  AddCategoryMaintenance: {
    params: { maintenance_id: 2, repair_rule_id: 2, status: 'P', repair_rule_name: 'Thay má phanh' },
  },
  AddMaintenance: {},
  VehicleDiary: {},
  DetailedVehicleDiary: [
    {},
    { params: { id: 2, isEdit: true }, label: 'open' },
    { params: { id: 3, isEdit: true }, label: 'confirmed' },
  ],

  AddVehicle: { params: { user_id: people.demo.id } },
  ImageVehicle: { params: { id: 1, type: 2 } },
  DetailsVehicleHandover: { params: { id: 1 }, as: 'coordinator' },

  AddTrip: [{ as: 'coordinator' }, { params: { id: 1, isEdit: true }, label: 'edit' }],
  AddTripInner: { as: 'driver' },
  AddTripIncurred: {
    as: 'coordinator',
    // The id is fixed but the details come from the first draft, so the two agree only while draft
    // 1 stands first. An empty list would throw when the function is called.
    params: ({ transport }) => ({ booking_draft_id: 1, details: transport.bookingDrafts[0]!.details }),
  },
  WaitingBookManagement: { as: 'storekeeper' },
  WaitingBookDetial: { params: { id: 1 } },
  UpdateWaitingBook: [{}, { params: { id: 1, isEdit: true }, label: 'edit' }],
  DetailTripWaitingBook: {},
  WaitingBookIncurred: { as: 'storekeeper' },
  WaitingBookIncurredDetail: [
    { params: { id: 1 }, as: 'coordinator' },
    { params: { id: 3 }, as: 'storekeeper', label: 'waiting' },
  ],
  UpdateWaitingBookIncurred: { as: 'storekeeper' },
  DetailTripWaitingBookIncurred: { params: { id: 1, idTrip: 5 }, as: 'coordinator' },

  TripList: { as: 'driver' },
  TripInnerList: {},
  DetailTrip: [{ params: { id: 5 } }, { params: { id: 3 }, label: 'completed' }],
  DetailTripInner: [{ params: { id: 6 } }, { params: { id: 10 }, label: 'completed' }],
  CheckOutTripInner: { params: { id: 201, idVehicle: 301, partner_gps: 'EUP' } },
  IncurredTransportTrips: {},
  UpdateStationInner: { params: { id: 6 } },
  StationList: {},
  AddCodeXNK: [{ params: atStop }, { params: { ...atStop, isFinal: true }, label: 'final' }],
  AddCodeXNKTN: { params: atStop },
  AddCodeXNKDT: { params: atStop },
  AddCodeXNKNC: { params: { id: 801, idTrip: 8, isFirst: false } },
  AddDetailsKH: { params: { type: 4, idTrip: 6 } },
  ChooseWh: { params: { id: 6, export_total_weight: 30.5, total_dimension_weight: 32, export_total_bill: 3 } },
  ListCodeXNK: { params: { id: 5 } },
  ListCodeXNKDT: { params: { id: 11 } },
  WarehoureNotEval: { params: { trip_id: 3 } },
  EvaluateWarehoure: { params: { id: 301, trip_id: 3, warehoure_code: 'KTB', warehoure_name: 'Kho Tân Bình' } },
  RatingDriver: {},
  DetailsRating: { params: ({ transport }) => ({ data: transport.trips[2]! }) },
  DetailsRatings: { params: ({ transport }) => ({ data: transport.evaluations[0]! }) },
  TripCostDriver: { params: { id: 3 } },
  AddTripCostDriver: [{ params: { id: 3 } }, { params: { id: 1, isEdit: true, idTransport: 3 }, label: 'edit' }],
};
