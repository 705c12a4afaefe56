import { useEffect, useState } from 'react';

import { storage } from '@/platform/keyValue';
import { secureStore } from '@/platform/secureStore';

export type Typed = { name: string; password: string };

export type Remembered = {
  label: string;
  /** Where the phone keeps what was typed. */
  name: string;
  password?: string;
  /** Keeps every letter at once; the others wait for a login that succeeds. */
  asTyped?: boolean;
};

/** What stands in the fields of a login. The phone remembers it while the user wants that. */
export function useTyped(remembered?: Remembered) {
  const [typed, setTyped] = useState<Typed>(() => ({
    name: (remembered && storage.getString(remembered.name)) ?? '',
    password: '',
  }));
  const [isRemembered, setIsRemembered] = useState(true);
  const passwordKey = remembered?.password;

  useEffect(() => {
    if (!passwordKey) return;
    void secureStore.get(passwordKey).then((stored) => {
      if (stored) setTyped(({ name, password }) => ({ name, password: password || stored }));
    });
  }, [passwordKey]);

  function keep({ name, password }: Partial<Typed>) {
    if (remembered && name !== undefined) storage.set(remembered.name, name);
    if (passwordKey && password !== undefined) void secureStore.set(passwordKey, password);
  }

  function forget() {
    if (remembered) storage.delete(remembered.name);
    if (passwordKey) void secureStore.remove(passwordKey);
  }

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
