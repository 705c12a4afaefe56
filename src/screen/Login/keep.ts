import { unmended } from '@/api/client/mend';
import { storage } from '@/platform/keyValue';

/** Keeps a session on the phone. The record of its user comes last: nobody is signed in with a part of it. */
export function keep(session: Record<string, unknown>) {
  for (const [key, value] of Object.entries(session).reverse()) {
    storage.set(key, typeof value === 'string' ? value : JSON.stringify(unmended(value)));
  }
}

/** What a login needs of its reply. A friendly reply without it is a failure too. */
export function whole<Login extends object>(login: Login | undefined, ...needed: (keyof Login)[]) {
  if (login && needed.every((part) => login[part] && unmended(login)[part])) return login;
  throw new Error('The reply holds no session');
}
