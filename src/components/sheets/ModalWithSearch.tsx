/*
 * Covers the screen with a page made of a back button, a focused search field and whatever
 * `Content` the screen supplies. The search text lives in the screen: typing goes out through
 * `setSearch` and returns as `search` and new `Content`.
 */
import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconPress } from '@/components/buttons/IconPress';
import { SearchBox } from '@/components/fields/SearchBox';
import { Feather } from '@/components/icons/Feather';
import { FullScreen } from '@/components/overlay/FullScreen';
import { COLORS } from '@/constants/tokens';

type Props = {
  modalVisible: boolean;
  /**
   * Called without an argument and only to close, so it has to hide the page by itself.
   */
  setModalVisible: () => void;
  search: string;
  setSearch: (text: string) => void;
  Content: ReactNode;
  /** Off for a list that scrolls by itself. */
  scrolls?: boolean;
};

/** A page that slides up with a search field. Its screen filters the rows. */
export function ModalWithSearch({ modalVisible, setModalVisible, search, setSearch, Content, scrolls = true }: Props) {
  // The top inset pads the page; the bottom one goes to the content, in either branch below.
  const { top, bottom } = useSafeAreaInsets();
  const close = () => setModalVisible();

  // A virtualized list inside a scroll view of the same direction loses its windowing, so
  // `scrolls={false}` gives it a plain `flex: 1` view with a bounded height. As the keyboard opens
  // at once, `handled` lets the first tap reach a row instead of just dismissing the keyboard.
  return (
    <FullScreen visible={modalVisible} label="Tìm kiếm" onClose={close}>
      <StatusBar barStyle="dark-content" />
      <View style={[styles.page, { paddingTop: top }]}>
        <View style={styles.header}>
          <IconPress label="Quay lại" onPress={close}>
            <Feather name="arrow-left" size={20} color={COLORS.title} />
          </IconPress>
          <SearchBox autoFocus placeholder="Tìm kiếm.." value={search} setValue={setSearch} style={styles.search} />
        </View>
        {scrolls ? (
          <KeyboardAwareScrollView
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={{ paddingBottom: bottom }}
          >
            {Content}
          </KeyboardAwareScrollView>
        ) : (
          <View style={[styles.page, { paddingBottom: bottom }]}>{Content}</View>
        )}
      </View>
    </FullScreen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.card },
  header: { flexDirection: 'row', alignItems: 'center', paddingRight: 12, paddingVertical: 6 },
  search: { flex: 1, marginTop: 0 },
});
