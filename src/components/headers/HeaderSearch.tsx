/*
 * Turns a header into a search field with a back arrow before it. The text lives with the caller:
 * it comes in as searchValue and each change goes out through onSearchChange, while the end of
 * editing, Return and the arrow are reported through callbacks of their own.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { ClearableTextField } from '@/components/fields/ClearableTextField';
import { IconSearchYellow } from '@/components/icons/IconSearchYellow';
import { BackButton } from './BackButton';
import { HeaderBase } from './HeaderBase';

/** What useHeaderSearch gives a header. */
export type HeaderSearchProps = {
  /** Shows the magnifier. */
  onPressSearch?: () => void;
  /** Puts the search field in place of everything else. */
  showSearch?: boolean;
  searchValue?: string;
  placeholderSearch?: string;
  onSearchChange?: (text: string) => void;
  onEndEditing?: () => void;
  /** The user has pressed Return. */
  onSubmitSearch?: () => void;
  /**
   * Run by the back arrow. Without it BackButton falls back to its default, so the arrow leaves
   * the screen and not just the search.
   */
  onCancelSearch?: () => void;
};

type Props = HeaderSearchProps & Pick<ComponentProps<typeof HeaderBase>, 'look'>;

/** A header while the user searches in it. */
export function HeaderSearch({
  look,
  searchValue,
  placeholderSearch,
  onSearchChange,
  onEndEditing,
  onSubmitSearch,
  onCancelSearch,
}: Props) {
  // The magnifier stands in the field only while searchValue is empty or undefined.
  return (
    <HeaderBase
      look={look}
      left={<BackButton onPress={onCancelSearch} />}
      middle={
        <ClearableTextField
          autoFocus
          clearable
          returnKeyType="search"
          style={styles.search}
          placeholder={placeholderSearch}
          value={searchValue}
          iconRight={!searchValue && <IconSearchYellow style={styles.searchMark} />}
          onChangeText={onSearchChange}
          onEndEditing={onEndEditing}
          onSubmit={onSubmitSearch}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  search: { flex: 1, width: 'auto', paddingVertical: 2, paddingRight: 10 },
  searchMark: { marginRight: 10 },
});
