const preset = require('jest-expo/android/jest-preset');

// A worker with nothing left to do would take its large heap apart first, for longer than Jest waits for it.
if (process.send) process.once('beforeExit', () => process.exit());

module.exports = require(preset.testEnvironment);
