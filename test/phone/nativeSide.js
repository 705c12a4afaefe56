// The native side of an Android phone, as far as the app's code needs it to start and to draw. Runs before the bundle,
// in the same context. `outside` gives: stored (what the phone keeps, as a browser would), answer (of the back end),
// refuses (what Android cannot take), fault (whatever goes wrong) and setImmediate.
/* global outside */

const nothing = () => undefined;
const granted = { granted: true, status: 'granted', canAskAgain: true };

/** An object of which the app asks more than is here. What is missing is made when it is first asked for. */
const open = (members, missing) =>
  new Proxy(members, {
    get: (_, name) =>
      name in members || typeof name === 'symbol' || /^(then|\$|__)/.test(name)
        ? members[name]
        : (members[name] = missing(name)),
  });
const constants = (values) => ({ ...values, getConstants: () => values });

// The clock never waits: what is due next runs at once.
let now = 0;
let timers = [];
let lastId = 0;
let awaited = 0;

function later(run, delay = 0, ...args) {
  timers.push({ id: ++lastId, at: now + delay, run: () => run(...args) });
  return lastId;
}
const cancel = (id) => void (timers = timers.filter((timer) => timer.id !== id));

/** Lets four seconds go by for the app. They stand still while an answer is awaited. */
async function rest() {
  const end = now + 4000;
  for (;;) {
    await new Promise(outside.setImmediate); // whatever promises have to do
    if (awaited) continue;
    const [next] = timers.sort((a, b) => a.at - b.at || a.id - b.id);
    if (!next || next.at > end) break;
    cancel(next.id);
    now = Math.max(now, next.at);
    try {
      next.run();
    } catch (error) {
      outside.fault(error);
    }
  }
  now = end;
}

async function sendRequest(method, url, id, headers, data) {
  const tell = (event, ...what) => globalThis.__rctDeviceEventEmitter.emit(event, [id, ...what]);
  awaited++;
  const { status, headers: replied, body } = await outside.answer(method, url, headers, data).finally(() => awaited--);
  tell('didReceiveNetworkResponse', status, replied, url);
  tell('didReceiveNetworkData', body);
  tell('didCompleteNetworkResponse', null);
}

// React Native never changes a view: it makes another one, and hands over the new tree.
let tree = [];
function view(name, props, fiber, children) {
  for (const refused of outside.refuses(name, props)) outside.fault(`Android refuses ${refused}`);
  // Hidden, since animations copy whatever a view shows of itself.
  return Object.defineProperties(
    {},
    { name: { value: name }, props: { value: props }, fiber: { value: fiber }, children: { value: children } },
  );
}
const copy = ({ name, props, fiber }, children, more) => view(name, { ...props, ...more }, fiber, children);
const views = {
  createNode: (_tag, name, _root, props, fiber) => view(name, props ?? {}, fiber, []),
  cloneNodeWithNewChildren: (old) => copy(old, []),
  cloneNodeWithNewProps: (old, props) => copy(old, [...old.children], props),
  cloneNodeWithNewChildrenAndProps: (old, props) => copy(old, [], props),
  appendChild: (parent, child) => void parent.children.push(child),
  createChildSet: () => [],
  appendChildToSet: (set, child) => void set.push(child),
  completeRoot: (_root, set) => void (tree = set),
};

// The phone's stores are tables of keys and values.
class NativeDatabase {
  constructor(path) {
    const store = `${path.split('/').pop()}/`;
    const own = Object.entries(outside.stored).filter(([key]) => key.startsWith(store));
    this.rows = new Map(own.map(([key, text]) => [key.slice(store.length), text]));
  }
  initSync() {}
  execSync() {}
  prepareSync(statement, sql) {
    statement.sql = sql;
  }
}
class NativeStatement {
  finalizeSync() {}
  resetSync() {}
  stepSync = () => null;
  getColumnNamesSync = () => [
    /user_version/.test(this.sql) ? 'user_version' : /SELECT key/.test(this.sql) ? 'key' : 'value',
  ];
  getAllSync = () => this.rest;
  runSync({ rows }, { 0: key, 1: value }) {
    let found = [];
    if (/user_version/.test(this.sql)) found = [[1]];
    else if (/^SELECT key/.test(this.sql)) found = [...rows.keys()].map((one) => [one]);
    else if (/^SELECT value/.test(this.sql)) found = rows.has(key) ? [[rows.get(key)]] : [];
    else if (/^INSERT/.test(this.sql)) rows.set(key, value);
    else if (/^DELETE/.test(this.sql)) rows.delete(key);
    const [firstRowValues = [], ...rest] = found;
    this.rest = rest;
    return { changes: 1, lastInsertRowId: 0, firstRowValues };
  }
}

class Shared {
  addListener = () => ({ remove() {} });
  removeAllListeners() {}
  emit() {}
  release() {}
}
/** An object of one of Expo's modules, with whatever methods it is asked for. */
class Loose extends Shared {
  constructor() {
    super();
    return open(this, member);
  }
}
class Query {
  constructor() {
    const query = open({ exe: async () => [] }, () => () => query);
    return query;
  }
}
class File {
  constructor(uri) {
    this.uri = uri;
  }
  validatePath() {}
}

const screen = { width: 1080, height: 2340, scale: 3, fontScale: 1, densityDpi: 480 };
const insets = { top: 24, bottom: 24, left: 0, right: 0 };
const firebaseApp = { appConfig: { name: '[DEFAULT]' }, options: { appId: '1', apiKey: 'key', projectId: 'app' } };
const firebase = (...names) =>
  Object.fromEntries(names.map((name) => [name, async () => ({ constants: { values: {} } })]));

/** React Native's modules, and those of its libraries. Others answer nothing. */
const modules = {
  PlatformConstants: constants({ Version: 34, reactNativeVersion: { major: 0, minor: 86, patch: 3 } }),
  DeviceInfo: constants({ Dimensions: { windowPhysicalPixels: screen, screenPhysicalPixels: screen } }),
  SourceCode: constants({ scriptURL: 'assets://index.android.bundle' }),
  AppState: constants({ initialAppState: 'active' }),
  I18nManager: constants({ isRTL: false }),
  StatusBarManager: constants({ HEIGHT: 24 }),
  Appearance: { getColorScheme: () => 'light' },
  RNCSafeAreaContext: constants({
    initialWindowMetrics: { insets, frame: { x: 0, y: 0, width: 360, height: 780 } },
  }),
  RNCNetInfo: { getCurrentState: async () => ({ type: 'wifi', isConnected: true, details: {} }) },
  NativeReactNativeFeatureFlagsCxx: open({}, () => () => false),
  NativeMicrotasksCxx: { queueMicrotask: (run) => void Promise.resolve().then(run) },
  NativeIdleCallbacksCxx: { requestIdleCallback: (run) => later(run, 1), cancelIdleCallback: cancel },
  ExceptionsManager: {
    reportException: ({ message, stack }) =>
      outside.fault(
        `${message}\n${stack
          .slice(0, 8)
          .map(({ methodName }) => `    at ${methodName}`)
          .join('\n')}`,
      ),
  },
  Networking: { sendRequest },
  NativeRNFBTurboApp: constants({ NATIVE_FIREBASE_APPS: [firebaseApp], FIREBASE_RAW_JSON: '{}' }),
  NativeRNFBTurboAnalytics: firebase('logEvent', 'setUserProperties'),
  NativeRNFBTurboConfig: firebase('setDefaults', 'setConfigSettings', 'fetchAndActivate'),
  NativeRNFBTurboCrashlytics: firebase('setAttributes', 'recordError'),
  NativeRNFBTurboFiam: firebase('setMessagesDisplaySuppressed', 'triggerEvent'),
};
const absent =
  /^(NativePerformanceCxx|BlobModule|Native(Intersection|Mutation)ObserverCxx|CPUTimeCxx|NativeViewTransitionCxx|NativeUnimoduleProxy|EX\w+|Expo\w+)$/;
const answersAtOnce = /Animated|DOM|Gesture/;

const member = (name) => (/Permission/.test(name) ? async () => granted : async () => undefined);

const expoModules = {
  ExponentConstants: { manifest: '{}', executionEnvironment: 'bare' },
  ExpoSQLite: { NativeDatabase, NativeStatement, defaultDatabaseDirectory: '/', ensureDatabasePathExistsSync() {} },
  FileSystem: {
    FileSystemFile: File,
    FileSystemDirectory: class extends File {},
    documentDirectory: 'file:///',
    cacheDirectory: 'file:///',
  },
  ExpoUpdates: {
    isEnabled: true,
    initialContext: {},
    localAssets: {},
    manifestString: undefined,
    manifest: undefined,
    checkForUpdateAsync: async () => ({ isAvailable: false }),
  },
  ExpoMediaLibraryNext: { Query },
  ExpoFontLoader: { getLoadedFonts: () => [] },
};

// The bundle hands each of its files to `__d`, as a function that is called when something first needs the file.
let filesRun = 0;
let define;
Object.defineProperty(globalThis, '__d', {
  get: () => define,
  set(own) {
    define = (file, ...rest) => own((...given) => (filesRun++, file(...given)), ...rest);
  },
});

Object.assign(globalThis, {
  setTimeout: later,
  clearTimeout: cancel,
  setInterval: () => ++lastId, // none would ever end
  clearInterval: cancel,
  requestAnimationFrame: (run) => later(() => run(now), 16),
  cancelAnimationFrame: cancel,
  performance: { now: () => now },
  nativePerformanceNow: () => now,
  nativeLoggingHook: (message, level) => level > 1 && outside.fault(message),
  HermesInternal: { hasPromise: () => true },
  RN$Bridgeless: true,
  RN$registerCallableModule: nothing,
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
  RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
  __nativeComponentRegistry__hasComponent: () => true,
  UpdatePropsManager: { update: nothing, flush: nothing },
  nativeFabricUIManager: open(views, () => nothing),
  nativeModuleProxy: open({}, (name) =>
    absent.test(name)
      ? undefined
      : open(modules[name] ?? {}, (method) =>
          method === 'getConstants' ? () => ({}) : answersAtOnce.test(name) ? nothing : member(method),
        ),
  ),
  __workletsModuleProxy: open({}, (name) => (name.startsWith('create') ? () => ({}) : nothing)),
  __reanimatedModuleProxy: open({}, () => nothing),
  expo: {
    EventEmitter: Shared,
    NativeModule: Shared,
    SharedObject: Shared,
    SharedRef: Shared,
    uuidv4: () => `${++lastId}`,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    modules: open({}, (name) =>
      /^(ExpoGo|EXDevLauncher|NativeModulesProxy|ExpoObserve|ExpoAppMetrics)$/.test(name)
        ? undefined
        : open(expoModules[name] ?? {}, (method) => (/^[A-Z]/.test(method) ? class extends Loose {} : member(method))),
    ),
  },
  phone: { rest, views: () => tree, filesRun: () => filesRun },
});
