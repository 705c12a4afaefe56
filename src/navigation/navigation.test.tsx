/*
 * Drives the real navigator through the functions of `ref.ts` and reads back which route is
 * focused and what lies in the root stack. The tests cover coming forward, going home, opening
 * without parameters, resetting to a login, and links, both as parsed paths and as an action on a
 * running app.
 */
import { getStateFromPath } from '@react-navigation/native';
import { act, screen, waitFor } from '@testing-library/react-native';

import { inFront, openScreen } from '@test/openScreen';
import { press } from '@test/user';
import { subApps } from '@/constants/subApps';
import { forget } from '@/platform/keyValue';
import { linking } from './linking';
import { navigate, navigationGoBack, navigationRef, goHome, reset } from './ref';

/**
 * The guard lets `waitFor` ask before the container has been drawn. The route returned is the
 * innermost one, such as a tab, where `inFront` names the outer route.
 */
const current = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);
const rootRoutes = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

test('a route that is in the stack comes forward with its new parameters', async () => {
  openScreen('FindBill', { barcodes: 'KV1' });
  await waitFor(() => expect(current()?.name).toBe('FindBill'));

  act(() => navigate('NotiIndex'));
  act(() => navigate('FindBill', { barcodes: 'KV2' }));
  expect(current()).toMatchObject({ name: 'FindBill', params: { barcodes: 'KV2' } });
  // Coming forward has dropped NotiIndex from above FindBill, so one Back is enough to reach Home.
  act(navigationGoBack);
  expect(current()?.name).toBe('Home');

  // A name that no navigator knows changes nothing. The cast is there to get it past the types.
  act(() => navigate('Nowhere' as 'FindBill'));
  expect(current()?.name).toBe('Home');
});

test('the house of a screen leads home, whichever tab it was opened from', async () => {
  openScreen('MainTabQov', { screen: 'Noti' });
  await waitFor(() => expect(current()?.name).toBe('Noti'));
  act(() => navigate('PinkBillIndex'));
  expect(current()?.name).toBe('PinkBillIndex');
  // Popping alone would end at the Noti tab, where the test began; the jump to the first tab is
  // what makes it Home.
  act(goHome);
  expect(current()?.name).toBe('Home');
});

test.each(['UpdateCallPotentialCustomers', 'DetailTripInner', 'ScanPackageScreen'] as const)(
  "%s, named by a service's menu without its parameters, says that there is nothing and can be left",
  async (name) => {
    openScreen('HomeCRM');
    await screen.findByText('Tác vụ');
    // The types demand parameters for these routes, so the name is cast to one that takes none. At
    // run time `complete` in `everyScreen.tsx` finds the parameter missing and shows the empty
    // screen.
    act(() => navigate(name as 'HomeCRM'));
    await screen.findByText('Không tìm thấy dữ liệu');
    await press('Quay lại');
    await waitFor(() => expect(current()?.name).toBe('HomeCRM'));
  },
);

test('a reset to a login ends everything else', async () => {
  openScreen('FindBill');
  await waitFor(() => expect(current()?.name).toBe('FindBill'));
  act(() => {
    forget(subApps.HRM.expiry.deletes);
    reset('LoginHRM');
  });
  // FindBill and the drawer it stood in are gone. The login is there twice because `reset` passes
  // the same name for the route beneath and the one in front.
  expect(rootRoutes()).toEqual(['LoginHRM', 'LoginHRM']);
});

describe('a link', () => {
  test.each([
    ['ecom', ['DrawerEcomNavigation'], undefined],
    ['productecom/12345', ['DrawerEcomNavigation', 'ProductEcom'], { value: '12345' }],
    ['orders/7', undefined, undefined],
  ])('to %s', (path, names, params) => {
    // 'productecom/12345' gets the shop beneath it from `initialRouteName`. For 'orders/7' there
    // is no state at all, so names and parameters are both undefined.
    const routes = getStateFromPath(path, linking.config)?.routes;
    expect(routes?.map(({ name }) => name)).toEqual(names);
    expect(routes?.at(-1)?.params).toEqual(params);
  });

  test('that comes while the app runs leaves what was open beneath the shop', async () => {
    openScreen('FindBill');
    await waitFor(() => expect(current()?.name).toBe('FindBill'));
    const state = getStateFromPath('productecom/12345', linking.config)!;
    // `getActionFromState` puts the link's two routes on top of the present ones: what was open,
    // then the shop, then the product. The two steps back walk down that stack in turn.
    act(() => navigationRef.dispatch(linking.getActionFromState!(state)!));
    expect(inFront()).toBe('ProductEcom');
    act(navigationGoBack);
    expect(inFront()).toBe('DrawerEcomNavigation');
    act(navigationGoBack);
    await waitFor(() => expect(current()?.name).toBe('FindBill'));
  });
});
