// What can be known of the phone's app without a phone: it is bundled for both, and both native projects are generated.
import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { resolve } from 'node:path';
import { after, before, test } from 'node:test';
import plist from '@expo/plist';

import development from '../config/development.json';

const copy = mkdtempSync(resolve(tmpdir(), 'phones-'));
const APP_CONFIG = resolve(copy, 'settings.json');
const read = (file: string) => readFileSync(resolve(copy, file), 'utf8');

function expo(words: string, env: object, cwd = '.') {
  const { status, stdout, stderr } = spawnSync('npx', ['expo', ...words.split(' ')], {
    cwd,
    env: { ...process.env, CI: '1', ...env },
    encoding: 'utf8',
  });
  return { status, says: stdout + stderr };
}

before(() => {
  const appIds = { android: 'vn.sample.staff', ios: 'vn.sample.staff.ios' };
  const settings = { ...development, buildEnv: 'production', DEV_SERVER: '', googleMapsKey: 'maps-key', appIds };
  writeFileSync(APP_CONFIG, JSON.stringify(settings));
  for (const name of ['app.json', 'app.config.js', 'package.json', 'scripts']) {
    cpSync(name, resolve(copy, name), { recursive: true });
  }
  for (const name of ['node_modules', 'src']) symlinkSync(resolve(name), resolve(copy, name));

  const { status, says } = expo('prebuild --no-install', { APP_CONFIG }, copy);
  assert.equal(status, 0, says);
});

after(() => rmSync(copy, { recursive: true }));

test('Android is asked for what the app uses, and no more', () => {
  const lines = read('android/app/src/main/AndroidManifest.xml').match(/<uses-permission [^>]*>/g) ?? [];
  const asked = lines
    .filter((line) => !line.includes('tools:node="remove"'))
    .map((line) => /permission\.(\w+)/.exec(line)?.[1]);
  // Libraries bring some more in their own manifests: the printer's has BLUETOOTH_SCAN.
  assert.deepEqual(asked.sort(), [
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
    'ACCESS_NETWORK_STATE',
    'ACCESS_WIFI_STATE',
    'BLUETOOTH_CONNECT',
    'CAMERA',
    'INTERNET',
    'POST_NOTIFICATIONS',
    'READ_EXTERNAL_STORAGE',
    'READ_MEDIA_IMAGES',
    'READ_MEDIA_VISUAL_USER_SELECTED',
    'RECORD_AUDIO',
    'VIBRATE',
    'WRITE_EXTERNAL_STORAGE',
  ]);
});

test('an iPhone says in Vietnamese what each permission is for, and stays upright', () => {
  const info: Record<string, unknown> = plist.parse(read('ios/APPORVIV3/Info.plist'));
  const uses = Object.keys(info).filter((key) => key.endsWith('UsageDescription'));
  const needed = ['BluetoothAlways', 'Camera', 'LocationWhenInUse', 'Microphone', 'PhotoLibrary'];
  assert.deepEqual(
    uses.sort(),
    needed.map((use) => `NS${use}UsageDescription`),
  );
  for (const use of uses) assert.match(String(info[use]), /cho phép/i);
  assert.deepEqual(info.UISupportedExternalAccessoryProtocols, []);
  assert.doesNotMatch(String(info.UISupportedInterfaceOrientations), /Landscape/);
});

const manifest = 'android/app/src/main/AndroidManifest.xml';
const holds: [what: string, file: string, pattern: RegExp][] = [
  ['Android stays upright', manifest, /screenOrientation="portrait"/],
  ['maps get their key', manifest, /geo\.API_KEY" android:value="maps-key"/],
  ['pushes have one listener', manifest, /ExpoFirebaseMessagingService" tools:node="remove"/],
  ['the package is that of the settings', 'android/app/build.gradle', /applicationId 'vn\.sample\.staff'/],
  ['a release has a key of its own', 'android/app/build.gradle', /release\.signingConfig = signingConfigs\.release/],
  [
    'the bundle identifier is that of the settings',
    'ios/APPORVIV3.xcodeproj/project.pbxproj',
    /vn\.sample\.staff\.ios/,
  ],
  ['an iPhone may read the name of its Wi-Fi', 'ios/APPORVIV3/APPORVIV3.entitlements', /wifi-info/],
];
for (const [what, file, pattern] of holds) test(what, () => assert.match(read(file), pattern));

test('the app is bundled for both phones', () => {
  const { status, says } = expo('export -p android -p ios --output-dir dist/phones', { APP_CONFIG });
  assert.equal(status, 0, says);
});

test('a release with the settings of development is refused', () => {
  const { status, says } = expo('export -p android --output-dir dist/refused', { APP_CONFIG: '' });
  assert.notEqual(status, 0);
  assert.match(says, /needs settings without DEV_SERVER/);
});
