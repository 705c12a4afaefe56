import { useEffect, useState } from 'react';

import { storage } from '@/platform/keyValue';
import { secureStore } from '@/platform/secureStore';
import { courierCode } from './storedSessions';

type Typed = { name: string; password: string };

export type Remembered = {
  label: string;
  /** Where the phone keeps what was typed. */
  name: string;
  password?: string;
  /** Where it keeps for which courier. Another one is not to log in with them. */
  courier?: string;
  /** The name itself tells whose they are, where no courier is noted. */
  isEmployeeCode?: boolean;
  /** Keeps every letter at once; the others wait for a login that succeeds. */
  asTyped?: boolean;
};

function forgetAll({ name, password, courier }: Remembered) {
  storage.delete(name);
  if (courier) storage.delete(courier);
  if (password) void secureStore.remove(password);
}

function isAnothers({ name, courier, isEmployeeCode }: Remembered) {
  const now = courierCode();
  const owner = (courier && storage.getString(courier)) || (isEmployeeCode && storage.getString(name));
  return !!now && !!owner && now !== owner;
}

/** What stands in the fields of a login. The phone remembers it while the user wants that. */
export function useTyped(remembered?: Remembered) {
  const [isForeign] = useState(() => !!remembered && isAnothers(remembered));
  const [typed, setTyped] = useState<Typed>(() => ({
    name: (remembered && !isForeign && storage.getString(remembered.name)) || '',
    password: '',
  }));
  const [isRemembered, setIsRemembered] = useState(true);
  const passwordKey = remembered?.password;

  useEffect(() => {
    if (remembered && isForeign) return forgetAll(remembered);
    if (!passwordKey) return;
    void secureStore.get(passwordKey).then((stored) => {
      if (stored) setTyped(({ name, password }) => ({ name, password: password || stored }));
    });
  }, [remembered, isForeign, passwordKey]);

  function keep({ name, password }: Partial<Typed>) {
    if (remembered?.courier) storage.set(remembered.courier, courierCode() ?? '');
    if (remembered && name !== undefined) storage.set(remembered.name, name);
    if (passwordKey && password !== undefined) secureStore.set(passwordKey, password).catch(console.warn);
  }

  const forget = () => remembered && forgetAll(remembered);

  return {
    typed,
    isRemembered,
    change(changes: Partial<Typed>) {
      setTyped((current) => ({ ...current, ...changes }));
      if (remembered?.asTyped && isRemembered) keep(changes);
    },
    toggle() {
      setIsRemembered(!isRemembered);
      if (!remembered?.asTyped) return;
      if (isRemembered) forget();
      else keep(typed);
    },
    /** After a login that has succeeded. */
    settle: () => (isRemembered ? keep(typed) : forget()),
  };
}
