import { readFileSync } from 'node:fs';
import vm from 'node:vm';

import development from '../../config/development.json';
import type { Sandbox } from '../../sandbox';

type Part = { fieldName: string; string?: string; name?: string; type?: string };
type Body = { string?: string; formData?: Part[] };

/** A native view. `fiber` is the component that React drew it for. */
export type View = { name: string; props: Record<string, unknown>; fiber: Fiber; children: View[] };
type Fiber = { return: Fiber | null; memoizedProps: Record<string, unknown> | null };

const nativeSide = new vm.Script(readFileSync('test/phone/nativeSide.js', 'utf8'), { filename: 'nativeSide' });

/** A release's bundle, to be run on many phones. */
export function readBundle(file: string) {
  const code = readFileSync(file, 'utf8');
  // On a phone, animations have a thread of their own. Here they go as in a browser.
  const single = code.replace('makeMutableWeb : makeMutableNative', 'makeMutableWeb : makeMutableWeb');
  return new vm.Script(single, { filename: 'app' });
}

const backEnd = 'http://sandbox/';

/** The settings with which a release finds the sandbox: each service answers there under its setting's name. */
export const baseUrls = Object.fromEntries(
  Object.keys(development.baseUrls).map((name) => [
    name,
    `${backEnd}${name}/${name === 'baseUrlAPITMSQOVV2' ? 'api/' : ''}`,
  ]),
);

function formOf(parts: Part[]) {
  const form = new FormData();
  for (const { fieldName, string, name = '', type } of parts) {
    form.append(fieldName, string ?? new File(['x'], name, { type }));
  }
  return form;
}

/** Lets the sandbox answer a phone's requests. Nobody else does. */
const answerFrom = (sandbox: Sandbox) => async (method: string, url: string, headers: HeadersInit, data: Body) => {
  if (!url.startsWith(backEnd)) return { status: 503, headers: {}, body: '' };
  const body = method === 'GET' ? undefined : data.formData ? formOf(data.formData) : data.string;
  const reply = await sandbox.fetch(new Request(url, { method, headers, body }));
  return { status: reply.status, headers: Object.fromEntries(reply.headers), body: await reply.text() };
};

type Options = {
  sandbox: Sandbox;
  /** What the phone keeps from an earlier start, as a browser would. */
  stored?: Record<string, string>;
  refuses?: (view: string, props: View['props']) => string[];
  fault: (what: unknown) => void;
};

type Phone = {
  /** Lets the app do what it has to do within the next seconds. */
  rest: () => Promise<void>;
  views: () => View[];
  /** How many of the bundle's files have run. */
  filesRun: () => number;
};

/** Starts the app on a phone of its own, and waits until it has come to rest. */
export async function startApp(bundle: vm.Script, options: Options, start?: object) {
  const { sandbox, stored = {}, refuses = () => [], fault } = options;
  const outside = { stored, refuses, fault, setImmediate, answer: answerFrom(sandbox) };
  const context = vm.createContext({ outside, TextEncoder, atob, props: JSON.stringify({ start }) });
  nativeSide.runInContext(context);
  bundle.runInContext(context);
  const phone = context.phone as Phone;
  vm.runInContext(
    "RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: JSON.parse(props), fabric: true })",
    context,
  );
  await phone.rest();
  return phone;
}

const all = (views: View[]): View[] => views.flatMap((view) => [view, ...all(view.children)]);

export const textsIn = (views: View[]) =>
  all(views)
    .filter(({ name }) => name === 'RCTRawText')
    .map(({ props }) => String(props.text));

/** The screen in front: the last one of the innermost stack. */
export const screenIn = (views: View[]) =>
  all(views)
    .findLast(({ name, children }) => name === 'RNSScreenStack' && children.length)
    ?.children.slice(-1) ?? views;

/** Lets something happen to the first field, as its component is told by the phone. */
export const fieldIn = (views: View[]) => (event: string, value?: string) => {
  let fiber = all(views).find(({ name }) => name === 'AndroidTextInput')?.fiber ?? null;
  while (fiber && typeof fiber.memoizedProps?.[event] !== 'function') fiber = fiber.return;
  (fiber?.memoizedProps?.[event] as (value?: string) => void)(value);
};
