import Volume from 'lucide-react-native/icons/volume-2';
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { fetchRouterQOX } from '@/api/courier/expressDeliveries';
import { CodeScanner } from '@/components/capture/CodeScanner';
import { ScanTextInput } from '@/components/fields/ScanTextInput';
import { MyHeader } from '@/components/headers/MyHeader';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { speech } from '@/platform/speech';
import { localize } from '@/utils/localize';
import { failureText, showFailure } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';

type Route = { code: string; hint: string };

const mostLate = 3;

/**
 * Says aloud where a parcel goes, so that the courier's eyes stay on the parcels. The voice names no code: it speaks of
 * the parcel in hand alone, which is the one that was read last.
 */
export default function SortBillQOX() {
  const [text, setText] = useState('');
  const [isReading, setReading] = useState(false);
  const [running, setRunning] = useState(0);
  const [spoken, setSpoken] = useState<Route>();
  /** Hints that came when the next parcel was already in hand. */
  const [late, setLate] = useState<Route[]>([]);
  const inHand = useRef('');
  /** The codes whose hints are on their way, or being spoken. */
  const busy = useRef(new Set<string>());
  const unanswered = useRef('');

  async function ask(code: string) {
    if (!code) return;
    inHand.current = code;
    if (busy.current.has(code)) return;
    busy.current.add(code);
    unanswered.current = '';
    setRunning((count) => count + 1);
    const reply = await fetchRouterQOX({ q: code }).catch((error: unknown) => {
      if (!(error instanceof Refusal)) unanswered.current = code;
      else if (inHand.current === code) showFailure(error);
      show({ code, hint: failureText(error) }); // the last hint is not this parcel's
    });
    setRunning((count) => count - 1);

    const hint = reply?.data?.audio;
    if (hint) {
      setText((held) => (held.trim() === code ? '' : held)); // the next code may be there already
      await say({ code, hint });
    }
    busy.current.delete(code);
  }

  function show(route: Route) {
    const isInHand = inHand.current === route.code;
    if (isInHand) setSpoken(route);
    setLate((routes) => {
      const others = routes.filter(({ code }) => code !== route.code);
      return isInHand ? others : [route, ...others].slice(0, mostLate);
    });
    return isInHand;
  }

  async function say(route: Route) {
    let isShown = false;
    function begin() {
      isShown = true;
      return show(route);
    }
    if (inHand.current === route.code) await speech.say(route.hint, begin);
    if (!isShown) show(route);
  }

  function onRead(code: string) {
    if (busy.current.has(code) || (code === text && code !== unanswered.current)) return;
    setText(code);
    void ask(code);
  }

  return (
    <Screen header={<MyHeader title={localize('sorthang')} />}>
      <ScanTextInput
        returnKeyType="next"
        placeholder={localize('nhapmado')}
        value={text}
        onChangeText={setText}
        onEndEditing={() => ask(text.trim())}
        onPress={() => setReading(true)}
      />
      <View style={styles.middle}>
        {/* No loading layer: it would swallow the next code of a hardware scanner. */}
        {running > 0 ? (
          <ActivityIndicator aria-label="Đang tải" size={48} color={ColorPalette.qox} />
        ) : (
          <Volume size={48} color={ColorPalette.qox} />
        )}
        {spoken ? (
          <>
            <Text style={styles.code}>{spoken.code}</Text>
            <Text style={styles.route}>{spoken.hint}</Text>
          </>
        ) : (
          <Text style={styles.hint}>Quét hoặc nhập mã để nghe tuyến của kiện hàng. Hãy bật âm lượng.</Text>
        )}
        {late.map(({ code, hint }) => (
          <Text key={code} style={styles.late}>{`${code}: ${hint}`}</Text>
        ))}
      </View>
      <CodeScanner visible={isReading} fixed="sheet" readsOn onClose={() => setReading(false)} onCode={onRead} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
  code: FONTS.h4,
  route: { ...FONTS.h1, textAlign: 'center' }, // read at arm's length, with a parcel in both hands
  late: { ...FONTS.h6, textAlign: 'center' },
  hint: { textAlign: 'center', color: ColorPalette.secondaryText },
});
