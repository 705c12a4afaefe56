// Adds to app.json what the build's settings decide: where updates come from, and the key of each platform.
const { resolve } = require('node:path');
const { AndroidConfig, withAndroidManifest, withExpoPlist } = require('expo/config-plugins');

const { updateServer, updateKeys } = require(resolve(process.env.APP_CONFIG || 'config/development.json'));

const headers = (key) => ({ 'expo-channel-name': key });

module.exports = ({ config }) => {
  const withUpdates = {
    ...config,
    runtimeVersion: { policy: 'appVersion' },
    updates: { url: updateServer, checkAutomatically: 'NEVER' }, // the app asks by itself
  };
  withAndroidManifest(withUpdates, (android) => {
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults),
      AndroidConfig.Updates.Config.UPDATES_CONFIGURATION_REQUEST_HEADERS_KEY,
      JSON.stringify(headers(updateKeys.android)),
    );
    return android;
  });
  return withExpoPlist(withUpdates, (ios) => {
    ios.modResults.EXUpdatesRequestHeaders = headers(updateKeys.ios);
    return ios;
  });
};
