import { sandbox } from './setup';

/**
 * The service takes the next request of this operation, and its answer is lost. With `staysDown` nothing gets through
 * after it, until the function that is returned brings the line back.
 */
export function loseAnswer({ address }: { address: string }, { staysDown = false } = {}) {
  const { fetch } = sandbox;
  const mend = () => void (sandbox.fetch = fetch);
  const lost = () => new Response('', { status: 504 });

  sandbox.fetch = async (request: Request) => {
    const reply = await fetch(request);
    if (!new URL(request.url).pathname.endsWith(`/${address.split('/').at(-1)}`)) return reply;
    sandbox.fetch = staysDown ? lost : fetch;
    return lost();
  };
  return mend;
}
