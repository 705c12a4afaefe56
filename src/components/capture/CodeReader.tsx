import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { CameraProps } from '@/platform/camera';
import { LiveCamera, veil } from './LiveCamera';

type Props = Pick<CameraProps, 'torch' | 'anyCode' | 'onReady'> & {
  /** Gets each read, many of one code: see `arrivals`. */
  onRead?: (text: string) => void;
  /** A word of the host over the picture, such as why a code was refused. */
  message?: string;
  children?: ReactNode;
};

const textStays = 1000;

/** Reads codes through the camera and shows what it reads. What a read means is up to the host. */
export function CodeReader({ onRead, message, children, ...camera }: Props) {
  const [read, setRead] = useState({ text: '' });

  useEffect(() => {
    const timer = setTimeout(() => setRead({ text: '' }), textStays);
    return () => clearTimeout(timer);
  }, [read]);

  return (
    <LiveCamera
      {...camera}
      onRead={(text) => {
        setRead({ text });
        onRead?.(text);
      }}
    >
      <Text style={[styles.line, styles.text, !!read.text && styles.veiled]}>{read.text}</Text>
      {!!message && (
        <View role="alert" style={styles.message}>
          <Text style={[styles.line, styles.messageText]}>{message}</Text>
        </View>
      )}
      {children}
    </LiveCamera>
  );
}

const styles = StyleSheet.create({
  line: { paddingHorizontal: 12, fontSize: 20, fontWeight: 'bold' },
  text: { minHeight: 30, color: ColorPalette.white },
  veiled: { backgroundColor: veil },
  message: { backgroundColor: ColorPalette.black },
  messageText: { color: ColorPalette.kavora },
});
