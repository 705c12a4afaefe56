/*
 * Runs the outbox against a world of files, stored entries and a service that can be carried from
 * one app life to the next. `startApp` loads fresh modules and lays that world out; `start`,
 * `comeToFront` and the chosen `answer` then drive the outbox, and `look` takes a picture of what
 * would last. The first group restarts the app from the picture after each lasting change. The
 * other tests stay within one life and check retries, refusals, held photos and order.
 */
import type { AppStateStatus } from 'react-native';

import type { Entry, Upload } from '.';

type Files = Record<string, string>;

/** What lasts when the app dies: the store, the outbox's copies, the camera's cache and what the service has. */
type World = { stored: string | null; copies: Files; cache: Files; service: Files };

/**
 * The tests preset and parse the stored entries directly, so this must be the key under which the
 * outbox keeps them.
 */
const key = 'sync/photoOutbox';
const cache = 'file:///mock/cache/';
const folder = 'file:///mock/document/outbox/';

/**
 * The contents differ from the word "half" that a broken-off copy leaves, so an upload of half a
 * photo shows up in what the service has.
 */
const content: Files = { 'a.jpg': 'A', 'b.jpg': 'B' };
const world: World = { stored: null, copies: {}, cache: content, service: {} };

/**
 * The code goes into both the fields and the codes, and so into the outbox's notion of identity:
 * the same name with codes "1" and "3" makes two entries, with equal codes only one.
 */
const photo = (name: string, code = 'BILL1'): Upload => ({
  subApp: 'QOV',
  operation: 'uploadFileQueue',
  fields: { part: 'files', texts: { section: 'bill_img_lien_hong_v3', bill: code } },
  photo: { uri: `${cache}${name}`, name, type: 'image/jpeg' },
  codes: [code],
});

/**
 * Starts the app afresh in this world, with a service that answers as told: by default it takes every photo.
 * `onStep` sees the world after each change that would outlive the app.
 */
function startApp(from: World, answer?: (name: string, take: () => void) => Promise<void>, onStep?: () => void) {
  // The outbox keeps its running work, queue and listeners in module variables. Only modules
  // loaded after this reset begin without them, as after a real restart.
  jest.resetModules();
  const { AppState } = jest.requireActual<typeof import('react-native')>('react-native');
  const { File, Directory } = jest.requireActual<typeof import('expo-file-system')>('expo-file-system');
  // The class must come from the same fresh modules as the outbox, or `instanceof Refusal` there
  // would be false and a refusal would pass for no answer.
  const { Refusal } = jest.requireActual<typeof import('@/utils/refusal')>('@/utils/refusal');
  const { outbox } = jest.requireActual<typeof import('.')>('.');

  // A copy, because the same world serves as the start of several apps and must not change under
  // them.
  const service = { ...from.service };
  const requests: string[] = [];
  localStorage.clear();
  if (from.stored) localStorage.setItem(key, from.stored);
  const put = (place: string, files: Files) =>
    Object.entries(files).forEach(([name, content]) => {
      new Directory(place).create({ intermediates: true, idempotent: true });
      new File(place, name).write(content);
    });
  put(cache, from.cache);
  put(folder, from.copies);

  const list = (place: string): Files =>
    new Directory(place).exists
      ? Object.fromEntries(
          new Directory(place).list().map((file) => [file.name, (file as InstanceType<typeof File>).textSync()]),
        )
      : {};
  const look = (): World => ({
    stored: localStorage.getItem(key),
    copies: list(folder),
    cache: list(cache),
    service: { ...service },
  });

  // The hooks come after the files and entries are laid out, so the set-up is not counted as a
  // step.
  if (onStep) {
    const { copy, delete: remove } = File.prototype;
    File.prototype.copy = async function (to, options) {
      // Stands for an app that dies in the middle of a copy. The entry is not marked as copied
      // yet, so the next start has to replace this file.
      (to as InstanceType<typeof File>).write('half');
      onStep();
      await copy.call(this, to, options);
      onStep();
    };
    File.prototype.delete = function () {
      remove.call(this);
      onStep();
    };
    const { setItem } = localStorage;
    // The step is taken after the original call, so the picture already holds the new entries.
    localStorage.setItem = function (...args) {
      setItem.apply(this, args);
      onStep();
    };
  }

  const start = () =>
    outbox.start(async ({ photo }) => {
      const { uri, name } = photo!;
      requests.push(name);
      const take = () => {
        // Reads the file at the address that the outbox handed over, so the service gets what
        // really lies there.
        service[name] = new File(uri).textSync();
        onStep?.();
      };
      if (answer) await answer(name, take);
      else take();
      return { stored: name };
    });

  const comeToFront = () =>
    jest
      .mocked(AppState.addEventListener)
      .mock.calls.forEach(([, listener]) => (listener as (state: AppStateStatus) => void)('active'));

  return { outbox, Refusal, service, requests, look, start, comeToFront };
}

/** Lets everything happen that needs no further event. */
const settle = async () => {
  // Runs promise callbacks only. Timers do not fire in this loop, and a request left open stays
  // open.
  for (let i = 0; i < 100; i++) await Promise.resolve();
};

const taken = async (_name: string, take: () => void) => take();
const noLine = async () => {
  throw new Error('Network Error');
};
/**
 * The service has the photo but the app does not know it, so the entry stays and the photo goes
 * out again under the same name.
 */
const answerLost = async (_name: string, take: () => void) => {
  take();
  throw new Error('timeout');
};

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

describe('the app may die at any moment', () => {
  type App = ReturnType<typeof startApp>;

  test.each<[string, typeof taken, (app: App) => unknown]>([
    ['one photo', taken, ({ outbox }) => outbox.add(photo('a.jpg'))],
    [
      'photos of two bills, together',
      taken,
      ({ outbox }) => Promise.all([outbox.add(photo('a.jpg')), outbox.add(photo('b.jpg', 'BILL2'))]),
    ],
    ['photos in order', taken, ({ outbox }) => outbox.addInOrder([photo('a.jpg'), photo('b.jpg')], () => {})],
    ['without a line', noLine, ({ outbox }) => outbox.add(photo('a.jpg'))],
    ['the answer gets lost', answerLost, ({ outbox }) => outbox.add(photo('a.jpg'))],
    [
      'a record is confirmed first',
      taken,
      async ({ outbox }) => {
        // Holding answers after the photo has been copied. The pause then lets anything that would
        // wrongly send it show itself before the release.
        const id = await outbox.hold(photo('a.jpg'));
        await settle();
        return outbox.release(id);
      },
    ],
  ])('%s', async (_, answer, run) => {
    const steps: World[] = [];
    const app = startApp(world, answer, () => steps.push(app.look()));
    app.start();
    await run(app);
    await settle();
    // Keeps the loop below from passing with little to check. Even without a line there are four
    // steps: the entry, the half copy, the whole copy and the mark that it is copied.
    expect(steps.length).toBeGreaterThan(3);

    for (const [step, left] of steps.entries()) {
      // The entry is written before its photo is copied, so even the first step has something
      // stored to parse.
      const entries: Entry[] = JSON.parse(left.stored!);
      // The phone may empty its cache meanwhile.
      const cache = entries.every(({ isCopied }) => isCopied) ? {} : content;
      const next = startApp({ ...left, cache });
      next.start();
      await settle();
      // Waiting entries went out by themselves at the start; held ones need their release in the
      // new life too.
      for (const { id, state } of entries) if (state === 'held') await next.outbox.release(id);

      const service = { ...left.service };
      // Expected is what the service had at that step plus each photo still in an entry. If the
      // app died between removing an entry and deleting its copy, no entry is left, and the empty
      // `copies` shows that the start cleared the file away.
      for (const { photo } of entries) service[photo!.name] = content[photo!.name]!;
      expect([step, next.look()]).toEqual([step, { stored: '[]', copies: {}, cache, service }]);
    }
  });
});

describe('sending again', () => {
  test('two triggers together send a photo once', async () => {
    let arrive = () => {};
    const app = startApp(world, (_, take) => new Promise((resolve) => (arrive = () => resolve(take()))));
    app.start();
    const first = app.outbox.add(photo('a.jpg'));
    // `keep` finds the entry of the first call, and its delivery joins the one under way, so both
    // calls get the same outcome.
    const second = app.outbox.add(photo('a.jpg'));
    app.comeToFront();
    await settle();
    arrive();
    const sent = { end: 'sent', reply: { stored: 'a.jpg' } };
    expect(await Promise.all([first, second])).toEqual([sent, sent]);
    await settle();
    expect(app.requests).toEqual(['a.jpg']);
  });

  test('without an answer a photo goes out again when the app comes to the front', async () => {
    let answer = noLine as typeof taken;
    const app = startApp(world, (...args) => answer(...args));
    app.start();
    expect(await app.outbox.add(photo('a.jpg'))).toEqual({ end: 'no answer' });
    await settle();
    expect(app.requests).toEqual(['a.jpg']);

    answer = taken;
    app.comeToFront();
    await settle();
    expect(app.requests).toEqual(['a.jpg', 'a.jpg']);
    expect(app.look().stored).toBe('[]');
  });

  test('a request that the background cut off is repeated, though it fails only after the return', async () => {
    // The first request hangs until `fail` is called. A request is noted before it is answered, so
    // the count is 1 for the first and the second one is taken.
    let fail = () => {};
    const answer = (_: string, take: () => void) =>
      app.requests.length > 1 ? taken(_, take) : new Promise<void>((_, reject) => (fail = () => reject(new Error())));
    const app = startApp(world, answer);
    app.start();
    const outcome = app.outbox.add(photo('a.jpg'));
    await settle();
    // The return raises the outbox's count of visits while the request is still open. When it then
    // fails, the count differs from the one at its beginning, and the same delivery tries again
    // instead of answering "no answer".
    app.comeToFront();
    fail();
    expect(await outcome).toMatchObject({ end: 'sent' });
  });

  test('a photo that gets through takes the waiting ones along', async () => {
    let answer = noLine as typeof taken;
    const app = startApp(world, (...args) => answer(...args));
    app.start();
    await app.outbox.add(photo('a.jpg'));
    answer = taken;
    // Success with b.jpg calls `retry`, which finds a.jpg still waiting and without faults.
    await app.outbox.add(photo('b.jpg'));
    await settle();
    expect(app.service).toEqual(content);
  });
});

test('a refused photo stays, with the reason, until the user sends it again or deletes it', async () => {
  const app = startApp(world, async () => {
    throw new app.Refusal('Vận đơn không tồn tại', { status: 'error' });
  });
  app.start();
  expect(await app.outbox.add(photo('a.jpg'))).toEqual({ end: 'refused', reply: { status: 'error' } });
  // A return to the front sends only waiting entries, so the refused one causes no second request.
  app.comeToFront();
  await settle();
  expect(app.requests).toHaveLength(1);
  const [entry] = JSON.parse(app.look().stored!) as Entry[];
  expect(entry).toMatchObject({ codes: ['BILL1'], state: 'refused', reason: 'Vận đơn không tồn tại' });

  expect(await app.outbox.release(entry!.id)).toMatchObject({ end: 'refused' });
  expect(app.requests).toHaveLength(2);
  await app.outbox.remove(entry!.id);
  expect(app.look()).toMatchObject({ stored: '[]', copies: {} });
});

test('a held photo waits for its record', async () => {
  const app = startApp(world);
  app.start();
  const id = await app.outbox.hold(photo('a.jpg'));
  app.comeToFront();
  await settle();
  expect(app.requests).toEqual([]);
  expect(await app.outbox.release(id)).toMatchObject({ end: 'sent' });
});

test('a photo that has vanished is reported, not forgotten', async () => {
  const app = startApp(world);
  app.start();
  // There is no c.jpg in the cache, so neither the copy nor the source can be read. The outbox
  // refuses the entry itself, before any request.
  expect(await app.outbox.add(photo('c.jpg'))).toMatchObject({ end: 'refused' });
  expect(app.requests).toEqual([]);
  expect(app.look().stored).toContain('Không đọc được ảnh trên máy.');
});

test('photos in order go one at a time, and one that fails stops none', async () => {
  const steps: unknown[] = [];
  const app = startApp({ ...world, cache: { ...content, 'c.jpg': 'C' } }, async (name, take) => {
    steps.push(name);
    expect(app.outbox.held()).toEqual([]); // whoever closes the app now need not ask about their record
    // Leaves time for another photo to start if they did not go one by one; its name would then
    // stand before this one's count.
    await settle();
    // The steps are "a.jpg", 1, "b.jpg" at this point, so b.jpg is the one that fails.
    if (steps.length === 3) throw new Error('timeout');
    take();
  });
  app.start();
  const uploads = ['a.jpg', 'b.jpg', 'c.jpg'].map((name) => photo(name));
  // The last photo is held beforehand. `addInOrder` must find that entry and make it wait with the
  // others before the first one goes.
  await app.outbox.hold(uploads[2]!);
  const stored = await app.outbox.addInOrder(uploads, (count) => steps.push(count));
  // Only six are compared, because c.jpg's success sends b.jpg off once more. That try is still
  // under way when the answer is given, hence the `false` below.
  expect(steps.slice(0, 6)).toEqual(['a.jpg', 1, 'b.jpg', 2, 'c.jpg', 3]);
  expect(stored).toEqual([true, false, true]);
});

test('photos that get through one after another ask for held ones once more, not once each', async () => {
  const { outbox, start } = startApp(world);
  start();
  const rounds: (() => void)[] = [];
  outbox.onRetry(() => new Promise((end) => rounds.push(end)));

  await outbox.addInOrder([photo('a.jpg', '1'), photo('b.jpg', '2'), photo('a.jpg', '3')], () => {});
  // Three photos got through while the first round was open. The first request started it, and the
  // other two only raised the count from 1 to 3.
  expect(rounds).toHaveLength(1);
  // The loop also reaches the round that is added while it runs. Ending the first starts one for
  // both later requests; ending that one starts no more.
  for (const end of rounds) {
    end();
    await settle();
  }
  expect(rounds).toHaveLength(2);
});

test('a bad line holds up no more than three photos at a time', async () => {
  const app = startApp(world, () => new Promise(() => {}));
  app.start();
  // Different codes make four entries of one picture, and the outbox gives three turns at once.
  for (const code of ['1', '2', '3', '4']) void app.outbox.add(photo('a.jpg', code));
  await settle();
  expect(app.requests).toHaveLength(3);
});
