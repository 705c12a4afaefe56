/*
 * Puts every login through the same tests, fed by one row of `rows` each: what to type, how the
 * request fails, and what a success leaves in storage and in the push tags. Two tests at the end
 * follow paths that only show across sub-apps or sessions: the way Back after a logout, and late
 * refusals of an old session. A new login needs a row of its own, with its storage keys in full.
 */
import { employee } from '@sandbox/logins/employee';
import { inFront, logInAs } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { LoginApi, LoginApiCRM, LoginApiDriverV2QOV, loginHRM, LoginApiTicketQOV } from '@/api/common/logins';
import { getOrgs } from '@/api/transport/masterData';
import { App } from '@/app/App';
import { subApps } from '@/constants/subApps';
import { navigationGoBack, navigationRef, reset } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { tags } from '@/platform/push/index.web';
import { logout } from '@/store/logout';

async function open(subApp: keyof typeof rows) {
  const app = render(<App />);
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
  act(() => reset(subApps[subApp].login));
  return app;
}

/**
 * Screens beneath stay mounted and use the same test IDs, so the last match is the one in front.
 */
const last = (id: string) => screen.getAllByTestId(id).at(-1)!;

function logIn(name: string, password?: string) {
  fireEvent.changeText(last('UserCode'), name);
  if (password) fireEvent.changeText(last('Password'), password);
  fireEvent.press(last('LoginButton'));
}

/**
 * `incomplete` has a post office but no `partnerID`. That passes the first check of the reply and
 * fails at the one for a whole session, hence the general error text in the test.
 */
const byKey = {
  operation: LoginApi,
  typed: ['demo'],
  emptyText: 'Vui lòng nhập key trước khi đăng nhập',
  refused: { errorCode: '1', ReturnMessage: 'Đã khoá' },
  refusal: 'Đã khoá',
  incomplete: { errorCode: '200', data: { PostCode: 'BCPN' } },
};

/**
 * The refusal is expected in quotation marks; the row for `Ticket` overrides this, because its
 * text is shown bare.
 */
const byPassword = {
  typed: ['demo', 'demo'],
  emptyText: 'Vui lòng nhập đầy đủ thông tin!',
  refused: { success: false, message: 'Đã khoá' },
  refusal: '"Đã khoá"',
  incomplete: { success: true, data: { token: 'token' } },
};

/**
 * The keys are those of `localStorage`, where a prefix names the store: `sync/`, `async/` or
 * `secure/`. Spread defaults come first in each row, so that a row can replace single values.
 */
const rows = {
  QOV: {
    ...byKey,
    user: { androidKey: 'demo', partnerId: 'NV0123', cbPartnerID: 1000123, type: 'QOV' },
    session: ['sync/VureridiZEDAZ', 'sync/DataMenuQOV', 'async/Datauser', 'async/DataMenu', 'async/tokenstringee'],
    remembered: ['sync/QOV_ANDROID_KEY'],
    tags: { androidKey: 'demo', EmpERP: 'NV0123' },
  },
  Scan: {
    ...byKey,
    user: { AndroidKey: 'demo', partner_id: 'NV0123', partnerValue: 1000123, partner_name: 'Nguyễn Văn Demo' },
    session: ['sync/DatauserScan'],
    remembered: [],
    tags: { androidKey: 'demo', EmpERP: 'NV0123', APP: 'QOV' },
  },
  Driver: {
    ...byPassword,
    operation: LoginApiDriverV2QOV,
    user: { avatar: '0901234567', full_name: 'Nguyễn Văn Demo', org_code: 'HCM', user_id: 123 },
    session: ['sync/DatauserDriver', 'sync/FeaturesDriver', 'sync/MenuDriver', 'sync/AuthDriver'],
    remembered: ['sync/driver_username', 'secure/driver_password'],
    tags: { androidKey: 'NV0123', EmpERP: '123', APP: 'TMS_QOV' },
  },
  Ticket: {
    ...byPassword,
    operation: LoginApiTicketQOV,
    refusal: 'Đã khoá',
    user: employee.Ticket.user,
    session: ['async/DatauserTicket', 'async/TokenTicket'],
    remembered: ['async/ticket_username', 'secure/ticket_password'],
    tags: {},
  },
  HRM: {
    ...byPassword,
    operation: loginHRM,
    user: {
      partner_id: 123,
      emp_code: 'NV0123',
      permission: expect.stringMatching(/^approve_leave,approve_all_leave,/),
    },
    session: ['sync/DatauserHrm', 'sync/HrmPermission', 'sync/UuidHRM', 'sync/AuthHRM', 'sync/OwnerHRM'],
    remembered: ['sync/hrm_username', 'secure/hrm_password'],
    tags: { emp_id: '123', APP: 'HRM' },
  },
  CRM: {
    ...byPassword,
    operation: LoginApiCRM,
    incomplete: { statusCode: 200, data: { token: 'token' } },
    user: { userCode: 'NV0123', roleCode: 'GDM', org_name: 'Chi nhánh TP. Hồ Chí Minh' },
    session: ['sync/DatauserCrm', 'sync/MenuCrm', 'sync/AuthCRM'],
    remembered: ['sync/crm_username', 'secure/crm_password'],
    tags: {},
  },
};

/**
 * Keeps the order of the list it is given. A result equal to that list means that all keys are
 * stored, and an empty one that none is.
 */
const storedNow = (keys: string[]) => keys.filter((key) => key in localStorage);

// Tags outlive a test, and the comparison with `row.tags` is exact, so one left over would fail
// the next login.
beforeEach(() => {
  for (const name of Object.keys(tags)) delete tags[name];
});

// The cast gives all rows the shape of the CRM one, as their own types differ. `typed` is narrowed
// again below, because logins by key have no password.
describe.each(Object.entries(rows) as [keyof typeof rows, (typeof rows)['CRM']][])('the login of %s', (subApp, row) => {
  const { operation, typed, session, remembered } = row;
  const [name, password] = typed as [string, string?];
  const { record, drawer, login } = subApps[subApp];

  test('opens the sub-app, also when Back leads to it again', async () => {
    await open(subApp);
    logIn(name, password);
    await waitFor(() => expect(inFront()).toBe(drawer));

    expect(storage.getObject(record)).toMatchObject(row.user);
    expect(storedNow([...session, ...remembered])).toEqual([...session, ...remembered]);
    expect(tags).toEqual(row.tags);

    // Back uncovers the login, which finds the stored session on focus and enters the sub-app
    // again.
    act(navigationGoBack);
    await waitFor(() => expect(inFront()).toBe(drawer));
    // Not even a hidden form may be left: with a session to open, the login draws a plain view
    // instead.
    expect(screen.queryByTestId('LoginButton', { includeHiddenElements: true })).toBeNull();
  });

  test.each([
    ['says why it is refused', row.refused, row.refusal],
    ['says that the reply brings no session', row.incomplete, 'Có lỗi xảy ra. Vui lòng thử lại.'],
  ])('%s, and keeps what was typed', async (_, reply, text) => {
    sandbox.reply<never[], object>(operation, reply);
    await open(subApp);
    logIn(name, password);

    expect(await screen.findByText(text)).toBeOnTheScreen();
    expect(inFront()).toBe(login);
    // The failed reply must not leave a part of a session, not even the token that some of these
    // replies contain.
    expect(storedNow(session)).toEqual([]);
    expect(last('UserCode').props.value).toBe(name);
  });

  test('asks for what is missing', async () => {
    await open(subApp);
    fireEvent.press(last('LoginButton'));
    expect(await screen.findByText(row.emptyText)).toBeOnTheScreen();
  });

  // Each write to `localStorage` throws here, so the record can only be read back from memory. The
  // empty list below proves that nothing of the session reached the disk.
  test('opens it on a phone that is full, too, until the app ends', async () => {
    await open(subApp);
    jest.spyOn(console, 'warn').mockImplementation();
    const write = jest.spyOn(localStorage, 'setItem').mockImplementation(() => {
      throw new Error('No space left');
    });
    logIn(name, password);
    await waitFor(() => expect(inFront()).toBe(drawer));
    expect(storage.getObject(record)).toMatchObject(row.user);
    expect(storedNow(session)).toEqual([]);
    write.mockRestore();
  });

  test('a stored session opens the sub-app at once', async () => {
    logInAs();
    // With the request set to fail, the drawer can only come from the stored session. It is
    // expected at once, without waiting.
    sandbox.reply<never[], object>(operation, row.refused);
    await open(subApp);
    expect(inFront()).toBe(drawer);
  });

  if (remembered.length) {
    test('forgets the login once the box is off', async () => {
      await open(subApp);
      logIn(name, password);
      await waitFor(() => expect(inFront()).toBe(drawer));
      act(() => {
        // Removes just the record of the user: the session is over, but what was remembered has to
        // fill the form again.
        storage.delete(record);
        reset(login);
      });
      expect(last('UserCode').props.value).toBe(name);
      if (password) await waitFor(() => expect(last('Password').props.value).toBe(password));

      // Switches the box off. The login must still work with what stands in the fields, and leave
      // neither name nor password stored.
      fireEvent.press(screen.getAllByRole('checkbox').at(-1)!);
      fireEvent.press(last('LoginButton'));
      await waitFor(() => expect(inFront()).toBe(drawer));
      expect(storedNow(remembered)).toEqual([]);
    });
  }
});

// After the logout no other route lies beneath the login, so Back resets to `AuthScreen`, and the
// courier's own session leads on from there.
test('Back from a login after a logout leads to the home of the courier', async () => {
  logInAs();
  await open('HRM');
  await waitFor(() => expect(inFront()).toBe('DrawerHRMNavigation'));
  act(() => logout('HRM'));
  fireEvent.press(await screen.findByRole('button', { name: 'Quay lại' }));
  await waitFor(() => expect(inFront()).toBe('DrawerNavigation'));
});

test('a session that ends while three requests run leads to its login once, and not out of the next session', async () => {
  logInAs();
  await open('Driver');
  await waitFor(() => expect(inFront()).toBe('DrawerDriverV2Navigation'));

  // Holds the answers back, so that the test decides when each request is refused.
  const refuse: (() => void)[] = [];
  sandbox.answer(getOrgs, () => {
    const refusal = Response.json({ message: 'Hết phiên' }, { status: 401 });
    return new Promise<Response>((resolve) => refuse.push(() => resolve(refusal)));
  });
  // `allSettled` takes the rejections, which would otherwise fail the test by themselves.
  const requests = Promise.allSettled([getOrgs({}), getOrgs({}), getOrgs({})]);
  await waitFor(() => expect(refuse).toHaveLength(3));
  // Two refusals arrive together and must lead to the login just once. The third is kept until a
  // new session is open, to show that a late answer to the old one does not end it.
  act(() => refuse.slice(0, 2).forEach((answer) => answer()));
  await waitFor(() => expect(inFront()).toBe('LoginDriverV2'));

  sandbox.reply(LoginApiDriverV2QOV, { success: true, data: { ...employee.Driver, token: 'new' } });
  logIn('demo', 'demo');
  await waitFor(() => expect(inFront()).toBe('DrawerDriverV2Navigation'));
  refuse[2]!();
  // The outcome is checked only after all three requests have settled; sooner, the last refusal
  // might not have had its effect yet.
  await act(async () => void (await requests));
  expect(inFront()).toBe('DrawerDriverV2Navigation');
});
