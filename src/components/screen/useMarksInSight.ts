import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import type { View } from 'react-native';

import type { Marks } from '@/components/fields/marks';
import { useIsInFront } from '@/components/overlay/Overlay';

type Place = Parameters<Marks['add']>[0];
type Box = { top: number; height: number };

const boxOf = (place: RefObject<View | null>) =>
  new Promise<Box>((resolve) => {
    place.current?.measure((_x, _y, _width, height, _left, top) => resolve({ top, height }));
  });

/** The room at the top of the page that a message covers when something is missing. */
const underMessage = 76;

/** Scrolls to the first field that has been marked, unless it can be seen. */
export function useMarksInSight(page: RefObject<View | null>, scrollBy: (distance: number) => void) {
  const isInFront = useIsInFront();
  const marked = useRef(new Set<Place>());
  const added = useRef(new Set<Place>());
  const [asked, ask] = useState(0);

  async function show(places: Set<Place>) {
    const { top, height } = await boxOf(page);
    const boxes = await Promise.all([...places].map(boxOf));
    const first = boxes.sort((one, other) => one.top - other.top)[0];
    const isInSight =
      !first || (first.top >= top + underMessage && first.top + Math.min(first.height, height) <= top + height);
    if (!isInSight) scrollBy(first.top - top - underMessage);
  }

  // Once all marks of one try are drawn.
  const showAdded = useEffectEvent(() => {
    const places = new Set([...added.current].filter((place) => marked.current.has(place)));
    added.current.clear();
    if (isInFront && places.size > 0) void show(places);
  });
  useEffect(() => showAdded(), [asked]);

  const [marks] = useState<Marks>(() => ({
    add(place, isNew) {
      marked.current.add(place);
      if (isNew) {
        added.current.add(place);
        ask((count) => count + 1);
      }
      return () => void marked.current.delete(place);
    },
    showAll() {
      marked.current.forEach((place) => added.current.add(place));
      ask((count) => count + 1);
    },
  }));

  return marks;
}
