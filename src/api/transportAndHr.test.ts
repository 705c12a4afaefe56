/*
 * Checks which requests the courier, HR and transport calls send, and how their replies are
 * judged. The first three tests run a call through `received` and look at the request it hands
 * back: address, body, form parts or headers. The table of replies sends nothing, since it asks
 * the `rule` of a call directly, and the last test pages through a list answered by
 * `sandbox.reply`. Storage and `sandbox` are what the tests share with the calls, so both are set
 * before a call runs.
 */
import { received } from '@test/received';
import { sandbox } from '@test/setup';
import { baseTokenTMS } from '@/constants/settings';
import { DRIVER_AUTH, HRM_AUTH } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { getHookDsbEmpLastMonth, getRevenueDataWh } from './courier/dashboards';
import { getLeaveList, updateLeaves } from './hr/leaves';
import { fetchEmpHrm, fetchOrgHrm } from './hr/phoneBook';
import { updateShift } from './hr/shifts';
import { checkInOutStatusDay, checkInOutV2, getDataLogCheckinV2, type CheckInOutRequest } from './hr/timekeeping';
import { driverPages, getDriverListAPI, getUserListAPI, updateDriverV2API } from './transport/drivers';
import { getEveluation } from './transport/evaluations';
import { getVehicleByHook, getVehicleStatus } from './transport/fleetStatus';
import { deleteRepaireRuleAPI } from './transport/maintenances';
import { GetExportCode } from './transport/tripCodes';
import { checkOutEUP, getDetailVehicleRealtimeEUPHook, getLogVehicleDSS } from './transport/vehiclePositions';

const repairRule = { id: 5, maintenance_id: 9, repair_rule_id: 2, unit_price: 0 };
const month = { year: '2025', month: '04', emp_code: 'NV01', date_of_entry: '2024-01-01' } as const;
/**
 * Both prefixes begin at the path, because the test compares `pathname`, which leaves out the
 * host.
 */
const transport = '/baseUrlAPITMSQOVV2/api/v1';
const hr = '/baseUrlQOVIHR/v1';

// Each row holds the end of the test's name, the call, the method with its address, and the body,
// where `undefined` means none. The courier 0 is there because 0 is falsy: it must still end the
// path as `/0` and not drop out like a missing id.
test.each<[string, () => Promise<unknown>, string, unknown]>([
  [
    'what is taken away, in the body',
    () => deleteRepaireRuleAPI.carryOut(repairRule),
    `DELETE ${transport}/maintenances/repair_ruler`,
    repairRule,
  ],
  [
    'several roles',
    () => getUserListAPI({ org_code: 'HN', role_list: [19, 4] }),
    `GET ${transport}/users?org_code=HN&role_list[]=19&role_list[]=4`,
    undefined,
  ],
  [
    'a vehicle twice',
    () => checkOutEUP({ id: 12, is_get_odo: 1 }),
    `GET ${transport}/vehicles/get-location/12?id=12&is_get_odo=1`,
    undefined,
  ],
  [
    'a request after its body',
    () => updateLeaves.carryOut({ id: 31, status: 'D' }, 31),
    `PUT ${hr}/employees/leave/31`,
    { id: 31, status: 'D' },
  ],
  [
    'shifts as a list',
    () => updateShift.carryOut([{ id: 1, day: '01-04-2025', shift_id: 2 }]),
    `PUT ${hr}/emp-shifts/`,
    [{ id: 1, day: '01-04-2025', shift_id: 2 }],
  ],
  ['a courier by 0', () => getDataLogCheckinV2(month, 0), `POST ${hr}/getDataLogCheckinV2/0`, month],
])('a request names %s', async (_, call, address, body) => {
  const request = await received(call);
  const { pathname, search } = new URL(request.url);
  // Decoding lets the rows spell list parameters as `role_list[]=19`, whether or not the brackets
  // were escaped on the way.
  expect(`${request.method} ${pathname}${decodeURIComponent(search)}`).toBe(address);
  // The body is compared as text, so the order of its keys counts as well as their values.
  expect(await request.text()).toBe(body ? JSON.stringify(body) : '');
});

test('new photos travel under one name, and are told apart by their own', async () => {
  // Both photos share uri and type, so the file name is all that can tell front from back.
  const photo = (name: string) => ({ uri: 'file:///1.jpg', name, type: 'image/jpeg' });
  const files = [photo('_DRIVER_LICENSE_FRONT.jpg'), photo('_DRIVER_LICENSE_BACK.jpg')];
  const driver = {
    full_name: 'Hùng',
    phone: '',
    user_code: 'TX01',
    email: '',
    role_id: 1,
    org_code: 'HN',
    org_name: 'Hà Nội',
  };
  const form = await (await received(() => updateDriverV2API.carryOut(3, { ...driver, files }))).formData();
  // A form yields its entries in the order they were added. The last three are therefore the final
  // text field and the two photos, which also shows that the files come after the texts.
  const sent = [...(form as unknown as Iterable<[string, string | File]>)].slice(-3);
  expect(sent.map(([name, value]) => [name, typeof value === 'string' ? value : value.name])).toEqual([
    ['org_name', 'Hà Nội'],
    ['files', '_DRIVER_LICENSE_FRONT.jpg'],
    ['files', '_DRIVER_LICENSE_BACK.jpg'],
  ]);
});

/**
 * The cast allows a request with two fields, which is enough where only headers and sessions are
 * looked at.
 */
const checkIn = { emp_code: 'NV01', CheckInOut: 0 } as CheckInOutRequest;

// A row gives the token expected in `Authorization`, null for none, and the sessions left after a
// 401. The token alone does not settle the outcome: both check-in rows send `HRM`, yet only the
// first loses the HRM session.
test.each([
  ['vehicles for everybody', () => getVehicleByHook(), baseTokenTMS, [HRM_AUTH]],
  ['questions about drivers', () => getEveluation({ eval_type: 1 }), null, [DRIVER_AUTH, HRM_AUTH]],
  ['a check-in', () => checkInOutV2.carryOut(checkIn), 'HRM', [DRIVER_AUTH]],
  [
    'the check-ins of a day',
    () => checkInOutStatusDay({ emp_code: 'NV01', day: '2025-04-01' }),
    'HRM',
    [DRIVER_AUTH, HRM_AUTH],
  ],
])('%s: what is sent, and which sessions outlive a refusal', async (_, call, token, left) => {
  // Both sessions exist before every call, so a missing one afterwards was removed by the refusal.
  // The driver's `uuid` is stored too, and no row may send it.
  storage.set(DRIVER_AUTH, JSON.stringify({ authorization: 'Driver', uuid: 'u' }));
  storage.set(HRM_AUTH, JSON.stringify({ authorization: 'HRM' }));
  sandbox.fetch = () => Response.json({}, { status: 401 });
  const { headers } = await received(call);
  expect([headers.get('Authorization'), headers.get('x-auth-uuid')]).toEqual([token, null]);
  // The filter keeps the order of this array, so a row that expects both must name `DRIVER_AUTH`
  // first.
  expect([DRIVER_AUTH, HRM_AUTH].filter((key) => storage.getString(key))).toEqual(left);
});

const notFound = 'Không tìm thấy dữ liệu';
/**
 * Stands for a request that failed: it has a status and no `success`. `GetExportCode` answers it
 * with an empty text, but an empty list with `notFound`.
 */
const busy = { status: 503, message: 'Đang bảo trì' };

// A text is what the user reads when the reply is no good one.
test.each<[string, { rule: typeof GetExportCode.rule }, object, true | string]>([
  ['an unknown warehouse code', GetExportCode, { success: true, data: [], message: 'OK' }, notFound],
  ['a warehouse code that could not be looked up', GetExportCode, busy, ''],
  [
    'a vehicle without a position',
    getDetailVehicleRealtimeEUPHook,
    { success: true, data: [] },
    'Không tìm thấy vị trí xe',
  ],
  ['a journey', getLogVehicleDSS, { success: true, data: { items: [{ La: 1 }] } }, true],
  ['a journey without a list', getLogVehicleDSS, { success: true, data: {} }, notFound],
  ['vehicles that were not asked about', getVehicleStatus, { success: false, data: { data: [] } }, true],
  ['no vehicles', getVehicleStatus, { success: false, message: 'x' }, ''],
  ['leave that is not shown', getLeaveList, { success: false, message: 'x' }, ''],
  ['leave that is not changed', updateLeaves, { success: false, message: 'Đã duyệt' }, 'Đã duyệt'],
  ['nobody in the phone book', fetchEmpHrm, { success: false, message: 'x' }, 'Không tìm thấy nhân viên'],
  ['a phone book that failed', fetchEmpHrm, busy, 'Có lỗi xảy ra khi tìm kiếm'],
  ['branches that are not shown', fetchOrgHrm, { success: false, message: 'x' }, ''],
  ['no revenue', getRevenueDataWh, { success: false, message: 'x' }, ''],
  ['earlier months without their figures', getHookDsbEmpLastMonth, { success: true, message: 'x' }, ''],
])('%s', (_, { rule }, reply, outcome) => {
  // Gives `true` for an accepted reply and otherwise the text of the refusal, so one column covers
  // both. The copy keeps a rule from changing the top level of `busy`, which two rows share.
  expect(rule.accepts({ ...reply }) || rule.refusal({ ...reply })).toEqual(outcome);
});

test('a list ends with its total', async () => {
  // Both pages get this same single row, so only the page number set against the total of 41 can
  // tell them apart. With 20 rows a page, for example, page 2 reaches 40 and page 3 reaches 60.
  sandbox.reply(getDriverListAPI, { success: true, data: { data: [{ id: 1 }], page: { total: 41 } } });
  expect(await driverPages({}, 2)).toEqual({ items: [{ id: 1 }], isLast: false, total: { total: 41 } });
  expect(await driverPages({}, 3)).toMatchObject({ isLast: true });
});
