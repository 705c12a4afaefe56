import { useFocusEffect } from '@react-navigation/native';
import { createContext, useCallback, useContext } from 'react';

/** Tells a sub-app's drawer that its menu is out of reach. */
export const MenuLock = createContext<(isLocked: boolean) => void>(() => {});

/** No swipe opens the menu while this holds and the screen is in front. */
export function useMenuLock(isLocked: boolean) {
  const lock = useContext(MenuLock);
  useFocusEffect(
    useCallback(() => {
      if (!isLocked) return;
      lock(true);
      return () => lock(false);
    }, [lock, isLocked]),
  );
}
