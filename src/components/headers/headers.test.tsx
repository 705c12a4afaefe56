/*
 * Renders headers and checks what the user's steps lead to. One test follows a search from the
 * magnifier to the arrow, one compares the arrow on the screen with the phone's Back key, and one
 * changes the stored user under a mounted home header. The navigation ref and the storage are
 * shared modules, so the tests set up the state that they rely on.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentProps, ReactElement } from 'react';
import { DeviceEventEmitter } from 'react-native';

import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { QOV_ROLE_ACTIVE, ROZER_USER_DATA_KEY } from '@/constants/storageKeys';
import { HeaderStyle3 } from '@/features/courierHome/HeaderStyle3';
import { navigationRef } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { HeaderFilter } from './HeaderFilter';
import { HeaderFilterDriver } from './HeaderFilterDriver';
import { useHeaderSearch } from './useHeaderSearch';

const show = (element: ReactElement) => render(<OverlayHost>{element}</OverlayHost>);

test('a search in a header counts when typing has ended, and is taken back with the field', async () => {
  let wanted = '';

  function List() {
    const { text, header } = useHeaderSearch('Biển số xe');
    // Copied out on each render, so that the test can read what a list would search for.
    wanted = text;
    return <HeaderFilterDriver title="Xe" {...header} />;
  }

  show(<List />);
  const user = userEvent.setup();
  await user.press(screen.getByLabelText('Tìm kiếm'));
  const field = screen.getByLabelText('Biển số xe');
  fireEvent(field, 'focus');
  fireEvent.changeText(field, '51C');
  expect(wanted).toBe('');
  fireEvent(field, 'submitEditing');
  expect(wanted).toBe('51C');
  // Emptying the field counts at once, without Return.
  fireEvent.changeText(field, '');
  expect(wanted).toBe('');
  // Searches again, so that the arrow has a text to take back.
  fireEvent.changeText(field, '51C');
  fireEvent(field, 'submitEditing');

  await user.press(screen.getByLabelText('Quay lại'));
  expect([wanted, screen.getByText('Xe')]).toEqual(['', expect.anything()]);
});

// The last column is the stack that is left after going back once from first, second, third.
test.each<[string, ComponentProps<typeof HeaderFilter>, string[]]>([
  ['one step back', {}, ['first', 'second']],
  ['to the first screen', { popToTop: true }, ['first']],
  ['somewhere else', { onBack: () => navigationRef.navigate('other' as never) }, ['first', 'second', 'third', 'other']],
])('the back button and the Back key lead %s', async (_, header, left) => {
  const Stack = createNativeStackNavigator<Record<string, undefined>>();
  const routes = () => navigationRef.getRootState()!.routes.map(({ name }) => name);
  const Third = () => <HeaderFilter title="Túi kiện" {...header} />;
  const Other = () => null;
  const open = () => ['second', 'third'].forEach((name) => act(() => navigationRef.navigate(name as never)));

  show(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        {['first', 'second', 'other'].map((name) => (
          <Stack.Screen key={name} name={name} component={Other} />
        ))}
        <Stack.Screen name="third" component={Third} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

  // React Native announces the phone's Back key under this event name.
  const pressBack = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));

  open();
  await userEvent.setup().press(screen.getByLabelText('Quay lại'));
  expect(routes()).toEqual(left);

  // The second round has to start from 'first' alone, or the key would be tried on the stack that
  // the arrow has left.
  act(() => navigationRef.resetRoot({ routes: [{ name: 'first' }] }));
  open();
  pressBack();
  expect(routes()).toEqual(left);

  // Only the case with onBack leaves the header mounted below another screen. If it still took the
  // key there, it would lead to 'other' again and the stack would not get shorter.
  if (left.includes('other')) {
    pressBack(); // the header is covered now
    expect(routes()).toEqual(['first', 'second', 'third']);
  }
});

test('a home header shows the roles that can be read, and keeps the one chosen last', async () => {
  const courier = {
    PartnerName: 'Nguyễn Thị Ánh',
    datarole: '[{"roleID":7,"roleName":"Kế toán"},{"roleID":8,"roleName":"Thủ kho"}]',
  };
  storage.set(QOV_ROLE_ACTIVE, 8);
  // Roles that cannot be parsed must not cost the header the name.
  storage.set(ROZER_USER_DATA_KEY, JSON.stringify({ ...courier, datarole: 'not JSON' }));
  show(<HeaderStyle3 />);
  expect(screen.getByText('Nguyễn Thị Ánh')).toBeOnTheScreen();
  // The header is mounted already, so this change has to reach it through the storage.
  act(() => storage.set(ROZER_USER_DATA_KEY, JSON.stringify(courier)));

  const user = userEvent.setup();
  await user.press(screen.getByText('Xem quyền'));
  const marks = () => screen.getAllByRole('checkbox').map((box) => box.props.accessibilityState.checked);
  expect(marks()).toEqual([false, false]);
  await user.press(screen.getByText('Thủ kho'));
  await user.press(screen.getByText('Kế toán'));
  // The marks follow the order of datarole, 7 before 8: choosing 8 and then 7 leaves only 7 marked
  // and stored.
  expect([marks(), storage.getNumber(QOV_ROLE_ACTIVE)]).toEqual([[true, false], 7]);
});
