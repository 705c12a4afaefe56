// Adds to app.json what the build's settings decide: the app's ids, the key to maps, where updates come from, and the
// files that stand beside the settings: those that Firebase gives for an app, and the certificate of the updates.
const { existsSync } = require('node:fs');
const { dirname, relative, resolve } = require('node:path');
const { AndroidConfig, withAndroidManifest, withExpoPlist } = require('expo/config-plugins');

const settings = resolve(process.env.APP_CONFIG || 'config/development.json');
const { appIds, appleTeamId, googleMapsKey, printerProtocols, updateServer, updateKeys } = require(settings);
const buildNumber = process.env.BUILD_NUMBER || '1'; // a store takes each number once

const headers = (key) => ({ 'expo-channel-name': key });

const besideSettings = (name) => {
  const file = resolve(dirname(settings), name);
  return existsSync(file) ? file : undefined;
};
const androidServices = besideSettings('google-services.json');
const iosServices = besideSettings('GoogleService-Info.plist');
const certificate = besideSettings('certificate.pem');
const firebasePlugins =
  androidServices || iosServices ? ['@react-native-firebase/app', '@react-native-firebase/crashlytics'] : [];

module.exports = ({ config }) => {
  const full = {
    ...config,
    plugins: [
      ...config.plugins,
      ...firebasePlugins,
      ['react-native-maps', { androidGoogleMapsApiKey: googleMapsKey }],
      './scripts/withAndroidRelease',
    ],
    android: {
      ...config.android,
      package: appIds.android,
      versionCode: Number(buildNumber),
      googleServicesFile: androidServices,
    },
    ios: {
      ...config.ios,
      bundleIdentifier: appIds.ios,
      buildNumber,
      appleTeamId,
      googleServicesFile: iosServices,
      // The printer library crashes at the start without this list, even an empty one.
      infoPlist: { ...config.ios.infoPlist, UISupportedExternalAccessoryProtocols: printerProtocols },
    },
    runtimeVersion: { policy: 'appVersion' },
    updates: {
      url: updateServer,
      checkAutomatically: 'NEVER', // the app asks by itself
      ...(certificate && {
        codeSigningCertificate: relative('.', certificate),
        codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
      }),
    },
  };
  withAndroidManifest(full, (android) => {
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults),
      AndroidConfig.Updates.Config.UPDATES_CONFIGURATION_REQUEST_HEADERS_KEY,
      JSON.stringify(headers(updateKeys.android)),
    );
    return android;
  });
  return withExpoPlist(full, (ios) => {
    ios.modResults.EXUpdatesRequestHeaders = headers(updateKeys.ios);
    return ios;
  });
};
