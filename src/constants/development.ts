import Constants from 'expo-constants';
import { Platform } from 'react-native';

import config from '@config';

/** Only builds for development and staging know the switches below. */
export const isDevelopment = config.buildEnv !== 'production';

const address = new URLSearchParams(isDevelopment && Platform.OS === 'web' ? window.location.search : '');

/**
 * The one server that answers every request in place of the company's services: the one that `?server=<address>` names,
 * else the build's own setting, where "self" is the server that the app itself was loaded from.
 */
export const devServer = isDevelopment ? findServer()?.replace(/\/+$/, '') : undefined;

function findServer() {
  const named = address.get('server');
  if (named) sessionStorage.setItem('dev-server', named); // the address changes with the first screen, a reload must not
  const server = (Platform.OS === 'web' && sessionStorage.getItem('dev-server')) || config.DEV_SERVER;
  if (server !== 'self') return server || undefined;
  return Platform.OS === 'web' ? window.location.origin : `http://${Constants.expoConfig?.hostUri ?? 'localhost:8081'}`;
}

/** `?in=<sub-app>&open=<route>&params=<JSON>`: where the app begins. Either of the first two will do. */
export const routeToOpen = { subApp: address.get('in'), name: address.get('open'), params: address.get('params') };

/**
 * In a browser nothing updates the app, so the address says what would happen: `?update=found` downloads one,
 * `?update=broken` breaks off, and `?remote={"version":"05.2025"}` is what the remote configuration holds.
 */
export const updateToFind = address.get('update');
export const remoteValues = address.get('remote');

/** What it holds otherwise: the heads of operations may see the dashboards. */
export const usualRemoteValues = isDevelopment ? { roleDsb: '{"data":["1000025"]}' } : {};

const wifi = address.get('wifi');
if (wifi) localStorage.setItem('dev-wifi', wifi); // until another one is named

/** `?wifi=office`, `other` or `none`: the network that a browser plays to be on. */
export const wifiToPlay = () => localStorage.getItem('dev-wifi');
