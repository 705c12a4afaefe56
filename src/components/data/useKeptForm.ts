import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';

import { endDrafts, hasDraft, keepDraft, moveDraft, readDraft, type DraftName } from '@/platform/outbox/drafts';

export type Changes<Form> = Partial<Form> | ((current: Form) => Partial<Form>);

/**
 * What is entered, texts and photos. With a `name` it outlasts the end of the app: whoever opens the form again within
 * twelve hours goes on with it. It ends once that is stored, or by Back. What is done already, such as a seal that was
 * put on, `stays` until `endDrafts`.
 */
export function useKeptForm<Form extends object>(name: DraftName | undefined, start: Form, stays = false) {
  const [first] = useState(start); // as it stands untouched: that may be another day's, and is not kept
  const [form, setForm] = useState(first);
  const kept = useRef<Form>(undefined); // what the phone has, as soon as that is known
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext)?.key;
  const screen = stays ? undefined : route;

  function change(changes: Changes<Form>) {
    const changed = (current: Form) => ({
      ...current,
      ...(typeof changes === 'function' ? changes(current) : changes),
    });
    setForm(changed);
    // Of several records, one that is stored after its user has left does not come back with those that fail.
    const left = givenUp.get(route)?.find((draft) => draft.name === name);
    if (left) left.fields = changesIn(changed({ ...first, ...left.fields }), first);
  }

  const takeUp = useEffectEvent(async () => {
    if (!name) return;
    const found = (await readDraft(name)) as Partial<Form> | undefined;
    kept.current = { ...first, ...found };
    moveDraft(name, screen);
    setForm((now) => ({ ...first, ...found, ...changesIn(now, first) })); // what was entered meanwhile is newer
  });
  useEffect(() => void takeUp().catch(console.warn), [name]);

  const keep = useEffectEvent(() => {
    if (!name || !kept.current) return;
    // Where another record of the screen has ended the draft, all that still stands in the form is kept anew.
    const changes = changesIn(form, hasDraft(name) ? kept.current : first);
    kept.current = form;
    if (Object.keys(changes).length > 0) keepDraft(name, changes, screen);
  });
  useEffect(() => keep(), [form]);

  const leave = useEffectEvent(() => {
    const drafts = endDrafts(route);
    if (drafts.length > 0) givenUp.set(route, drafts);
  });
  useEffect(() => navigation?.addListener('beforeRemove', () => leave()), [navigation]);

  return [form, change, setForm] as const;
}

function changesIn<Form extends object>(form: Form, before: Form) {
  const names = Object.keys({ ...before, ...form }) as (keyof Form)[];
  const changed = names.filter((name) => form[name] !== before[name]);
  return Object.fromEntries(changed.map((name) => [name, form[name]])) as Partial<Form>;
}

/** The same for a list, such as photos. */
export function useKeptList<Item>(name: DraftName | undefined, start: Item[], stays = false) {
  const [{ list }, change] = useKeptForm(name, { list: start }, stays);
  const setList = (work: (latest: Item[]) => Item[]) => change((latest) => ({ list: work(latest.list) }));
  return [list, setList] as const;
}

/** What went with a screen that its user has left, while an action of it may still fail. */
const givenUp = new Map<string | undefined, ReturnType<typeof endDrafts>>();

/** For an action that has failed: whoever went back meanwhile finds again what did not arrive. */
export function useFormReturn() {
  const screen = useContext(NavigationRouteContext)?.key;
  return () => givenUp.get(screen)?.forEach(({ name, fields }) => hasDraft(name) || keepDraft(name, fields, screen));
}

/** What was entered on this screen is stored, or waits in the outbox: who finds it again would send it twice. */
export function useFormEnd() {
  const screen = useContext(NavigationRouteContext)?.key;
  return () => {
    endDrafts(screen);
    givenUp.delete(screen);
  };
}
