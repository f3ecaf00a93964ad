const NativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');

// A worker at its end has half a second, and would spend it on freeing its memory piece by piece.
if (process.send) process.once('exit', () => process.exit());

/** Timers end with the test file that started them, as in a page that is closed: they would hold up the worker. */
module.exports = class extends NativeEnvironment {
  timers = [];

  async setup() {
    await super.setup();
    for (const name of ['setInterval', 'setTimeout']) {
      const start = this.global[name];
      this.global[name] = (...args) => {
        const timer = start(...args);
        this.timers.push(timer);
        return timer;
      };
    }
  }

  async teardown() {
    this.timers.forEach(clearTimeout);
    await super.teardown();
  }
};
