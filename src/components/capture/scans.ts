import { LOST_SCANS_KEY } from '@/constants/storageKeys';
import type { SubAppName } from '@/constants/subApps';
import { screenInFront } from '@/navigation/ref';
import { isLasting, storage } from '@/platform/keyValue';
import { isOwn } from '@/platform/outbox/entries';
import { groupedBy } from '@/utils/groupedBy';
import { inTurn } from '@/utils/inTurn';
import { NoAnswer, noneIfRefused, Refusal, wantsLogin } from '@/utils/refusal';

// Codes are scanned faster than a weak line takes them. Each is kept on the phone until its service has judged it.

/** What is filled by scanning, and closed in the end: a bag, or a code of the warehouse. */
export type Place = {
  /** Unique on this phone. It includes the user, so that nobody else sees or sends the codes. */
  name: string;
  subApp: SubAppName;
  /** Who fills it, as `userOf` has it. */
  owner?: string;
  /** What `startScans` makes it of, when its screen is closed. */
  about: About;
  /** Puts one code in, or throws why not. */
  put: (scan: Scan) => Promise<unknown>;
  /** What is in. */
  codes: () => Promise<string[]>;
  /** For codes that no list on the screen names. `codes` are all that were refused for this reason. */
  tellRefused: (codes: string, refusal: Refusal) => void;
};

type About = { kind: string };
export type Scan = { code: string; partnerCode?: string };

/** `isLost`: at least one try has got no answer. */
type Kept = Scan & { at: number; isLost?: boolean };
type Filled = { about?: About; scans: Kept[] };

const beforeSecondTry = 1000;
/** Between tries, in ms. */
const pauses = { first: 2000, longest: 30_000 };

/** Earlier versions kept the codes alone. Those wait until their place is opened. */
function read(): Record<string, Filled> {
  const stored = storage.getObject<Record<string, Filled | Kept[]>>(LOST_SCANS_KEY) ?? {};
  const places = Object.entries(stored).map(([name, kept]) => {
    const { about, scans }: Filled = Array.isArray(kept) ? { scans: kept } : kept;
    return [name, { about, scans: scans.filter(isLasting) }] as const;
  });
  return Object.fromEntries(places);
}
const keptIn = ({ name }: Place) => read()[name]?.scans ?? [];

function write(place: Place, change: (kept: Kept[]) => Kept[]) {
  const places = { ...read(), [place.name]: { about: place.about, scans: change(keptIn(place)) } };
  const waiting = Object.entries(places).filter(([, { scans }]) => scans.length > 0);
  storage.keep(LOST_SCANS_KEY, Object.fromEntries(waiting));
}

/** The service has judged the code, whatever the status of its reply, unless it did not know who asked. */
export const isVerdict = (error: unknown): error is Refusal => error instanceof Refusal && !wantsLogin(error);

const drop = (place: Place, code: string) => write(place, (kept) => kept.filter((scan) => scan.code !== code));

const keep = (place: Place, scan: Scan, isLost: boolean) =>
  write(place, (kept) => {
    const at = kept.find(({ code }) => code === scan.code)?.at ?? Date.now(); // however often it is sent again
    return [...kept.filter(({ code }) => code !== scan.code), { ...scan, isLost, at }];
  });

const running = new Map<string, { place: string; code: string; end: Promise<void> }>();
const idOf = (place: Place, code: string) => `${place.name} ${code}`;

export const isUnderWay = (place: Place, code: string) => running.has(idOf(place, code));

/** What its service has not judged yet. */
export const keptCodes = (place: Place) => keptIn(place).map(({ code }) => code);

/** What has got no answer, also because the app has ended before one could come. */
export const lostScans = (place: Place) =>
  keptIn(place)
    .filter(({ code, isLost }) => !unnamed.has(idOf(place, code)) && (isLost || !isUnderWay(place, code)))
    .map(({ code }) => code);

/** The place has been closed. */
export const forgetScans = (place: Place) => write(place, () => []);

async function send(place: Place, scan: Scan, isRepeated: boolean) {
  try {
    if (!isOwn(place)) throw new NoAnswer({}); // its user has logged out meanwhile
    await place.put(scan);
  } catch (error) {
    if (!isVerdict(error)) {
      keep(place, scan, true);
      goOn();
      throw error;
    }
    // A repeat may be refused because an earlier try has arrived after all.
    if (!isRepeated || !(await isIn(place, scan.code))) {
      drop(place, scan.code);
      throw error;
    }
  }
  drop(place, scan.code);
}

const asked = async (place: Place) => (await place.codes().catch(noneIfRefused)) ?? [];
const isIn = async (place: Place, code: string) => (await asked(place)).includes(code);

/** One lost request is no news: it worries nobody unless the second one gets lost as well. */
async function sendTwice(place: Place, scan: Scan) {
  try {
    await send(place, scan, false);
  } catch (error) {
    if (isVerdict(error)) throw error;
    await new Promise((resolve) => setTimeout(resolve, beforeSecondTry));
    await send(place, scan, true);
  }
}

/**
 * Puts a code in. Throws why not: unless that is a refusal, the code is kept, and sent again by itself. Whoever asks for
 * one that is under way waits for its end. `isLate`: other parcels are in hand by now, as they are on another screen.
 */
export function scanInto(place: Place, scan: Scan, isLate = false) {
  const id = idOf(place, scan.code);
  const known = running.get(id);
  if (known) return known.end;

  const isRepeated = keptIn(place).some(({ code }) => code === scan.code);
  const screen = screenInFront();
  const end = Promise.resolve()
    .then(() => (isRepeated ? send(place, scan, true) : sendTwice(place, scan)))
    .catch((error: unknown) => {
      const hasLeft = screen !== screenInFront() || !listeners.has(place.name);
      if (isVerdict(error) && (isLate || hasLeft)) tell(place, scan, error);
      throw error;
    })
    .finally(() => {
      running.delete(id);
      setTimeout(() => nameRefused(place)); // others may wait for their turn
    });
  running.set(id, { place: place.name, code: scan.code, end });
  keep(place, scan, isRepeated);
  return end;
}

/** Hears that a code is in after all, or why the service has refused it for good. Answers whether a list then names it. */
export type Tell = (scan: Scan, refusal?: Refusal) => boolean | void;

type Ended = { code: string; error?: unknown };

/** The screens of places that are open. */
const listeners = new Map<string, Tell>();

/**
 * What was refused while other parcels were in hand, and stands in no list. It is kept until it is named: the app may end
 * before that.
 */
const unnamed = new Map<string, { place: Place; code: string; refusal: Refusal }>();

function tell(place: Place, scan: Scan, refusal?: Refusal) {
  const isListed = listeners.get(place.name)?.(scan, refusal);
  if (!refusal || isListed) return;
  unnamed.set(idOf(place, scan.code), { place, code: scan.code, refusal });
  keep(place, scan, false);
}

/** In one message, once nothing more is under way: of many that follow one another, only the last could be read. */
function nameRefused(place: Place) {
  if ([...running.values()].some((one) => one.place === place.name)) return;
  const own = [...unnamed.values()].filter((one) => one.place.name === place.name);
  for (const { code } of own) {
    unnamed.delete(idOf(place, code));
    drop(place, code);
  }
  for (const [, alike] of groupedBy(own, ({ refusal }) => refusal.message))
    place.tellRefused(alike.map(({ code }) => code).join(', '), alike[0]!.refusal);
}

/** After a while without a line there may be hundreds: their user wants it for other things, too. */
const inSmallGroups = inTurn(3);

/** Holds what is in against what was scanned, and sends the rest again. Throws when there is still no line. */
async function sendLostScans(place: Place): Promise<Ended[]> {
  const idle = () => keptIn(place).filter(({ code }) => !isUnderWay(place, code) && !unnamed.has(idOf(place, code)));
  if (idle().length === 0) return [];
  const codes = await asked(place);
  let isCutOff = false;

  async function sendAgain({ code, partnerCode }: Scan): Promise<Ended> {
    if (isCutOff || !idle().some((one) => one.code === code)) return { code };
    const scan = { code, partnerCode };
    try {
      if (codes.includes(code)) drop(place, code);
      else await scanInto(place, scan, true);
      tell(place, scan);
      return { code };
    } catch (error) {
      isCutOff ||= error instanceof NoAnswer && !error.reply.status;
      return { code, error };
    }
  }
  return Promise.all(idle().map((scan) => inSmallGroups(() => sendAgain(scan))));
}

/** Waits until no code is under way, and answers how each of them has ended. */
export async function scansEnded(place: Place): Promise<Ended[]> {
  const own = [...running.values()].filter((one) => one.place === place.name);
  if (own.length === 0) return [];
  const ended = own.map(({ code, end }) => end.then(() => ({ code }), (error: unknown) => ({ code, error }))); // prettier-ignore
  return [...(await Promise.all(ended)), ...(await scansEnded(place))];
}

/** Before a place is closed: lost codes have another try, too. What `lostScans` still lists then is left out. */
export async function settleScans(place: Place) {
  const ended = await scansEnded(place);
  const again = await sendLostScans(place).catch(() => []); // they are still lost
  return [...ended, ...again, ...(await scansEnded(place))];
}

/** How each kind of place is made of what is kept about it. */
export type Places = Record<string, (about: never) => Place>;

let places: Places = {};
let pause = pauses.first;
let timer: ReturnType<typeof setTimeout> | undefined;

/** The places with codes that have got no answer, and whose users are logged in. */
export const ownPlaces = () =>
  Object.entries(read()).flatMap(([name, { about }]) => {
    const place = about && places[about.kind]?.(about as never);
    return place?.name === name ? place : [];
  });

/** Tells the open screen of a place, in place of `tellRefused`, how its scans have ended. Returns what ends that. */
export function listenTo(place: Place, listener: Tell) {
  listeners.set(place.name, listener);
  if (keptIn(place).length > 0) write(place, (kept) => kept); // now with what it is about
  return () => void listeners.delete(place.name);
}

async function sendAll() {
  clearTimeout(timer);
  timer = undefined;
  await Promise.all(ownPlaces().map((place) => sendLostScans(place).catch(() => {}))); // still no line
  pause = Math.min(2 * pause, pauses.longest);
  goOn();
}

/** Tries again after a while, as long as something is lost. */
function goOn() {
  if (ownPlaces().some((place) => lostScans(place).length > 0)) timer ??= setTimeout(() => void sendAll(), pause);
  else pause = pauses.first;
}

/** Sends at once what has got no answer, for when the line or the user is back. */
export function retryScans() {
  pause = pauses.first;
  return sendAll();
}

/** Called once, at the start of the app: what has got no answer goes out whichever screen is open. */
export function startScans(kinds: Places) {
  places = kinds;
  void retryScans();
}
