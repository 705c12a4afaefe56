import { useState } from 'react';

/**
 * The search of a list in its header. `text` is what to look for: it changes when the user has ended typing, or cancels
 * the search. `header` goes to a HeaderFilterDriver or a HeaderWithUser.
 *
 * A list whose search replaces its filter hears of it through `onSearch`: at Return, when the field is left with
 * another text, when it is emptied, and without a text when the search is cancelled.
 */
export function useHeaderSearch(placeholderSearch: string, onSearch?: (text?: string) => void) {
  const [text, setText] = useState('');
  const [searchValue, setSearchValue] = useState('');
  const [showSearch, setShowSearch] = useState(false);
  const typed = searchValue.trim();

  function search(wanted = typed) {
    setText(wanted);
    onSearch?.(wanted);
  }

  /** An emptied field looks for nothing: the list is whole again at once. */
  function change(value: string) {
    setSearchValue(value);
    if (!value && text) search('');
  }

  function close() {
    setShowSearch(false);
    setSearchValue('');
    setText('');
  }

  return {
    text,
    close,
    /** For a screen that opens above while the cursor is still in the field. Answers a text that counts from now on. */
    finish() {
      if (typed === text) return undefined;
      search();
      return typed;
    },
    /** The keyword of a filter that was set elsewhere. */
    show(keyword = '') {
      setSearchValue(keyword);
      setText(keyword);
    },
    header: {
      placeholderSearch,
      showSearch,
      searchValue,
      onPressSearch: () => setShowSearch(true),
      onSearchChange: change,
      onSubmitSearch: () => search(),
      onEndEditing() {
        if (typed !== text) search();
      },
      onCancelSearch() {
        close();
        onSearch?.();
      },
    },
  };
}
