/*
 * Draws one stop of a booking: its number in a circle, its title with the distance, the area if
 * there is one, and the facts on weights and time. Each fact is an icon with a text, and the
 * icon's meaning is given as the label of the group. `Fact` is exported because phone rows are
 * drawn with it too.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import type { Amount } from '@/utils/numbers';
import { navy } from '../shared/ActionButton';
import { amountText } from '../shared/loads';
import { Block, Line } from '../shared/Section';

type Props = {
  /**
   * Drawn as it comes, so the caller counts from 1.
   */
  position: number;
  title?: string;
  /**
   * An empty text leaves out the whole line, not just its words.
   */
  area?: string;
  /**
   * Both weights are drawn whatever they are, so a stop that only takes goods still has its line
   * for bringing.
   */
  place: { expected_km?: Amount; expected_at?: string | number; weight_pickup?: Amount; weight_ship?: Amount };
  /** Stands at the right of the title. */
  children?: ReactNode;
};

/** A stop of a booking. */
export const PlaceBlock = ({ position, title, area, place, children }: Props) => (
  <Block>
    <Line>
      <Text style={styles.position}>{position}</Text>
      <Text style={styles.title}>
        {title} <Text style={styles.distance}>({amountText(place.expected_km)}Km)</Text>
      </Text>
      {children}
    </Line>
    {!!area && <Text style={styles.text}>{area}</Text>}
    <View style={styles.facts}>
      <Fact
        icon="arrow-up-bold"
        color={ColorPalette.goodDeep}
        name="Nhận hàng"
        text={amountText(place.weight_pickup)}
      />
      <Fact icon="arrow-down-bold" color={ColorPalette.badDeep} name="Trả hàng" text={amountText(place.weight_ship)} />
      <Fact icon="clock-outline" name="TG dự kiến có hàng" text={dayText(place.expected_at, 'HH:mm DD/MM/YYYY')} />
    </View>
  </Block>
);

type FactProps = {
  /**
   * Taken from the icon component itself, so a name that it doesn't know fails the type check.
   */
  icon: ComponentProps<typeof MaterialCommunityIcons>['name'];
  color?: string;
  /** What the icon says, for those who don't see it. */
  name: string;
  text?: string;
};

export const Fact = ({ icon, color = navy, name, text }: FactProps) => (
  <View role="group" aria-label={name} style={styles.fact}>
    <MaterialCommunityIcons name={icon} size={18} color={color} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

/**
 * The number's circle comes from width and line height 26 with half of that, 13, as radius; change
 * the three together. `overflow` clips the background to the round edge. The title's `flex` takes
 * up the free width, which moves the children to the right end.
 */
const styles = StyleSheet.create({
  position: {
    ...textStyle(13, 'semibold', 600, navy),
    width: 26,
    lineHeight: 26,
    borderRadius: 13,
    overflow: 'hidden',
    textAlign: 'center',
    backgroundColor: ColorPalette.kavora,
  },
  title: { ...textStyle(14, 'semibold', 600, ColorPalette.black), flex: 1 },
  distance: textStyle(14, 'regular', 400, ColorPalette.fleetBlue),
  text: textStyle(14, 'regular', 400, ColorPalette.black),
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
