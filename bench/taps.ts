// Whoever taps again because the line is slow does nothing that one tap would not have done.
// Alone, on the app as it was last exported: npx tsx bench/taps.ts [<sub-app or route> ...]
import { availableParallelism } from 'node:os';
import { setTimeout as pause } from 'node:timers/promises';

import { onPhones, stopsNamed, type Phone } from './phones';

const answersTake = 800;
const betweenTaps = 500;
const moreTaps = 3;
const patience = 10_000;

/** Buttons that change nothing: they lead away, or only show something. */
const harmless = /^(Quay lại|Menu|Đóng|Trang chủ|Làm mới|Tải lại|Gọi.*|Xem ảnh.*)?$/;

/** In the page: the buttons in front, in the order of the page. */
const buttons = `[...document.querySelectorAll('[role=button], [role=switch]')].filter(
  (one) => !one.closest('[inert], [aria-hidden=true], [aria-disabled=true]') && one.checkVisibility() && one.offsetWidth,
).map((one) => ({ one, name: (one.ariaLabel || one.innerText).replace(/\\s+/g, ' ').trim() }))`;

const namesIn = (page: Phone['page']) => page.evaluate<string[]>(`${buttons}.map(({ name }) => name)`);

/** Brings a button into sight, and answers where a right thumb meets it: there a question has its "Đồng ý". */
const placeOf = (page: Phone['page'], name: string) =>
  page.evaluate<{ x: number; y: number } | undefined>(`(() => {
    const button = ${buttons}.find(({ name }) => name === ${JSON.stringify(name)})?.one;
    button?.scrollIntoView({ block: 'nearest' });
    const { x, y, width, height } = button?.getBoundingClientRect() ?? {};
    return button && { x: x + width * 0.75, y: y + height / 2 };
  })()`);

const stateOf = ({ sandbox }: Phone) =>
  JSON.stringify(sandbox.data, (_, value) => (value instanceof Set || value instanceof Map ? [...value] : value));

/** The requests that change what the back end holds, from now on, on a slow line. */
function hear(phone: Phone) {
  const changes: string[] = [];
  const { sandbox } = phone;
  const { fetch } = sandbox;
  let before = stateOf(phone);
  let asked = Date.now();
  let running = 0;
  let requests = 0;
  sandbox.fetch = async (request) => {
    running++;
    requests++;
    await pause(answersTake);
    const answer = await Promise.resolve(fetch(request)).finally(() => running--);
    const after = stateOf(phone);
    if (after !== before)
      changes.push(`${request.method} ${new URL(request.url).pathname.split('/').slice(2).join('/')}`);
    before = after;
    asked = Date.now();
    return answer;
  };
  return {
    changes,
    hasAsked: () => requests > 0,
    /** When nothing more is asked for, other than over and over. */
    async end() {
      const start = Date.now();
      while ((running || Date.now() - asked < 1.5 * answersTake) && Date.now() - start < patience) await pause(100);
      sandbox.fetch = fetch;
    },
  };
}

/** Opens the screen, presses the buttons that lead there, and taps the last one. */
async function tap(phone: Phone, path: string[], more: number) {
  const { page, open } = phone;
  await open();
  for (const name of path.slice(0, -1)) {
    const place = await placeOf(page, name);
    if (!place) return undefined;
    await page.mouse.click(place.x, place.y);
    await pause(1200); // it is read
  }
  const place = await placeOf(page, path.at(-1)!);
  if (!place) return undefined;

  const { changes, hasAsked, end } = hear(phone);
  const before = await namesIn(page);
  const start = Date.now();
  for (let taps = 0; taps <= more; taps++) {
    if (Date.now() - start > taps * betweenTaps + 200) break; // a tap so late is meant
    await page.touchscreen.tap(place.x, place.y);
    await pause(betweenTaps);
    if (!taps && !hasAsked() && String(await namesIn(page)) === String(before)) break; // it does nothing here
  }
  await end();
  const now = await namesIn(page); // what a question covers is no longer among them
  const isAsking = await page.locator('[role=dialog]').filter({ visible: true }).count();
  const asked = isAsking && String(now) !== String(before) ? now : [];
  return { changes, asked };
}

/** Buttons that do the same to different records count as one. Long names are those of cards. */
const kindOf = (name: string) => (name.length > 40 ? 'card' : name.replace(/\d+|:.*/g, ''));

export async function measureTaps(names: string[] = []) {
  const tried = new Set<string>();
  const places: string[] = [];
  const faults: string[] = [];

  await onPhones(stopsNamed(names), Number(process.env.WORKERS ?? 2 * availableParallelism()), async (stop, start) => {
    let phone = await start();
    await phone.open();
    const waiting = (await namesIn(phone.page)).map((name) => [name]);

    async function changesBy(path: string[], more: number) {
      const fresh = await start();
      const changes = (await tap(fresh, path, more))?.changes ?? [];
      await fresh.page.close();
      return changes;
    }

    /** What many taps change, where one would change less: seen twice, since a busy machine may lose a tap. */
    async function findFault(path: string[], tries = 2): Promise<string | undefined> {
      const all = await changesBy(path, moreTaps);
      const once = await changesBy(path, 0);
      if (all.length <= once.length) return undefined;
      return tries > 1 ? findFault(path, tries - 1) : `${all.join(', ')}, in place of ${once.join(', ') || 'nothing'}`;
    }

    for (const path of waiting) {
      const place = [`${stop.folder} ${stop.route}`, ...path.map(kindOf)].join(' > ');
      if (harmless.test(path.at(-1)!) || tried.has(place)) continue;
      tried.add(place);
      const { changes, asked } = (await tap(phone, path, moreTaps)) ?? { changes: [], asked: [] };
      if (path.length < 3) waiting.push(...asked.map((next) => [...path, next]));
      if (!changes.length) continue;

      places.push(place);
      const fault = await findFault(path);
      if (fault) faults.push(`  ${place}: ${fault}`);
      await phone.page.close();
      phone = await start();
    }
    process.stdout.write('.');
  });

  console.log(`\nFour taps half a second apart, with answers that take ${answersTake} ms: ${tried.size} buttons`);
  console.log(`Change what the back end holds: ${places.length}`);
  console.log([`More than one tap would: ${faults.length}`, ...faults.sort()].join('\n'));
  return faults.length;
}

if (require.main === module) void measureTaps(process.argv.slice(2)).then((faults) => process.exit(faults ? 1 : 0));
