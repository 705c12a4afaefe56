/*
 * Shows a card of thanks over the screen after a check-in or a check-out. Each popup mounts
 * `Thanks` only while it is `visible`, so every opening starts its own timer. When the time is up
 * the card merely calls `onClose`; it goes once the owner turns `visible` off.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { Appear, Vanish } from '@/components/motion';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';

type Props = { visible: boolean; onClose?: () => void };

export const CheckinPopup = ({ visible, onClose }: Props) =>
  visible && (
    <Thanks
      title="Cảm ơn bạn đã chấm công! ✨"
      text={'Chúc bạn một ngày làm việc\ntràn đầy năng lượng! 🌟'}
      onClose={onClose}
    />
  );

export const CheckOutPopup = ({ visible, onClose }: Props) =>
  visible && (
    <Thanks title="Checkout thành công! ✨" text="Hẹn gặp lại vào ngày mai! Về nhà an toàn nhé! 🏡" onClose={onClose} />
  );

/** Lies over the tab for five seconds, and lets every touch through. */
function Thanks({ title, text, onClose }: { title: string; text: string; onClose?: () => void }) {
  // Reaches the latest `onClose` without being a dependency of the effect. Owners may pass a new
  // function with each render, which would otherwise start the five seconds again.
  const close = useEffectEvent(() => onClose?.());
  useEffect(() => {
    const timer = setTimeout(() => close(), 5000);
    // Without this, a card that went after three seconds would still call `onClose` two seconds
    // later, and could close a popup opened in between.
    return () => clearTimeout(timer);
  }, []);

  return (
    <Vanish role="alert" style={styles.place}>
      <Appear by="growing" lasting={300} style={styles.card}>
        <LinearGradient colors={['#4776E6', '#8E54E9']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }}>
          <View style={styles.veil}>
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.title}>
              {title}
            </Text>
            <Text style={styles.text}>{text}</Text>
          </View>
        </LinearGradient>
      </Appear>
    </Vanish>
  );
}

/**
 * `overflow: 'hidden'` on the card cuts the gradient to its rounded corners.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', top: 100, left: 20, right: 20, zIndex: 1000, pointerEvents: 'none' },
  card: { overflow: 'hidden', borderRadius: 20, boxShadow: '0 5px 10px rgba(0, 0, 0, 0.2)' },
  veil: { gap: 8, paddingVertical: 24, paddingHorizontal: 8, backgroundColor: 'rgba(255, 255, 255, 0.15)' },
  title: { fontSize: 19, lineHeight: 28, fontWeight: '600', textAlign: 'center', color: ColorPalette.white },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: ColorPalette.white },
});
