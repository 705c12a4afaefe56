import { useState } from 'react';

import { useKeptForm, type Changes } from '@/components/data/useKeptForm';
import type { DraftName } from '@/platform/outbox/drafts';
import { errorsOf, type Rules } from '@/utils/rules';

type TextIn<Form> = { [Name in keyof Form]: Form[Name] extends string | undefined ? Name : never }[keyof Form];

type State<Form> = readonly [form: Form, change: (changes: Changes<Form>) => void, code: string];

/**
 * What the user fills in. What is wrong with it is said after the first try to send it, and follows every change. It
 * outlasts the end of the app under the name that it is `keptAs`, or lies in a state of its screen, as in `useOfCode`
 * for a bill that is typed above its fields.
 */
export function useForm<Form extends object>(empty: Form, rules: Rules<Form>, keptAs?: DraftName | State<Form>) {
  const [own, changeOwn] = useKeptForm(typeof keptAs === 'string' ? keptAs : undefined, empty);
  const [form, change, code] = typeof keptAs === 'object' ? keptAs : [own, changeOwn, ''];
  const [start, setStart] = useState(empty);
  const [tried, setTried] = useState<string>(); // the code whose form has been tried
  const isTried = tried === code;
  const errors = errorsOf(rules, form);

  /** For a field that is not typed into: `<PickField label="Kho" {...errorOf('warehouse')} ... />`. */
  const errorOf = (name: keyof Form) => ({ isError: isTried && name in errors, textError: errors[name] });

  return {
    form,
    change,
    /** What the form has begun with: whatever differs from it the user has entered. */
    start,
    /** Begins with a record as others have changed it meanwhile. What the user has entered stays. */
    renew(now: Form) {
      const names = Object.keys(now) as (keyof Form)[];
      change((held) => {
        const left = names.filter((name) => held[name] === start[name]);
        return Object.fromEntries(left.map((name) => [name, now[name]])) as Partial<Form>;
      });
      setStart(now);
    },
    errorOf,

    /** For a text field: `<OutlinedTextField label="Người nhận" {...field('receiver')} />`. */
    field: <Name extends TextIn<Form>>(name: Name) => ({
      value: form[name] as string | undefined,
      onChangeText: (text: string) => change({ [name]: text } as Partial<Form>),
      ...errorOf(name),
    }),

    /** Marks what is wrong. A form that is right may be emptied for the next record without a mark. */
    isValid() {
      const isRight = Object.keys(errors).length === 0;
      setTried(isRight ? undefined : code);
      return isRight;
    },

    reset() {
      change(empty);
      setTried(undefined);
    },
  };
}
