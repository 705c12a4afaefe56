import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { AppState } from 'react-native';

import { askForWifi, noWifi, readWifi } from '@/platform/wifi';
import { showSuccessMessage } from '@/utils/messages';

/** The network, read and named to the user at each visit, and when they come back from the phone's settings. */
export function useWifi() {
  const [wifi, setWifi] = useState(noWifi);

  const read = useCallback(async () => {
    const reading = await readWifi();
    if (reading.ssid) showSuccessMessage(`wifi đang sử dụng là ${reading.ssid}`);
    setWifi(reading);
    return reading;
  }, []);

  useFocusEffect(
    useCallback(() => {
      void askForWifi().then(read);
      const subscription = AppState.addEventListener('change', (state) => state === 'active' && void read());
      return () => subscription.remove();
    }, [read]),
  );

  return [wifi, read] as const;
}
