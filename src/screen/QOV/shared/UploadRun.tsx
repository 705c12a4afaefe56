import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { uploadInOrder, type UploadFileForm } from '@/api/common/uploads';
import { useFormEnd } from '@/components/data/useKeptForm';
import { Appear } from '@/components/motion';
import { Overlay } from '@/components/overlay/Overlay';
import { ProgressBar } from '@/components/rows/ProgressBar';
import { Text } from '@/components/text';
import { applyOpacity, ColorPalette, textStyle } from '@/constants/tokens';

type Count = { done: number; total: number };

/**
 * Sends photos of bills one after another: `const [send, count] = useUploadRun()`, with `<UploadRun count={count} />`
 * to show how far they are. Answers which ones are stored; the outbox keeps the others.
 */
export function useUploadRun() {
  const [count, setCount] = useState<Count>();
  const endForm = useFormEnd();

  async function send(forms: UploadFileForm[], closesAfter = 0) {
    const total = forms.length;
    setCount({ done: 0, total });
    const sending = uploadInOrder(forms, (done) => setCount({ done, total }));
    endForm(); // the outbox has them all
    const stored = await sending;
    setTimeout(() => setCount(undefined), closesAfter);
    return stored;
  }

  return [send, count] as const;
}

type Props = {
  /** Without one, nothing is being sent. */
  count?: Count;
  title: string;
  /** What is counted: " ảnh". */
  unit?: string;
};

/** Closes the screen to touch while photos are sent. Back still leaves it, and the photos go on. */
export function UploadRun({ count, title, unit = '' }: Props) {
  if (!count) return null;
  return (
    <Overlay level="loading">
      <Appear by="fading" style={styles.window}>
        <View style={styles.card}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <ProgressBar {...count} label={title} />
          <Text style={styles.count}>
            {count.done}/{count.total}
            {unit}
          </Text>
          <ActivityIndicator size="large" color={ColorPalette.primary} />
        </View>
      </Appear>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  window: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: applyOpacity(ColorPalette.black, 0.5),
  },
  card: {
    width: '80%',
    minHeight: 180,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    padding: 20,
    borderRadius: 10,
    backgroundColor: ColorPalette.white,
  },
  title: textStyle(16, 'medium', 600, ColorPalette.black),
  count: textStyle(14, 'regular', 500, ColorPalette.black),
});
