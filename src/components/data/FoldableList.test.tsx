/*
 * Renders a small list whose sections are the first letters of its items, and presses a header to
 * fold and unfold its rows. Headers and items are both plain texts, so one query reads the whole
 * list in order.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { Text } from '@/components/text';
import { FoldableList } from './FoldableList';

test('rows stand under their header, wherever they came in; a folded section keeps its header', () => {
  render(
    <FoldableList
      list={{ items: ['A1', 'B2', 'A3'], isLoading: false, reload: () => {} }}
      sectionOf={(item) => item.charAt(0)}
      renderHeader={({ key }, _, fold) => <Text onPress={() => fold(key)}>{key}</Text>}
      renderItem={(item) => <Text>{item}</Text>}
    />,
  );
  const shown = () => screen.getAllByText(/^[AB]/).map(({ props }) => props.children);

  expect(shown()).toEqual(['A', 'A1', 'A3', 'B', 'B2']);
  fireEvent.press(screen.getByText('A'));
  // The header is a row of its own that is made for folded sections too, so only A1 and A3 go.
  expect(shown()).toEqual(['A', 'B', 'B2']);
  fireEvent.press(screen.getByText('A'));
  // All five rows can be counted without scrolling, as the list draws six at first.
  expect(shown()).toHaveLength(5);
});
