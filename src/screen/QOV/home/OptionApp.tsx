/*
 * Lets the courier divide the features of one brand between two lists, those on the home and the
 * rest, and put them in order. `OptionApp` holds both lists as state; each `FeatureList` draws one
 * of them and reports moves and new orders back. A feature stands in one list at a time, because a
 * move takes it out of one and appends it to the other. The changes stay in this state until the
 * save button hands both lists to `saveFavourites`.
 */
import CircleMinus from 'lucide-react-native/icons/circle-minus';
import CirclePlus from 'lucide-react-native/icons/circle-plus';
import Menu from 'lucide-react-native/icons/menu';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef, type AnimatedRef } from 'react-native-reanimated';

import { IconPress } from '@/components/buttons/IconPress';
import { useAction } from '@/components/data/useAction';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { Picture } from '@/components/Picture';
import { Card } from '@/components/rows/Card';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { SortableRows, SortHandle } from '@/components/rows/SortableRows';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { dataActiveGN, dataActiveGNQOX, type MenuItem } from '@/constants/menus';
import { ColorPalette, FONTS } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { useDarkTheme } from '@/store';
import { saveFavourites } from '@/store/favourites';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';

/**
 * Compares by `key`, not by object, so a feature from the route's params matches its entry in the
 * menu constants. The order of `features` is kept: A, B, C without B gives A, C.
 */
const without = (features: MenuItem[], left: MenuItem[]) =>
  features.filter(({ key }) => !left.some((feature) => feature.key === key));

/** Which features stand on the home of either brand, and in which order. */
export default function OptionApp({ route: { params } }: ScreenProps<'OptionApp'>) {
  const { listactive, screen: brand } = params;
  // Any brand other than 'QOV' gets the QOX features.
  const features = brand === 'QOV' ? dataActiveGN : dataActiveGNQOX;
  const courier = useCourier();
  // The params only give the starting value. Later moves do not touch `listactive`, and leaving
  // without saving drops them.
  const [chosen, setChosen] = useState(listactive);
  // The rest is derived from the brand's full menu, so a feature that is missing from `listactive`
  // turns up here instead of being lost.
  const [others, setOthers] = useState(without(features, listactive));
  // Both lists lie in the same scroll view, so they share its ref.
  const scroller = useAnimatedRef<Animated.ScrollView>();

  // Both lists have to change together: with only the first call the feature would vanish from the
  // screen, with only the second it would stand in both lists.
  function remove(feature: MenuItem) {
    setChosen(without(chosen, [feature]));
    setOthers([...others, feature]);
  }

  // A feature that is added goes to the end of the home: A, B and a new C give A, B, C. It can
  // then be sorted into place.
  function add(feature: MenuItem) {
    setOthers(without(others, [feature]));
    setChosen([...chosen, feature]);
  }

  const [save, isSaving] = useAction(async ({ leave }) => {
    // The features left out are saved as well, since they have an order of their own.
    saveFavourites(brand, courier, chosen, others);
    leave(undefined, 1000);
  });

  return (
    <Screen
      header={<HeaderStyle1 title={localize('tuychinh')} actions={[{ icon: 'save', onPress: save }]} />}
      background={ColorPalette.background}
      busy={isSaving}
    >
      <Animated.ScrollView ref={scroller} contentContainerStyle={styles.page}>
        <FeatureList
          title={localize('danhsachungdung')}
          features={chosen}
          move="remove"
          onMove={remove}
          onSort={setChosen}
          scroller={scroller}
        />
        <FeatureList
          title={localize('them')}
          features={others}
          move="add"
          onMove={add}
          onSort={setOthers}
          scroller={scroller}
        />
      </Animated.ScrollView>
    </Screen>
  );
}

/**
 * The keys are the permitted values of `move`, so a new kind of move needs an entry here. `name`
 * is put before the feature's title to label the button, as in "Bỏ" and the title.
 */
const moves = {
  remove: { name: 'Bỏ', Sign: CircleMinus, color: ColorPalette.error },
  add: { name: 'Thêm', Sign: CirclePlus, color: ColorPalette.primary },
} as const;

type ListProps = {
  title: string;
  features: MenuItem[];
  /** What the button of a row does: it leads to the other list. */
  move: keyof typeof moves;
  /**
   * The list does not remove the row itself: it goes only when the owner passes new `features`.
   */
  onMove: (feature: MenuItem) => void;
  /**
   * Takes the whole list in its new order, not the one row that moved, because the owner's state
   * is replaced by it.
   */
  onSort: (features: MenuItem[]) => void;
  scroller: AnimatedRef<Animated.ScrollView>;
};

function FeatureList({ title, features, move, onMove, onSort, scroller }: ListProps) {
  const isDark = useDarkTheme();
  // This is `false` in the light theme, which a style array ignores.
  const textColour = isDark && styles.darkText;
  const { name, Sign, color } = moves[move];
  const hasHandles = move === 'remove';
  // Only the features on the home get a real handle. The others keep the same icon in a plain
  // `View` with the same style, so the rows of both lists line up.
  const Grip = hasHandles ? SortHandle : View;

  return (
    <Card style={styles.list}>
      <Text role="heading" style={[styles.heading, textColour]}>
        {title}
      </Text>
      <SortableRows
        rows={features}
        idOf={({ key }) => key}
        onSort={onSort}
        hasHandles={hasHandles}
        scroller={scroller}
        renderRow={(feature) => (
          <>
            <View style={styles.row}>
              <IconPress label={`${name} ${feature.title}`} onPress={() => onMove(feature)}>
                <Sign size={26} color={ColorPalette.white} fill={color} />
              </IconPress>
              <Picture name={feature.image} size={30} />
              <Text style={[styles.title, textColour]}>{feature.title}</Text>
              <Grip style={styles.grip}>
                <Menu size={24} color={ColorPalette.secondaryText} />
              </Grip>
            </View>
            <HorizontalSeparator wrapperStyle={styles.separator} />
          </>
        )}
      />
    </Card>
  );
}

/**
 * `title` sets a black colour, so `darkText` has to come after it in the style array, where the
 * later entry wins.
 */
const styles = StyleSheet.create({
  page: { gap: 12, padding: 10, paddingBottom: 32 },
  list: { paddingHorizontal: 4, borderRadius: 13 },
  heading: { ...FONTS.h6, paddingHorizontal: 10, paddingBottom: 4 },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { ...FONTS.font, flex: 1, marginLeft: 10, color: ColorPalette.black },
  darkText: { color: ColorPalette.white },
  grip: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  separator: { marginVertical: 4, borderTopColor: ColorPalette.borderNew },
});
