import { useState } from 'react';

/**
 * The search of a list in its header. `text` is what to look for: it changes when the user has ended typing, or cancels
 * the search. `header` goes to a HeaderFilterDriver or a HeaderWithUser.
 */
export function useHeaderSearch(placeholderSearch: string) {
  const [text, setText] = useState('');
  const [searchValue, setSearchValue] = useState('');
  const [showSearch, setShowSearch] = useState(false);

  return {
    text,
    header: {
      placeholderSearch,
      showSearch,
      searchValue,
      onPressSearch: () => setShowSearch(true),
      onSearchChange: setSearchValue,
      onEndEditing: () => setText(searchValue.trim()),
      onCancelSearch() {
        setShowSearch(false);
        setSearchValue('');
        setText('');
      },
    },
  };
}
