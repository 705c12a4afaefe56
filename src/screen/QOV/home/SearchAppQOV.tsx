/*
 * Narrows the menu dataActiveGN while the courier types and opens the entry that is pressed. The
 * typed text is the only state here; the matches are worked out from it at each render, so the
 * list can't lag behind the field.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { SearchBox } from '@/components/fields/SearchBox';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { dataActiveGN } from '@/constants/menus';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useDarkTheme } from '@/store';

/** Finds a feature of the logistics brand by its name. */
export default function SearchAppQOV() {
  const isDark = useDarkTheme();
  const [text, setText] = useState('');
  // Both sides are put in lower case, and includes takes the text literally, so no character acts
  // as a pattern. Accents count: "van don" doesn't match "Vận đơn". The text isn't trimmed, so a
  // trailing space has to match too.
  const found = dataActiveGN.filter(({ title }) => title.toLowerCase().includes(text.toLowerCase()));

  // With the keyboard open, keyboardShouldPersistTaps="handled" lets the first tap reach a row; by
  // default that tap would only close the keyboard.
  return (
    <Screen header={<HeaderBar title="Tìm kiếm ứng dụng" />}>
      <SearchBox autoFocus placeholder="Tìm chức năng" value={text} setValue={setText} style={styles.search} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.list}>
        {found.map(({ title, screen, params }) => (
          <PressBase key={title} style={styles.row} onPress={() => navigate(screen, { params })}>
            <Text style={[styles.title, isDark && styles.darkTitle]}>{title}</Text>
          </PressBase>
        ))}
        {found.length === 0 && <EmptyListView title="Không tìm thấy chức năng" isLoading={false} />}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 15, marginBottom: 8 },
  list: { paddingHorizontal: 15, paddingBottom: 24 },
  row: { paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: ColorPalette.borderNew },
  title: { ...FONTS.font, color: ColorPalette.black },
  darkTitle: { color: ColorPalette.white },
});
