// What can be known of the phone's app without a phone: both native projects are generated, the app is bundled for both,
// and the release for Android runs on a native side that only pretends to be one (`test/phone`).
import assert from 'node:assert/strict';
import { execFile, spawnSync } from 'node:child_process';
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { availableParallelism, tmpdir } from 'node:os';
import { resolve } from 'node:path';
import { after, before, test } from 'node:test';
import { promisify } from 'node:util';
import plist from '@expo/plist';

import development from '../config/development.json';
import { createSandbox } from '../sandbox';
import { baseUrls, fieldIn, readBundle, startApp, textsIn } from './phone/phone';
import { writeViews } from './phone/takes';

/**
 * Prebuild writes the native projects in here, not in the repository. Made while the module loads,
 * since the paths below build on it; `after` removes it.
 */
const copy = mkdtempSync(resolve(tmpdir(), 'phones-'));
const APP_CONFIG = resolve(copy, 'settings.json');
const read = (file: string) => readFileSync(resolve(copy, file), 'utf8');

/**
 * Splits the words at each space, so no argument may hold one. `env` wins over what the process
 * inherits. A failed command does not throw: its status and output come back, since one test wants
 * the refusal.
 */
function expo(words: string, env: object, cwd = '.') {
  const { status, stdout, stderr } = spawnSync('npx', ['expo', ...words.split(' ')], {
    cwd,
    env: { ...process.env, CI: '1', ...env },
    encoding: 'utf8',
  });
  return { status, says: stdout + stderr };
}

// Runs once, ahead of the tests. Prebuild comes last, when the settings, the certificate and the
// copied files are in place; if it fails, its own output is the message.
before(() => {
  const appIds = { android: 'vn.sample.staff', ios: 'vn.sample.staff.ios' };
  const keys = { appleTeamId: 'TEAM123456', googleMapsKey: 'maps-key' };
  const settings = { ...development, buildEnv: 'production', DEV_SERVER: '', baseUrls, appIds, ...keys };
  writeFileSync(APP_CONFIG, JSON.stringify(settings));
  writeFileSync(resolve(copy, 'certificate.pem'), 'certificate of the updates');
  for (const name of ['app.json', 'app.config.js', 'package.json', 'scripts']) {
    cpSync(name, resolve(copy, name), { recursive: true });
  }
  // Linked, not copied. The targets are absolute, because a relative one would be looked up from
  // inside the copy.
  for (const name of ['node_modules', 'src']) symlinkSync(resolve(name), resolve(copy, name));

  const { status, says } = expo('prebuild --no-install', { APP_CONFIG, BUILD_NUMBER: '42' }, copy);
  assert.equal(status, 0, says);
});

after(() => rmSync(copy, { recursive: true }));

test('Android is asked for what the app uses, and no more', () => {
  const lines = read('android/app/src/main/AndroidManifest.xml').match(/<uses-permission [^>]*>/g) ?? [];
  // A line with `remove` tells the manifest merger to drop a permission, so it does not count as
  // asked. Of `android.permission.CAMERA` only `CAMERA` is kept. The result is sorted, so a new
  // entry below goes in its alphabetical place.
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
    'READ_MEDIA_VISUAL_USER_SELECTED',
    'RECORD_AUDIO',
    'VIBRATE',
    'WRITE_EXTERNAL_STORAGE',
  ]);
});

test('an iPhone says in Vietnamese what each permission is for, and stays upright', () => {
  const info: Record<string, unknown> = plist.parse(read('ios/APPORVIV3/Info.plist'));
  const uses = Object.keys(info).filter((key) => key.endsWith('UsageDescription'));
  // Has to stay in alphabetical order, as only `uses` is sorted.
  const needed = ['BluetoothAlways', 'Camera', 'LocationWhenInUse', 'Microphone', 'PhotoLibrary'];
  assert.deepEqual(
    uses.sort(),
    needed.map((use) => `NS${use}UsageDescription`),
  );
  for (const use of uses) assert.match(String(info[use]), /cho phép/i);
  assert.deepEqual(info.UISupportedExternalAccessoryProtocols, []);
  assert.doesNotMatch(String(info.UISupportedInterfaceOrientations), /Landscape/);
});

const iosProject = 'ios/APPORVIV3.xcodeproj/project.pbxproj';
const manifest = 'android/app/src/main/AndroidManifest.xml';
/**
 * Each row becomes a test of its own. The `\b` after `versionCode 42` does not let 420 pass, and
 * the team's pattern also wants no `= undefined;` after the match.
 */
const holds: [what: string, file: string, pattern: RegExp][] = [
  ['Android stays upright', manifest, /screenOrientation="portrait"/],
  ['maps get their key', manifest, /geo\.API_KEY" android:value="maps-key"/],
  ['pushes have one listener', manifest, /ExpoFirebaseMessagingService" tools:node="remove"/],
  ['the package is that of the settings', 'android/app/build.gradle', /applicationId 'vn\.sample\.staff'/],
  ['a release has a key of its own', 'android/app/build.gradle', /release\.signingConfig = signingConfigs\.release/],
  ['Android has the number of the build', 'android/app/build.gradle', /versionCode 42\b/],
  [
    'Android takes signed updates alone',
    manifest,
    /CODE_SIGNING_CERTIFICATE" android:value="certificate of the updates"/,
  ],
  ['the bundle identifier is that of the settings', iosProject, /vn\.sample\.staff\.ios/],
  ['the push extension is signed for the same team', iosProject, /DEVELOPMENT_TEAM = TEAM123456;(?![^]*= undefined;)/],
  ['an iPhone has the number of the build', 'ios/APPORVIV3/Info.plist', /CFBundleVersion<\/key>\s*<string>42</],
  ['an iPhone takes signed updates alone', 'ios/APPORVIV3/Supporting/Expo.plist', /certificate of the updates/],
  // Else Expo makes each of Firebase's pods static, and the app has Firebase five times.
  ['the pods stay dynamic', 'ios/Podfile.properties.json', /"EXPO_USE_PRECOMPILED_MODULES": "false"/],
  ['an iPhone may read the name of its Wi-Fi', 'ios/APPORVIV3/APPORVIV3.entitlements', /wifi-info/],
];
for (const [what, file, pattern] of holds) test(what, () => assert.match(read(file), pattern));

const scripts = 'dist/phones/android/_expo/static/js/android';
/**
 * A function, because the folder is filled only by the Android export below. The test that draws
 * every screen uses it too, so that export has to run before it.
 */
const bundle = () => `${scripts}/${readdirSync(scripts)[0]}`;

test('the app is bundled for an iPhone', () => {
  const { status, says } = expo('export -p ios --output-dir dist/phones/ios', { APP_CONFIG });
  assert.equal(status, 0, says);
});

test('the app is bundled for Android, begins with little, and logs in', async () => {
  // `readBundle` hands the file to `vm.Script` as text, so it cannot be bytecode, and it replaces
  // an expression by its names, which minifying would change.
  const words = 'export -p android --no-bytecode --no-minify --output-dir dist/phones/android';
  const { status, says } = expo(words, { APP_CONFIG });
  assert.equal(status, 0, says);

  const faults: unknown[] = [];
  // Without `stored` the phone keeps no session, so the app starts logged out. Faults are gathered
  // and compared at the end, so those of the login count too.
  const phone = await startApp(readBundle(bundle()), { sandbox: createSandbox(), fault: (what) => faults.push(what) });
  // No other screen's file runs before the first one is drawn.
  const files = phone.filesRun();
  assert.ok(files <= 1283, `${files} files run at the start`);

  const key = fieldIn(phone.views());
  key('onChangeText', 'demo');
  await phone.rest();
  // Asks for the views anew: React has handed over another tree since, and the handler in the old
  // one may still know the field as empty.
  fieldIn(phone.views())('onSubmitEditing');
  await phone.rest();
  assert.match(textsIn(phone.views()).join('\n'), /Tổng quan/);
  assert.deepEqual(faults, []);
});

test('Android draws every screen without a fault', async () => {
  // Each process below would write the views itself if they were missing, and two must not write
  // at a time. Written here, they are there for all.
  writeViews();
  const parts = Math.min(availableParallelism(), 4);
  const run = promisify(execFile);
  // With 4 parts, the first process gets `1/4` and opens the stops at index 0, 4, 8 and so on;
  // together they open each stop once.
  const found = await Promise.all(
    Array.from({ length: parts }, (_, index) =>
      run('npx', ['tsx', 'test/phone/screens.ts', bundle(), `${index + 1}/${parts}`]),
    ),
  );
  // `screens.ts` prints a line for each fault and still exits with 0, so its output is the
  // verdict.
  assert.equal(found.map(({ stdout }) => stdout).join(''), '');
});

test('a release with the settings of development is refused', () => {
  const { status, says } = expo('export -p ios --output-dir dist/refused', { APP_CONFIG: '' });
  assert.notEqual(status, 0);
  // The message is matched too, so that an export failing for another reason does not pass.
  assert.match(says, /needs settings without DEV_SERVER/);
});
