/*
 * Follows two stacked screens through `useVisits` and records their looks in order, so that a test
 * can compare the whole sequence. The form opens over the list, which is why both sequences begin
 * with 'list', 'form'.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { letPass, watchVisits } from '@test/clock';
import { act, render, waitFor } from '@testing-library/react-native';

import { tellLateChange, useVisits, type Visit } from './useVisits';

/** A list with a form above it. `visits` says who has looked. */
function start() {
  const visits: string[] = [];
  // Makes a new component type at each call, so it is called once per screen: another type would
  // mount the screen again and lose what it had seen.
  const visited = (name: string) => {
    const note = ({ isOld }: Visit) => void visits.push(isOld ? `${name} is old` : name);
    return function Visited() {
      useVisits(note);
      return null;
    };
  };
  const navigation = createNavigationContainerRef<{ list: undefined; form: undefined }>();
  const Stack = createNativeStackNavigator<{ list: undefined; form: undefined }>();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="list" component={visited('list')} />
        <Stack.Screen name="form" component={visited('form')} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => navigation.navigate('form'));
  return { visits, navigation };
}

test('a late change reaches what is in front at once, and what lies beneath when it comes to the front', () => {
  const { visits, navigation } = start();
  act(tellLateChange);
  // The list had left `inFront` when the change was told. It finds out on its return, by comparing
  // `changedAt`.
  act(() => navigation.goBack());
  act(() => navigation.navigate('form'));
  act(() => navigation.goBack());
  expect(visits).toEqual(['list', 'form', 'form is old', 'list is old', 'form', 'list']);
});

test('what lay beneath while the app was away is as old as what was in front', async () => {
  const wake = watchVisits();
  const { visits, navigation } = start();
  letPass(2);
  wake();
  // The look after waking runs from a timer, so the third entry comes late.
  await waitFor(() => expect(visits).toHaveLength(3));
  act(() => navigation.goBack());
  expect(visits).toEqual(['list', 'form', 'form is old', 'list is old']);
  jest.useRealTimers();
});
