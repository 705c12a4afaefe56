import { useEffect, useRef, useState } from 'react';
import type { FlatList, LayoutChangeEvent, View } from 'react-native';

/** The list's own padding, above its head and below the row. */
const margins = 24;

/**
 * Scrolls a list just so far that one row shows to its end: when that row comes, when the `record` that the list shows
 * changes, and when the list gets less room. `head` is what the list begins with.
 */
export function useRowInSight<Item>(record: unknown) {
  const list = useRef<FlatList<Item>>(null);
  const head = useRef<View>(null);
  const [row, setRow] = useState<View | null>(null);
  const [room, setRoom] = useState(0);

  useEffect(() => {
    if (!row || !room) return;
    head.current?.measureInWindow((_x, start) =>
      row.measureInWindow((_left, top, _width, height) =>
        list.current?.scrollToOffset({ offset: Math.max(0, top + height - start + margins - room), animated: false }),
      ),
    );
  }, [row, room, record]);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setRoom(nativeEvent.layout.height);
  return {
    list: { ref: list, onLayout },
    head: { ref: head, collapsable: false },
    row: { ref: setRow, collapsable: false },
  };
}
