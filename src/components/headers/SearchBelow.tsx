import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { FieldBase } from '@/components/fields/FieldBase';
import { IconClearSearch } from '@/components/icons/IconClearSearch';
import { HeaderButton } from './HeaderButton';

export type SearchBelowProps = {
  /** Shows the field. What was typed stays while it is hidden. */
  haveSearchBar?: boolean;
  placeholder?: string;
  onChangeValue?: (text: string) => void;
  onEndEditing?: () => void;
  /** A press on the magnifier, which stands there while the field is empty. */
  onSearch?: () => void;
};

/** The search field below the title of a header, which keeps its text itself. */
export function SearchBelow({ haveSearchBar, placeholder, onChangeValue, onEndEditing, onSearch }: SearchBelowProps) {
  const [text, setText] = useState('');

  if (!haveSearchBar) return null;

  return (
    <FieldBase
      look="header"
      style={styles.field}
      placeholder={placeholder}
      returnKeyType="search"
      value={text}
      clearMark={<IconClearSearch />}
      trailing={text === '' && <HeaderButton icon="search" size={20} onPress={onSearch} />}
      onChangeText={(typed) => {
        onChangeValue?.(typed);
        setText(typed);
      }}
      onEndEditing={onEndEditing}
    />
  );
}

const styles = StyleSheet.create({
  field: { marginHorizontal: 16, marginBottom: 8 },
});
