import Feather from '@expo/vector-icons/Feather';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Text } from '@/components/text';
import { BrandColors, shadow } from '@/constants/tokens';
import { Appear } from '@/platform/motion';
import { onMessage, type Message } from '@/utils/messages';
import { Overlay } from './Overlay';

const kinds = {
  success: { icon: 'check-circle', color: BrandColors.accent_2_1, duration: 3000 },
  info: { icon: 'info', color: BrandColors.qox, duration: 3000 },
  danger: { icon: 'alert-circle', color: BrandColors.accent_4_1, duration: 5000 },
} as const;

/** Draws the newest message above everything else; it leaves by itself or on a press. */
export function Messages() {
  const [message, setMessage] = useState<Message>();
  const { top } = useSafeAreaInsets();

  useEffect(() => onMessage(setMessage), []);

  useEffect(() => {
    if (!message) return;
    const timer = setTimeout(() => setMessage(undefined), kinds[message.kind].duration);
    return () => clearTimeout(timer);
  }, [message]);

  if (!message) return null;

  const { icon, color } = kinds[message.kind];

  return (
    <Overlay level="message">
      <Appear by="dropping" lasting={200} style={[styles.place, { paddingTop: top + 8 }]}>
        <Pressable
          role="alert"
          style={[styles.message, { backgroundColor: color }]}
          onPress={() => setMessage(undefined)}
        >
          <Feather name={icon} size={24} color="white" />
          <View style={styles.texts}>
            <Text style={styles.title}>{message.title}</Text>
            <Text style={styles.text}>{message.text}</Text>
          </View>
        </Pressable>
      </Appear>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  place: { paddingHorizontal: 8 },
  message: { ...shadow, flexDirection: 'row', gap: 12, padding: 12, borderRadius: 12 },
  texts: { flex: 1 },
  title: { color: 'white', fontSize: 14, fontWeight: '700' },
  text: { color: 'white', fontSize: 14, lineHeight: 20 },
});
