import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MyHeader } from '@/components/headers/MyHeader';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { arrivals } from '@/components/capture/arrivals';
import { CodeReader } from '@/components/capture/CodeReader';

/** Reads one code for the screen that its caller names. Whoever comes back has to show another one. */
export default function QrCameraScreen({ route }: ScreenProps<'CameraScan'>) {
  const screen = route.params?.screen;
  const [codes] = useState(arrivals);
  const hasRead = useRef(false);

  useFocusEffect(
    useCallback(() => {
      hasRead.current = false;
    }, []),
  );

  function read(barcodes: string) {
    if (!codes.isNew(barcodes) || hasRead.current || !screen) return;
    hasRead.current = true;
    navigate(screen, { barcodes });
  }

  return (
    <View style={styles.screen}>
      <MyHeader title="Quét vận đơn" />
      <CodeReader onReady={codes.resume} onRead={read} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
