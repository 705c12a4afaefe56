import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';

import { Text } from '@/components/text';
import { DEFAULT_MAP_POSITION } from '@/constants/settings';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { AppMap } from '@/platform/map';
import type { MapMarker, Point } from '@/platform/map/types';

const SAMPLE_PLATE = '50H-56789';

/** A truck from above, heading north unless it is turned. Its box is square, so that no turn is cut off. */
export const Car = ({ fill, direction = 0 }: { fill: string; direction?: number }) => (
  <View testID="car" style={{ transform: [{ scale: 1 }, { rotateZ: `${direction}deg` }] }}>
    <Svg width={44} height={44}>
      <Path d="M14.5 14V8a5 5 0 0 1 5-5h5a5 5 0 0 1 5 5v6Z" fill={fill} stroke="#001529" strokeWidth={1.5} />
      <Rect x={17} y={6.5} width={10} height={3.5} rx={1.5} fill="#001529" />
      <Rect x={13} y={16} width={18} height={25} rx={2} fill={fill} stroke="#001529" strokeWidth={1.5} />
    </Svg>
  </View>
);

export const ViewIconCarGyro = () => <Car fill="#FDD800" />;

/** A vehicle above its plate. */
export const carMarker = (at: Point, plate: string, car: ReactNode = <ViewIconCarGyro />): MapMarker => ({
  name: `Xe ${plate}`,
  at,
  picture: (
    <View style={styles.marker}>
      {car}
      <Text style={styles.plate}>{plate}</Text>
      <View style={styles.strip} />
    </View>
  ),
});

type Props = { at?: Point; plate?: string; height?: number };

/** The streets around one vehicle. Without a place or a plate it shows a sample. */
export const CarMap = ({ at = DEFAULT_MAP_POSITION, plate, height }: Props) => (
  <AppMap
    region={{ ...at, latitudeDelta: 0.004, longitudeDelta: 0.024 }}
    markers={[{ ...carMarker(at, plate || SAMPLE_PLATE), draggable: true }]}
    height={height}
  />
);

const styles = StyleSheet.create({
  // As much room above the vehicle as its plate takes below: the vehicle itself stands on the place.
  marker: { alignItems: 'center', paddingTop: 22 },
  plate: {
    ...textStyle(12, 'semibold', 700, ColorPalette.white),
    paddingHorizontal: 5,
    lineHeight: 20,
    borderRadius: 5,
    overflow: 'hidden',
    backgroundColor: ColorPalette.Neutral_2_1,
  },
  strip: { alignSelf: 'stretch', height: 2, marginHorizontal: 5, backgroundColor: ColorPalette.white },
});
