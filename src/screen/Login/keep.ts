import { unmended } from '@/api/client/mend';
import { forget, storage } from '@/platform/keyValue';

/** Keeps all of a session on the phone, or none of it. */
export function keep(session: Record<string, unknown>) {
  try {
    for (const [key, value] of Object.entries(session)) {
      storage.save(key, typeof value === 'string' ? value : JSON.stringify(unmended(value)));
    }
  } catch (error) {
    forget(Object.keys(session));
    throw error;
  }
}

/** What a login needs of its reply. A friendly reply without it is a failure too. */
export function whole<Login extends object>(login: Login | undefined, ...needed: (keyof Login)[]) {
  if (login && needed.every((part) => login[part] && unmended(login)[part])) return login;
  throw new Error('The reply holds no session');
}
