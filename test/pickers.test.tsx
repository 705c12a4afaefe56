/*
 * Checks, for one screen after another, that a picker whose list did not arrive offers to try
 * again and does not claim that there is nothing, and that it fills once answers arrive. The table
 * names for each screen the operations to cut off and the fields they feed. One test body goes
 * through a row: it cuts the operations off, opens the screen, visits each field, restores the
 * answers and visits each field again.
 */
import type { Who } from '@sandbox/logins/demo';
import { screen } from '@testing-library/react-native';

import { getProvincesByCRM } from '@/api/common/places';
import { GetOrgInfoByID } from '@/api/common/organisations';
import { fetchServiceQOX } from '@/api/courier/prices';
import { getLeadSourceByCRM } from '@/api/crm/leads';
import { fetchReasonList } from '@/api/hr/hrRequests';
import { fetchTypeList, getListEmpReplace } from '@/api/hr/leaves';
import { getDriverListAPI, getRolesAPI } from '@/api/transport/drivers';
import { getConstants, getOrgs } from '@/api/transport/masterData';
import { getRoutingRoad } from '@/api/transport/roads';
import { getVehicleGroupAPI, getVehicleTypeAPI } from '@/api/transport/vehicles';
import type { Routes } from '@/navigation/params';
import { loseAnswers } from './line';
import { openScreen } from './openScreen';
import { press, pressBack } from './user';

type Row = {
  route: keyof Routes;
  params?: object;
  as?: Who;
  /** Opens the sheet that the fields are in. */
  opener?: string;
  /**
   * The operations behind `fields`. One left out would be answered, and its field would show no
   * button to try again. A list may serve several fields: `UpdateDriver` has 4 operations for 13.
   */
  loads: Parameters<typeof loseAnswers>;
  fields: string[];
};

const rows: Row[] = [
  { route: 'AddRegistration', loads: [getOrgs, getDriverListAPI], fields: ['Chi nhánh', 'Tài xế'] },
  { route: 'AddDriverV2', loads: [getRolesAPI], fields: ['Vai trò'] },
  {
    route: 'UpdateDriver',
    loads: [getOrgs, getConstants, getVehicleGroupAPI, getVehicleTypeAPI],
    fields: [
      ...['Chi nhánh', 'Dịch vụ', 'Hãng SX', 'Xuất xứ', 'Nhóm xe', 'Loại xe', 'Màu sắc', 'Đối tác GPS', 'Loại hộp số'],
      ...['Hệ dẫn động', 'Loại nhiên liệu', 'Dung tích xi lanh (Cm3)', 'Hệ thống cung cấp nhiên liệu'],
    ],
  },
  { route: 'DetailedVehicleDiary', loads: [getOrgs, getRoutingRoad], fields: ['Chi nhánh', 'Tuyến'] },
  { route: 'AddTrip', as: 'coordinator', loads: [getRoutingRoad], fields: ['Tuyến'] },
  { route: 'UpdateWaitingBookIncurred', as: 'storekeeper', loads: [getOrgs], fields: ['Chi nhánh'] },
  { route: 'RegistOT', loads: [fetchReasonList], fields: ['Lý do tăng ca'] },
  { route: 'LeaveNotice', loads: [fetchTypeList, getListEmpReplace], fields: ['Loại nghỉ phép', 'Người thay thế'] },
  { route: 'SwipeCardDetails', loads: [fetchReasonList], fields: ['Loại đăng ký'] },
  {
    route: 'CalculatorIndexQox',
    params: { params: { screen: 'CalculatorIndexQox' } },
    loads: [fetchServiceQOX],
    fields: ['Dịch vụ'],
  },
  {
    route: 'CategoryDriver',
    as: 'fleetManager',
    opener: 'Lọc',
    loads: [getOrgs, getConstants, getVehicleGroupAPI, getVehicleTypeAPI],
    fields: ['Chi nhánh', 'Nhóm xe', 'Loại xe', 'Dịch vụ', 'Trạng thái hoạt động'],
  },
  { route: 'monitor', opener: 'Lọc', loads: [getOrgs, getConstants], fields: ['Đối tác', 'Chi nhánh'] },
  {
    route: 'PotentialCustomersCRM',
    params: { status: 'In Process', isNotTime: true },
    opener: 'Lọc',
    loads: [getProvincesByCRM, getLeadSourceByCRM],
    fields: ['Tỉnh thành', 'Nguồn'],
  },
  { route: 'DsbKetoan', loads: [GetOrgInfoByID], fields: ['Khu vực:'] },
];

/** The sheets of a dashboard have no field behind them that would name them. */
const open = (field: string) => press(field, 'combobox');

test.each(rows)(
  '$route asks again for lists that did not come',
  async ({ route, params, as, opener, loads, fields }) => {
    // Comes before the screen opens, so that lists asked for on opening are lost too.
    const mend = loseAnswers(...loads);
    openScreen(route, params, { as });
    if (opener) await press(opener);

    for (const field of fields) {
      await open(field);
      await screen.findByRole('button', { name: 'Thử lại' });
      // Looked up at once, without waiting, so it has to follow the wait for the button: before
      // that, the list might still be loading.
      expect(screen.queryByText('Không có dữ liệu')).toBeNull();
      pressBack();
    }

    // From here on answers arrive. Nothing presses the button: opening a field again must be
    // enough to ask again.
    mend();
    for (const field of fields) {
      await open(field);
      // `findAllByRole` waits for the options to be drawn, and rejects if none comes in time.
      expect((await screen.findAllByRole('radio')).length).toBeGreaterThan(0);
      pressBack();
    }
  },
);
