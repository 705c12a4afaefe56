/*
 * Asks a question in a sheet in the middle of the screen, with one button to refuse and one to
 * agree. The parent owns the visibility: refusing and closing the sheet both call setModalVisible,
 * while agreeing calls onPressConfirm alone and leaves the sheet open.
 */
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Sheet } from '@/components/sheets/Sheet';
import { Text } from '@/components/text';
import { COLORS, FONTS, SIZES } from '@/constants/tokens';

type Props = {
  modalVisible: boolean;
  /**
   * Called without an argument when the sheet is closed or 'Huỷ' is pressed. The sheet disappears
   * only when the parent then sets modalVisible to false.
   */
  setModalVisible: () => void;
  title: string;
  des: string;
  /** The sheet stays until its screen closes it. */
  onPressConfirm: () => void;
};

/** Asks before the courier leaves. */
export function OptionBar({ modalVisible, setModalVisible, title, des, onPressConfirm }: Props) {
  // The title serves twice, as the visible heading and as the label of the sheet, so it should
  // make sense on its own.
  return (
    <Sheet
      visible={modalVisible}
      onClose={setModalVisible}
      level="dialog"
      place="middle"
      label={title}
      drags={false}
      style={styles.card}
    >
      <MaterialCommunityIcons name="information" size={60} color="#704FFE" />
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.question}>{des}</Text>
      <View style={styles.buttons}>
        <ButtonSm title="Huỷ" color="#f75a5b" onPress={setModalVisible} />
        <ButtonSm title="Đồng ý" color="#704FFE" onPress={onPressConfirm} />
      </View>
    </Sheet>
  );
}

/**
 * The color comes after the shared style, so the buttons differ in their fill and keep the same
 * shape.
 */
const ButtonSm = ({ title, color, onPress }: { title: string; color: string; onPress: () => void }) => (
  <PressBase style={[styles.button, { backgroundColor: color }]} onPress={onPress}>
    <Text style={styles.buttonTitle}>{title}</Text>
  </PressBase>
);

/**
 * Buttons have minimum sizes instead of fixed ones, so they can grow with a longer title or larger
 * text.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 24 },
  title: { ...FONTS.h5, marginTop: 5, color: COLORS.title },
  question: { marginTop: 5, marginBottom: 20, fontSize: 15, lineHeight: 22, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 10 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 100,
    minHeight: 44,
    paddingHorizontal: 16,
    borderRadius: SIZES.radius_sm,
  },
  buttonTitle: { ...FONTS.font, ...FONTS.fontMedium, color: COLORS.white },
});
