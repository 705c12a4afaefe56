/*
 * Drives the staff screens through their visible controls against a sandbox that answers in place
 * of the services. The tests cover what the list sends, what stays on screen while an answer is
 * pending or refused, and that a refused figure does not lead to endless requests. Where timing
 * matters, a promise holds an answer back until the test lets it go.
 */
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { empty, pick, press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { getListAccountByRevenue } from '@/api/crm/companies';
import { getAccountRevenueByApp, getListUserByApp } from '@/api/crm/salesStaff';
import { queries } from '@/components/data/queries';

/**
 * Opens with a role, so the first request goes out without any filter being applied.
 */
const openStaff = () => openScreen('ListNVCRM', { title: 'Nhân viên', role_code: 'TPKD/Trưởng khu vực' });

test('the staff are asked for with filter and order, a cleared choice as empty', async () => {
  let asked: object | undefined;
  // The comma expression stores the query and then returns the answer. Each later request
  // overwrites the earlier one, so the check below sees the latest.
  sandbox.answer(getListUserByApp, (query) => ((asked = query), { statusCode: 200 }));
  openStaff();
  await press(/lọc/i);
  await type('Mã nhân viên', 'NV01');
  await pick('Trạng thái hoạt động', 'Đang nghỉ phép');
  await pick('Chi nhánh', /Hà Nội/);
  // Picked and then emptied, which differs from never touched: the key has to go out with an empty
  // text.
  await empty('Chi nhánh');
  await press('Tìm kiếm');
  await press('Sắp xếp');
  await press('Hoa hồng KH', 'radio');
  await press('Cao -> Thấp', 'radio');
  await press('Áp dụng');
  // Numbers arrive as text, so sort choice 5 is expected as "5". The last day may be anything from
  // 28 to 31, and the pattern leaves room for that. Names chosen in the sheet must be absent, as
  // `toEqual` allows no extra keys.
  await waitFor(() =>
    expect(asked).toEqual({
      page: '1',
      limit: '10',
      isOwner: '1',
      status: 'Active',
      role_code: 'TPKD/Trưởng khu vực',
      fromDateRevenue: expect.stringMatching(/^\d{4}-\d\d-01$/),
      toDateRevenue: expect.stringMatching(/^\d{4}-\d\d-[23]\d$/),
      user_code: 'NV01',
      employee_status: 'Leave_of_Absence',
      org_code: '',
      typeSoft: '5',
      ruleSoft: '2',
    }),
  );
});

test("one month's money does not stand under another month while that loads", async () => {
  openStaff();
  await screen.findByText('Doanh số (VNĐ):');
  let answer = () => {};
  // Keeps the second answer pending, so the screen can be examined between the press and the
  // arrival.
  const held = new Promise<void>((resolve) => (answer = resolve));
  sandbox.answer(getListUserByApp, () => held.then(() => ({ statusCode: 200 })));
  // Tab labels are matched by their month, not by a fixed date, so the test runs in any month. The
  // first match is used as the other month to go to.
  const { children } = screen.getAllByText(/^Tháng \d\d\//)[0]!;
  await press(String(children[0]), 'tab');
  // Checked before the answer is released: the old rows have to be gone already.
  expect(screen.queryByText('Doanh số (VNĐ):')).toBeNull();
  answer();
  await screen.findByText('Không tìm thấy dữ liệu');
});

test('a refused search among the customers says why, and leaves the rows', async () => {
  sandbox.reply(getListAccountByRevenue, { statusCode: 200, data: { accounts: [{ id: 1, name: 'An Phú' }] } });
  // The filter in the route is enough for the first request; no search has been applied yet.
  openScreen('EmployeeCustomersCRM', { title: 'KH mới', paramsFilter: { type: 3 } });
  await screen.findByText('An Phú');
  // Replaces the first reply once the row is shown, so only the search is refused.
  sandbox.reply(getListAccountByRevenue, { statusCode: 400, message: 'Mã không hợp lệ' });
  await press(/lọc/i);
  await type('Mã số thuế', '?');
  await press('Tìm kiếm');
  await screen.findByText('Mã không hợp lệ');
  expect(screen.getByText('An Phú')).toBeOnTheScreen();
});

test('figures that the service declines to tell are not asked for over and over', async () => {
  sandbox.reply(getAccountRevenueByApp, { statusCode: 400, message: 'Chưa có doanh số' });
  openScreen('DetailsNVCRM', { id: sandbox.data.crm.salesStaff[0]!.id });
  await screen.findByText(/Đỗ Ngọc Lan/);
  // Settles only when no request is running, so a screen that kept asking would fail here.
  await waitFor(() => expect(queries.isFetching()).toBe(0));
  // The service did answer, with a refusal in the body, and for that no retry button is expected.
  expect(screen.queryByRole('button', { name: 'Thử lại' })).toBeNull();
});
