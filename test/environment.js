const preset = require('jest-expo/android/jest-preset');

// A worker with nothing left to do would take its large heap apart first, for longer than Jest waits for it. Even so the
// system may need more than that half second to take its memory back: Jest then says that it had to end the worker by
// force. Nothing holds it, and no test is lost.
if (process.send) process.once('beforeExit', () => process.exit());

module.exports = require(preset.testEnvironment);
