/*
 * Listens for the app's messages and shows them as cards in an overlay below the title bar.
 * `Messages` owns the list; a card only runs its own timer and reports when it has ended. A
 * message leaves by that timer, by a touch on the area of the cards, or when a later message
 * pushes it out.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Info from 'lucide-react-native/icons/info';
import { useEffect, useEffectEvent, useRef, useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { uncover } from '@/components/buttons/meant';
import { Appear } from '@/components/motion';
import { Text } from '@/components/text';
import { BrandColors, responsiveHeight, shadow } from '@/constants/tokens';
import { onMessage, type Message } from '@/utils/messages';
import { Overlay } from './Overlay';

const kinds = {
  success: { Icon: CircleCheck, color: BrandColors.accent_2_1 },
  info: { Icon: Info, color: BrandColors.qox },
  danger: { Icon: CircleAlert, color: BrandColors.accent_4_1 },
} as const;

/** How long each kind stays, in milliseconds. A long text stays until it can have been read. */
export const lasting = { success: 3000, info: 3000, danger: 5000 };
/**
 * 50 ms for each character: a text of 120 characters gets 6000 ms, more than the 5000 of a
 * `danger`.
 */
const readingTime = ({ text }: Message) => text.length * 50;

/** The way back and a header's actions stay within reach. */
const belowTitleBar = responsiveHeight(54) + 4;

/**
 * `since` is the time of arrival in milliseconds, by which a later message decides whether this
 * one may remain.
 */
type Shown = Message & { since: number };

/**
 * Draws the newest message above everything else, with those that came in the same moment. They never stand in the way:
 * a touch ends them, and reaches what lies beneath: it scrolls, and leads to a field, but presses no button there.
 */
export function Messages() {
  // Newest first.
  const [messages, setMessages] = useState<Shown[]>([]);
  const { top } = useSafeAreaInsets();
  const place = useRef<View>(null);

  // The cards let touches through, so the overlay reports each touch and its place is compared
  // with the area around them. The gaps between cards count as part of it.
  const endIfTouched: ComponentProps<typeof Overlay>['onTouch'] = (touch) => {
    const { left, right, top: above, bottom } = place.current!.getBoundingClientRect();
    const { pageX, pageY } = touch;
    if (pageX < left || pageX > right || pageY < above || pageY > bottom) return;
    // Ends all messages at once, also those that have `stays`.
    setMessages([]);
    uncover(touch);
  };

  // What `onMessage` returns serves as the cleanup. The listener is set once and reads the list
  // through the updater, so it never works with an old one.
  useEffect(
    () =>
      onMessage((message) => {
        const since = Date.now();
        // An earlier message remains if it `stays`, or if it is less than a second old and does
        // not yield: after 400 ms it is kept, after 1000 ms it goes.
        const remains = ({ stays, yields, since: before }: Shown) => stays || (since - before < 1000 && !yields);
        setMessages((shown) => {
          // The text is the key of a card, so an earlier message with the same text must go. The
          // new one takes its place and its time starts again.
          const others = shown.filter((other) => other.text !== message.text && remains(other));
          // A message that yields is dropped when one of its kind remains.
          const isTold = message.yields && others.some(({ kind }) => kind === message.kind);
          return isTold ? others : [{ ...message, since }, ...others];
        });
      }),
    [],
  );

  if (messages.length === 0) return null;

  // A card is removed by identity, not by text, so a late end cannot take away a newer message
  // with the same words.
  return (
    <Overlay level="message" onTouch={endIfTouched}>
      <View ref={place} style={[styles.place, { top: top + belowTitleBar }]}>
        {messages.map((message) => (
          <MessageCard
            key={message.text}
            message={message}
            onEnd={() => setMessages((shown) => shown.filter((other) => other !== message))}
          />
        ))}
      </View>
    </Overlay>
  );
}

/** Leaves by itself, unless it `stays`. */
function MessageCard({ message, onEnd }: { message: Shown; onEnd: () => void }) {
  const { Icon, color } = kinds[message.kind];
  // The longer of the two: a `success` of 100 characters stays 5000 ms instead of 3000.
  const duration = Math.max(lasting[message.kind], readingTime(message));
  // `onEnd` is a new function at each drawing; as a dependency of the effect it would restart the
  // timer every time.
  const end = useEffectEvent(onEnd);

  useEffect(() => {
    if (message.stays) return;
    const timer = setTimeout(() => end(), duration);
    return () => clearTimeout(timer);
  }, [message, duration]);

  return (
    <Appear by="dropping" lasting={200}>
      <View accessible role="alert" style={[styles.message, { backgroundColor: color }]}>
        <Icon size={24} color="white" />
        <View style={styles.texts}>
          <Text style={styles.title}>{message.title}</Text>
          <Text style={styles.text}>{message.text}</Text>
        </View>
      </View>
    </Appear>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 8, right: 8, gap: 8, pointerEvents: 'none' },
  message: { ...shadow, flexDirection: 'row', gap: 12, padding: 12, borderRadius: 12 },
  texts: { flex: 1 },
  title: { color: 'white', fontSize: 14, fontWeight: '700' },
  text: { color: 'white', fontSize: 14, lineHeight: 20 },
});
