import type { ReactNode } from 'react';
import Animated, { useAnimatedStyle, type AnimatedRef } from 'react-native-reanimated';
import Sortable, { useItemContext } from 'react-native-sortables';

import { ColorPalette } from '@/constants/tokens';

type Props<Row> = {
  rows: Row[];
  idOf: (row: Row) => number | string;
  renderRow: (row: Row) => ReactNode;
  /** Takes the rows in their new order. */
  onSort: (rows: Row[]) => void;
  /** Only the `SortHandle` in a row lifts it, not the whole row. */
  hasHandles?: boolean;
  /** What the rows scroll in: it follows a row that is dragged to its edge. */
  scroller: AnimatedRef<Animated.ScrollView>;
};

/** Rows that a long press lifts, to be dropped at another place. */
export function SortableRows<Row>({ rows, idOf, renderRow, onSort, hasHandles = false, scroller }: Props<Row>) {
  return (
    <Sortable.Grid
      data={rows}
      keyExtractor={(row) => String(idOf(row))}
      renderItem={({ item }) => <LiftedRow>{renderRow(item)}</LiftedRow>}
      onDragEnd={({ data }) => onSort(data)}
      customHandle={hasHandles}
      scrollableRef={scroller}
      overDrag="vertical"
      activeItemScale={1.03}
      inactiveItemOpacity={1}
    />
  );
}

export const SortHandle = Sortable.Handle;

function LiftedRow({ children }: { children: ReactNode }) {
  const { isActive } = useItemContext();
  const highlight = useAnimatedStyle(() => ({
    backgroundColor: isActive.value ? ColorPalette.Primary_Color_2_3 : 'transparent',
  }));

  return <Animated.View style={[{ borderRadius: 8 }, highlight]}>{children}</Animated.View>;
}
