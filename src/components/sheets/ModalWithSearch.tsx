import Feather from '@expo/vector-icons/Feather';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconPress } from '@/components/buttons/IconPress';
import { TextInput } from '@/components/text';
import { COLORS, FONTS } from '@/constants/tokens';
import { Sheet } from './Sheet';

type Props = {
  modalVisible: boolean;
  setModalVisible: () => void;
  search: string;
  setSearch: (text: string) => void;
  Content: ReactNode;
};

/** A page that slides up with a search field. Its screen filters the rows. */
export function ModalWithSearch({ modalVisible, setModalVisible, search, setSearch, Content }: Props) {
  const { top } = useSafeAreaInsets();
  const close = () => setModalVisible();

  return (
    <Sheet
      visible={modalVisible}
      onClose={close}
      label="Tìm kiếm"
      place="full"
      height="100%"
      drags={false}
      header={
        <View style={[styles.header, { paddingTop: top }]}>
          <IconPress label="Quay lại" onPress={close}>
            <Feather name="arrow-left" size={20} color={COLORS.title} />
          </IconPress>
          <TextInput
            autoFocus
            aria-label="Tìm kiếm"
            placeholder="Tìm kiếm.."
            placeholderTextColor={COLORS.text}
            value={search}
            onChangeText={setSearch}
            style={styles.input}
          />
        </View>
      }
    >
      {Content}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  input: { ...FONTS.font, flex: 1, minHeight: 44, paddingHorizontal: 10, color: COLORS.title },
});
