import { sandbox } from './setup';

/** What arrives at the back end for one call. */
export async function received(call: () => Promise<unknown>) {
  const requests: Request[] = [];
  const { fetch } = sandbox;
  sandbox.fetch = (request: Request) => {
    requests.push(request.clone());
    return fetch(request);
  };
  await call().catch(() => undefined);
  sandbox.fetch = fetch;
  sandbox.unanswered.length = 0; // what it answers is beside the point
  return requests[0]!;
}
