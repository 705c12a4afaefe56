/*
 * Checks which steps askForLocation takes for each state of the permission, by recording the
 * mocked dialogs in their order.
 */
import type { LocationPermissionResponse } from 'expo-location';
import { Alert } from 'react-native';

import { askForLocation } from './index';

const location = jest.requireMock<typeof import('expo-location')>('expo-location');

test.each([
  ['undetermined', ['question']],
  ['denied', ['reason', 'question']],
  ['granted', []],
])('whoever has %s the location sees %j', async (status, expected) => {
  const steps: string[] = [];
  // The request answers with the same status, so a denied permission stays denied: only the steps
  // are compared.
  const answer = { granted: status === 'granted', status, canAskAgain: true } as LocationPermissionResponse;
  jest.spyOn(location, 'getForegroundPermissionsAsync').mockResolvedValue(answer);
  jest.spyOn(location, 'requestForegroundPermissionsAsync').mockImplementation(async () => {
    steps.push('question');
    return answer;
  });
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons) => {
    steps.push('reason');
    // Presses the second button, without which the question would not follow the reason.
    buttons?.[1]?.onPress?.();
  });
  await askForLocation();
  expect(steps).toEqual(expected);
});
