/*
 * Presses a refused and an allowed menu tile inside a real navigator, then checks the message, the
 * route reached and the events counted.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';

import { navigationRef } from '@/navigation/ref';
import { sent } from '@/platform/firebase/index.web';
import { storage } from '@/platform/keyValue';
import { onMessage } from '@/utils/messages';
import { GuardedMenuTile } from './GuardedMenuTile';

const Stack = createNativeStackNavigator();

/**
 * The first tile is refused by an explicit false; the second leaves `permissions` out, which lets
 * everybody in.
 */
const Menu = () => (
  <>
    <GuardedMenuTile screen="CalculatorIndex" title="Nhập liên trắng" image="nhaplientrang" permissions={false} />
    <GuardedMenuTile screen="FindBill" params={{ nobill: true }} title="Tra cứu" image="tracuu" />
  </>
);

test('a feature opens with its parameters, one that is refused says so, and both are counted', () => {
  const messages: string[] = [];
  onMessage(({ text }) => messages.push(text));
  storage.set('Datauser', JSON.stringify({ cbPartnerID: 1 }));
  // The container needs this very ref, because the tile navigates through it and not through a
  // hook.
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Menu" component={Menu} />
        <Stack.Screen name="CalculatorIndex">{() => null}</Stack.Screen>
        <Stack.Screen name="FindBill">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );

  // The refused tile goes first, while staying on the menu can still be told from having moved.
  fireEvent.press(screen.getByRole('button', { name: 'Nhập liên trắng' }));
  expect(messages).toEqual(['Bạn không có quyền truy cập vào chức năng này!']);
  expect(navigationRef.getCurrentRoute()?.name).toBe('Menu');

  fireEvent.press(screen.getByRole('button', { name: 'Tra cứu' }));
  // The tile wraps its parameters in an object of their own, hence `params` within `params`.
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'FindBill', params: { params: { nobill: true } } });
  // Matching an array also checks its length, so each press must count exactly once.
  expect(sent).toMatchObject([{ name: 'CalculatorIndex' }, { name: 'FindBill' }]);
});
