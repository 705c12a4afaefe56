import { sandbox } from './setup';

/** The back end does what these operations ask, but its answers do not arrive: until what is returned is called. */
export function loseAnswers(...operations: { address: string }[]) {
  const { fetch } = sandbox;
  sandbox.fetch = async (request: Request) => {
    const reply = await fetch(request);
    const address = `${request.method} ${new URL(request.url).pathname.slice(1).replace('/api/', '/')}`;
    return operations.some((operation) => new RegExp(`^${operation.address.replace(/:\w+/g, '\\d+')}$`).test(address))
      ? new Response('', { status: 504 })
      : reply;
  };
  return () => void (sandbox.fetch = fetch);
}
