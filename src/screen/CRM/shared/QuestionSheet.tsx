/*
 * Asks a yes-or-no question in a sheet, with one button to go back and one to agree.
 */
import { StyleSheet, View } from 'react-native';

import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Sheet } from '@/components/sheets/Sheet';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { FooterButton } from './FooterButton';

/**
 * `lines` are parts of one sentence, broken for display, and must differ from each other because
 * each serves as its own key.
 */
type Props = { visible: boolean; lines: string[]; onAgree: () => void; onClose: () => void };

/** Asks before the status of a lead or a company is changed. */
export function QuestionSheet({ lines, onAgree, ...sheet }: Props) {
  // The lines are joined with spaces into one label, so the question is read out as a whole. Going
  // back uses the same `onClose` as the sheet itself. Agreeing calls only `onAgree`, so the owner
  // has to hide the sheet from there.
  return (
    <Sheet {...sheet} label={lines.join(' ')} style={styles.content}>
      <MaterialCommunityIcons name="account-question" size={88} color={ColorPalette.Primary_Color_2_1} />
      {lines.map((line) => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
      <View style={styles.buttons}>
        <FooterButton text="Quay lại" look="outlined" onPress={sheet.onClose} />
        <FooterButton text="Đồng ý" onPress={onAgree} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 4, padding: 15, paddingTop: 24 },
  line: { textAlign: 'center', ...textStyle(16, 'medium', 500, ColorPalette.Neutral_2_1) },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: 10, marginTop: 16 },
});
