import registerRootComponent from 'expo/src/launch/registerRootComponent';
import type { ComponentType } from 'react';
import { AppRegistry, LogBox } from 'react-native';

/** Hands the app to the phone. */
export function register(App: ComponentType) {
  LogBox.ignoreAllLogs();
  AppRegistry.registerComponent('APP_ORVI_V3', () => App);
  registerRootComponent(App); // the name under which Expo's own start looks for it
}
