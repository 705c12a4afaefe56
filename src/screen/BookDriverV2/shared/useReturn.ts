import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef } from 'react';

/** Runs the newest `restore` whenever the screen comes to the front. */
export function useReturn(restore: () => void) {
  const newest = useRef(restore);
  useLayoutEffect(() => {
    newest.current = restore;
  });
  useFocusEffect(useCallback(() => newest.current(), []));
}
