/*
 * Holds the plate field, its suggestions and the search, and ends at MapViewDsb with the vehicle
 * found. The list of vehicles is loaded once for both uses: suggestionsFor filters it on each
 * render, and withPlate looks for a whole plate in it when the search is submitted. Choosing a
 * suggestion skips the search, since the vehicle is already at hand. A plate that matches nothing
 * opens the dialog.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useColorScheme, View } from 'react-native';

import { getVehicleByHook, type HookVehicle } from '@/api/transport/fleetStatus';
import { PressBase } from '@/components/buttons/PressBase';
import { useAsk } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { FieldBase } from '@/components/fields/FieldBase';
import { Appear } from '@/components/motion';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { Sheet } from '@/components/sheets/Sheet';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { isDeclined } from '@/utils/refusal';
import { ActionButton } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { half, Line } from '../shared/Section';
import { suggestionsFor, withPlate } from './plateSearch';

const schemes = {
  light: { backgroundColor: ColorPalette.white, color: ColorPalette.Neutral_2_1 },
  dark: { backgroundColor: ColorPalette.darkmode, color: ColorPalette.white },
};

/** Leads from a plate to its vehicle's map. */
export function SearchBar() {
  // The system may report no preference, so whatever is not 'dark' falls back to light.
  const { backgroundColor, color } = schemes[useColorScheme() === 'dark' ? 'dark' : 'light'];
  const vehicles = useLoad(getVehicleByHook, [], { silent: true, asksOnReturn: 'toApp' });
  const [query, setQuery] = useState('');
  const [suggests, setSuggests] = useState(true);
  const [isUnknown, setUnknown] = useState(false);
  // Empty until the list has come, and for a query shorter than two characters; the panel is then
  // not drawn at all.
  const suggestions = suggests ? suggestionsFor(query, vehicles.data?.data?.data) : [];

  // No plate is unknown before the list has come.
  const [search, isSearching] = useAsk(async ({ leave }) => {
    // The button is disabled for a blank query, but the keyboard's search key also lands here.
    if (!query.trim()) return;
    // Waits for the list if it is not there yet, and asks again if loading it has failed. A
    // declined error counts as a reply without vehicles and so ends in the dialog. Other errors
    // are rejected again for useAsk to handle, so they don't pass for an unknown plate.
    const reply = await vehicles.ensure().catch((error) => (isDeclined(error) ? undefined : Promise.reject(error)));
    const data = withPlate(query, reply?.data?.data);
    if (!data) return setUnknown(true);
    // Hides the panel before leaving. It opens again on the next edit or when the field gets the
    // focus.
    setSuggests(false);
    leave(() => navigate('MapViewDsb', { data }));
  });

  function change(text: string) {
    setQuery(text);
    setSuggests(true);
  }

  // Puts the full plate in the field by way of change, which leaves the suggestions on. A vehicle
  // without a license_plate empties the field but still opens its map.
  function select(data: HookVehicle) {
    change(data.license_plate ?? '');
    navigate('MapViewDsb', { data });
  }

  // The suggestions come before the field and so open above it. Their ScrollView persists handled
  // taps; otherwise the first tap with the keyboard up would only close the keyboard and choose
  // nothing.
  return (
    <Appear by="rising" style={[styles.bar, { backgroundColor }]}>
      {suggestions.length > 0 && (
        <Appear by="fading">
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.suggestions}>
            {suggestions.map((vehicle) => (
              <PressBase key={vehicle.id} style={styles.suggestion} onPress={() => select(vehicle)}>
                <View style={half}>
                  <Text style={{ color, fontWeight: '700' }}>{vehicle.license_plate}</Text>
                  <Text style={{ color }}>{vehicle.vehicle_name}</Text>
                </View>
                <View style={[styles.dot, { backgroundColor: vehicle.status_vehicle_color }]} />
                <Text style={{ color }}>{vehicle.status_vehicle_name}</Text>
              </PressBase>
            ))}
          </ScrollView>
        </Appear>
      )}
      <Line>
        <FieldBase
          look="search"
          style={styles.field}
          placeholder="Nhập biển số xe (VD: 50D-1)"
          autoCapitalize="characters"
          returnKeyType="search"
          value={query}
          onChangeText={change}
          onFocus={() => setSuggests(true)}
          onSubmit={() => search()}
        />
        <ActionButton title="TÌM" disabled={!query.trim()} onPress={() => search()} />
      </Line>
      <Sheet
        visible={isUnknown}
        level="dialog"
        place="middle"
        label="Thông báo"
        style={styles.alert}
        onClose={() => setUnknown(false)}
      >
        <CardHead title="Thông báo" />
        <Text>Không tìm thấy xe với biển số này</Text>
        <Line>
          <ActionButton title="OK" onPress={() => setUnknown(false)} />
        </Line>
      </Sheet>
      <LoadingOverlay isLoading={isSearching} />
    </Appear>
  );
}

/**
 * The height limit makes a long panel scroll, as up to ten suggestions can come, instead of
 * pushing over the whole screen.
 */
const styles = StyleSheet.create({
  bar: { paddingHorizontal: 12, borderTopWidth: 1, borderColor: ColorPalette.borderDCE0E4 },
  field: { flex: 4 },
  suggestions: { maxHeight: 300 },
  suggestion: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingVertical: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  alert: { gap: 10, padding: 16 },
});
