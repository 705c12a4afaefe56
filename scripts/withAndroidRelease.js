// What the generated Android project lacks for a release.
const { AndroidConfig, withAndroidManifest, withAppBuildGradle } = require('expo/config-plugins');

// Gradle reads the key from the environment at each build, so that no password stands in a file.
const gradle = `
// A release is signed with the company's key, never with the debug key that everybody has.
def releaseKeystore = System.getenv('ANDROID_KEYSTORE')
android {
    signingConfigs {
        release {
            storeFile releaseKeystore ? file(releaseKeystore) : null
            storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
            keyAlias System.getenv('ANDROID_KEY_ALIAS')
            keyPassword System.getenv('ANDROID_KEY_PASSWORD')
        }
    }
    buildTypes.release.signingConfig = signingConfigs.release
}
tasks.matching { it.name == 'preReleaseBuild' }.configureEach {
    doFirst {
        if (!releaseKeystore) throw new GradleException('A release needs ANDROID_KEYSTORE: see README.md.')
    }
}
// The bundle holds the settings, which this task does not watch.
tasks.matching { it.name.startsWith('createBundle') }.configureEach { outputs.upToDateWhen { false } }
`;

/** The library for local notifications would show pushes, too, beside the push client's own. */
const secondListener = 'expo.modules.notifications.service.ExpoFirebaseMessagingService';

module.exports = (config) => {
  withAppBuildGradle(config, (build) => {
    if (!build.modResults.contents.includes('releaseKeystore')) build.modResults.contents += gradle;
    return build;
  });
  return withAndroidManifest(config, (manifest) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const others = (application.service ?? []).filter(({ $ }) => $['android:name'] !== secondListener);
    application.service = [...others, { $: { 'android:name': secondListener, 'tools:node': 'remove' } }];
    return manifest;
  });
};
