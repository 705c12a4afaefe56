import { sandbox } from './setup';

// The line between the app and its back end, and the ways in which it fails. Each answers how to mend it.

type Operation = { address: string };

/** What gets lost: the request, or only the answer to one that the service has carried out. */
export type Fault = 'request' | 'answer' | undefined | false;

/** What a gateway says when the service behind it does not. Also for `sandbox.answer`: the request never arrives. */
export const silence = () => new Response('', { status: 504 });

function cutOff(): Response {
  throw new Error('cut off');
}

export function isOf({ address }: Operation, { method, url }: Request) {
  const called = `${method} ${new URL(url).pathname.slice(1).replace('/api/', '/')}`;
  const furtherId = method === 'GET' ? '' : '(/\\d+)?'; // a list with an id is another operation
  return new RegExp(`^${address.replace(/:\w+/g, '\\d+')}${furtherId}$`).test(called);
}

/** A break that no request meets would let its test pass on a sound line. */
const unmet = new Set<unknown>();
afterEach(() => {
  const unmetBreaks = unmet.size;
  unmet.clear();
  expect({ unmetBreaks }).toEqual({ unmetBreaks: 0 });
});

/** `faultOf` says what happens to each request. */
export function breakLine(faultOf: (request: Request) => Fault | Promise<Fault>, lost = cutOff) {
  const { fetch } = sandbox;
  unmet.add(faultOf);
  sandbox.fetch = async (request: Request) => {
    const fault = await faultOf(request.clone());
    if (!fault) return fetch(request);
    unmet.delete(faultOf);
    if (fault === 'answer') await fetch(request);
    return lost();
  };
  return () => void (sandbox.fetch = fetch);
}

/** The service does what these operations ask, but none of its answers to them arrives. */
export const loseAnswers = (...operations: Operation[]) =>
  breakLine((request) => operations.some((operation) => isOf(operation, request)) && 'answer', silence);

/** The line goes down while the service carries out several requests to this operation: none is answered. */
export function breakAfter(operation: Operation) {
  let isSent = false;
  return breakLine((request) => {
    const isIts = isOf(operation, request);
    isSent ||= isIts;
    return isIts ? 'answer' : isSent && 'request';
  }, silence);
}

const loseNext =
  (fault: Fault) =>
  (operation: Operation, { staysDown = false } = {}) => {
    let isLost = false;
    return breakLine((request) => {
      if (isLost) return staysDown && 'request';
      isLost = isOf(operation, request);
      return isLost && fault;
    }, silence);
  };

/** Nothing comes of `load` any more once the service has carried out `change`. */
export function loseAfter(change: Operation, load: Operation) {
  let isChanged = false;
  return breakLine((request) => {
    isChanged ||= isOf(change, request);
    return isChanged && isOf(load, request) && 'request';
  }, silence);
}

/** Only the next answer to this operation is lost. With `staysDown` nothing gets through after it. */
export const loseAnswer = loseNext('answer');
/** Only the next request to this operation is lost. `staysDown` as above. */
export const loseRequest = loseNext('request');
