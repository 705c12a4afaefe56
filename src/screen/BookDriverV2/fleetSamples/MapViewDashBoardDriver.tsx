/*
 * Shows the car map with the chosen filter written over it as chips, next to a button that opens
 * the filter sheet. The sheet hands each new filter back to this screen, which keeps it and
 * derives the chips from it. The map receives no filter.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { CarMap } from '../shared/carMarker';
import { FleetFilterSheet, type FleetVehicleFilter } from './fleetFilter';

export default function MapViewDriver() {
  const [isFiltering, setFiltering] = useState(false);
  const [filter, setFilter] = useState<FleetVehicleFilter>({});
  // The defaults keep the word 'undefined' out of the chip that joins three values.
  const { org_name = '', license_plate_short = '', type_name = '', group_name = '' } = filter;
  // Plate, type and group share one chip, so '51C13636', 'Xe tải 5 tấn' and 'Xe tải' give
  // '51C13636  Xe tải 5 tấn Xe tải '. With nothing chosen that text is only spaces, and trim lets
  // both chips fall away. Trimming only decides; a chip that stays keeps its spaces.
  const chips = [org_name, `${license_plate_short}  ${type_name} ${group_name} `].filter((text) => text.trim());

  return (
    <Screen title="Vị trí xe">
      <CarMap />
      <View style={styles.footer}>
        {chips.map((text) => (
          <Text key={text} style={styles.chip}>
            {text}
          </Text>
        ))}
        <IconPress label="Tìm kiếm" style={styles.button} onPress={() => setFiltering(true)}>
          <MaterialCommunityIcons name="magnify" size={26} color={ColorPalette.white} />
        </IconPress>
      </View>
      <FleetFilterSheet
        visible={isFiltering}
        filter={filter}
        onChange={setFilter}
        onClose={() => setFiltering(false)}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    right: 12,
    bottom: 20,
    maxWidth: '94%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
  chip: {
    ...textStyle(13, 'medium', 500, ColorPalette.white),
    flexShrink: 1,
    padding: 10,
    borderRadius: 25,
    backgroundColor: ColorPalette.Neutral_2_2,
  },
  button: { width: 52, height: 52, borderRadius: 26, backgroundColor: ColorPalette.black },
});
