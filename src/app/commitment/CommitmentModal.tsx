/*
 * Asks a signed-in courier without roles for the daily pledge and passes the answer to the
 * commitment context. The outer component works out from the courier, the roles and the stored
 * answer whether the sheet is visible, and the inner one holds the switch and the button. Once
 * commit has set hasCommitted to true, the condition turns false and the sheet goes. It must be
 * rendered inside a CommitmentProvider, because useCommitment throws elsewhere.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { ToggleStyle2 } from '@/components/buttons/ToggleStyle2';
import { useAction } from '@/components/data/useAction';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { Sheet } from '@/components/sheets/Sheet';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { rolesOf, useCourier } from '@/store/useCourier';
import { useCommitment } from './CommitmentProvider';

const title = 'Cam kết hàng ngày';

/** Couriers without a role of their own pledge once a day how they work. Nothing else closes it. */
export function CommitmentModal() {
  const courier = useCourier();
  const { hasCommitted, commit } = useCommitment();
  // Compared with false and not merely negated: hasCommitted is undefined until the stored day has
  // been read, and the sheet must not flash up in that time.
  const isAsked = !!courier && rolesOf(courier).length === 0 && hasCommitted === false;

  return (
    <Sheet visible={isAsked} level="pledge" place="middle" label={title}>
      <Pledge onCommit={commit} />
    </Sheet>
  );
}

function Pledge({ onCommit }: { onCommit: () => void }) {
  // Kept here and not in CommitmentModal, so that the switch does not outlive the sheet's content:
  // the next courier to sign in has to find it off.
  const [agrees, setAgrees] = useState(false);
  // The async wrapper turns a throw from onCommit, such as a failed write to storage, into a
  // rejection that useAction receives.
  const [confirm] = useAction(async () => onCommit());

  return (
    <LinearGradient colors={[ColorPalette.secondary1, ColorPalette.qox]} style={styles.frame}>
      <View style={styles.panel}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <HorizontalSeparator />
        <Text style={styles.text}>- Tôi cam kết nhập APP ngay sau khi giao hàng thành công.</Text>
        <Text style={styles.text}>
          - Tôi cam kết chụp ảnh VẬN ĐƠN, CHỨNG TỪ đầy đủ, vuông vắn trên APP ngay sau khi giao hàng thành công và
          chuyển bản cứng về ngay trong ngày.
        </Text>
        <View style={styles.agreement}>
          <ToggleStyle2 label="Tôi cam kết" active={agrees} setActive={setAgrees} />
          <Text aria-hidden style={[styles.text, styles.agreementText]} onPress={() => setAgrees(!agrees)}>
            Tôi cam kết
          </Text>
        </View>
        <ButtonCustom title="Xác nhận" disabled={!agrees} style={styles.button} onPress={confirm} />
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  frame: { padding: 4 },
  panel: { gap: 12, padding: 16, borderRadius: 6, backgroundColor: ColorPalette.trueWhite },
  title: { fontSize: 18, fontWeight: '700', textAlign: 'center', color: ColorPalette.title },
  text: { fontSize: 15, lineHeight: 22, color: ColorPalette.blackText },
  button: { alignSelf: 'stretch' },
  agreement: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  agreementText: { flex: 1 },
});
