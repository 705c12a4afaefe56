import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';

import { tellLateChange, useVisits, type Visit } from './useVisits';

test('a late change reaches what is in front at once, and what lies beneath when it comes to the front', () => {
  const visits: string[] = [];
  const visited = (name: string) => {
    const note = ({ hasChange }: Visit) => void visits.push(hasChange ? `${name} is due` : name);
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
  act(tellLateChange);
  act(() => navigation.goBack());
  act(() => navigation.navigate('form'));
  act(() => navigation.goBack());
  expect(visits).toEqual(['list', 'form', 'form is due', 'list is due', 'form', 'list']);
});
