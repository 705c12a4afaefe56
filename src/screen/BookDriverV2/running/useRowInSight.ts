import { useCallback, useEffect, useRef, useState } from 'react';
import type { FlatList, View } from 'react-native';

/** The list's own padding, above its head and below the row. */
const margins = 24;

const measure = (view: View) =>
  new Promise<{ top: number; height: number }>((resolve) =>
    view.measureInWindow((_x, top, _width, height) => resolve({ top, height })),
  );

/**
 * Scrolls a list just so far that one row shows to its end: when that row comes, when the `record` that the list shows
 * changes, and when the list gets another size. `frame` lies around the list, and `head` is what it begins with.
 */
export function useRowInSight<Item>(record: unknown) {
  const frame = useRef<View>(null);
  const list = useRef<FlatList<Item>>(null);
  const head = useRef<View>(null);
  const [row, setRow] = useState<View | null>(null);

  const show = useCallback(async () => {
    if (!frame.current || !head.current || !row) return;
    const [room, start, wanted] = await Promise.all([measure(frame.current), measure(head.current), measure(row)]);
    const offset = wanted.top + wanted.height - start.top + margins - room.height;
    list.current?.scrollToOffset({ offset: Math.max(0, offset), animated: false });
  }, [row]);

  useEffect(() => void show(), [show, record]);

  return {
    frame: { ref: frame, onLayout: show, style: { flex: 1 } },
    list: { ref: list },
    head: { ref: head, collapsable: false },
    row: { ref: setRow, collapsable: false },
  };
}
