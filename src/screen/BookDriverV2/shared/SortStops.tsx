/*
 * Lets the user reorder a list of stops, either with one press that sorts by time or by dragging
 * rows in a sheet. One state value says which of the two sheets is open, so the menu and the
 * manual sheet can't both be. Both ways report through the caller's `onSort`, and no order is kept
 * here: the new one shows once the caller passes it back as `stops`.
 */
import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';

import { PressBase } from '@/components/buttons/PressBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { SortableRows } from '@/components/rows/SortableRows';
import { ModalBottom } from '@/components/sheets/ModalBottom';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { navy } from './ActionButton';

type Props<Stop> = {
  stops: Stop[];
  nameOf: (stop: Stop) => string | undefined;
  /** Milliseconds, by which they are sorted at one press. */
  timeOf: (stop: Stop) => number;
  onSort: (stops: Stop[]) => void;
};

/** Puts stops in order, by their times or by hand. Their numbers stay as they are. */
export function SortStops<Stop>({ timeOf, ...list }: Props<Stop>) {
  // `undefined` means that neither sheet is open. Choosing the manual entry replaces 'menu' by
  // 'manual', which hides the one and shows the other in a single update.
  const [sheet, setSheet] = useState<'menu' | 'manual'>();
  const close = () => setSheet(undefined);

  function onHandleSort() {
    // The copy is needed because `sort` works in place and would reorder the caller's own array.
    // Smaller times come first: 3000, 1000, 2000 become 1000, 2000, 3000. Stops with equal times
    // keep their present order.
    list.onSort([...list.stops].sort((one, other) => timeOf(one) - timeOf(other)));
    close();
  }

  return (
    <>
      <Entry icon="sort" text="Sắp xếp" onPress={() => setSheet('menu')} />
      <ModalBottom visible={sheet === 'menu'} label="Sắp xếp" onClose={close}>
        <Entry icon="sort-clock-ascending-outline" text="Tự động tối ưu lộ trình" onPress={onHandleSort} />
        <Entry icon="drag" text="Sắp xếp lộ trình thủ công" onPress={() => setSheet('manual')} />
      </ModalBottom>
      <ModalListLocation visible={sheet === 'manual'} title="Sắp xếp lộ trình" scrolls={false} onClose={close}>
        <DraggedStops {...list} />
      </ModalListLocation>
    </>
  );
}

type EntryProps = { icon: ComponentProps<typeof MaterialCommunityIcons>['name']; text: string; onPress: () => void };

const Entry = ({ icon, text, onPress }: EntryProps) => (
  <PressBase style={styles.entry} onPress={onPress}>
    <MaterialCommunityIcons name={icon} size={22} color={navy} />
    <Text style={styles.text}>{text}</Text>
  </PressBase>
);

function DraggedStops<Stop>({ stops, nameOf, onSort }: Omit<Props<Stop>, 'timeOf'>) {
  const scroller = useAnimatedRef<Animated.ScrollView>();
  // State keeps the first `stops` it was given, so ids hold still while the order changes: the
  // stop that stood second has id 1 wherever it is dragged. `indexOf` compares by identity, so the
  // caller must pass back the same objects; a copied stop would get -1.
  const [atOpening] = useState(stops); // names and numbers may repeat: a stop is known by where it stood

  return (
    <Animated.ScrollView ref={scroller} tabIndex={0} contentContainerStyle={styles.list}>
      <SortableRows
        rows={stops}
        idOf={(stop) => atOpening.indexOf(stop)}
        scroller={scroller}
        onSort={onSort}
        renderRow={(stop) => (
          <View style={[styles.entry, styles.row]}>
            <MaterialCommunityIcons name="drag" size={22} color={ColorPalette.secondaryText} />
            <Text style={styles.text}>{nameOf(stop)}</Text>
          </View>
        )}
      />
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48 },
  row: { paddingVertical: 8, borderBottomWidth: 1, borderBottomColor: ColorPalette.divider },
  text: { ...textStyle(15, 'regular', 400, navy), flexShrink: 1 },
  list: { paddingHorizontal: 16, paddingBottom: 32 },
});
