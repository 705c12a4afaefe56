/*
 * Draws the card that heads a trip: code, route, badges, start and end, durations, progress,
 * weight and any objection. The figures come from tripFigures, while the kind of trip settles
 * which moments bound it, how its duration is coloured and what is objected to. Apart from the
 * enlarged QR code it keeps no state, so a newly loaded trip shows at once.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

import type { TransportTripRecord } from '@/api/transport/trips';
import { PressBase } from '@/components/buttons/PressBase';
import { Card } from '@/components/rows/Card';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { numberWithCommasDotTMS } from '@/utils/numbers';
import { ButtonsRow, navy } from '../shared/ActionButton';
import { durationText } from '../shared/stops';
import { TripBadge } from '../shared/TripBadge';
import { Facts, timeFact } from './Facts';
import { countText, TRIP_PUNCTUALITY, tripFigures } from './figures';
import type { TripKind } from './tripKinds';

/**
 * The children are buttons; without them the row is left out altogether.
 */
type Props = { trip: TransportTripRecord; kind: TripKind; children?: ReactNode };

/** The trip as a whole, with the buttons that concern no single stop. */
export function TripHead({ trip, kind, children }: Props) {
  // A trip without details counts as having no stops, which shows '0 Trạm' and an odometer of 0 at
  // both ends.
  const { details: stops = [], transport_trip_code: code } = trip;
  // Times is undefined for a trip without stops or in a status its kind does not judge, hence the
  // optional chaining below. Late means longer than plan, finished problems and margin together:
  // with 420 planned, 30 of problems and a margin of 30, 500 minutes is late (2) and 480 is still
  // on time (1).
  const { done, load, problemMinutes, times } = tripFigures(trip, kind);
  const objection = kind.objection(trip);

  // Index 0 is the first stop and -1 the last, so a trip with a single stop takes both bounds from
  // it. The odometer is added as a further note behind those of timeFact.
  function bound(label: string, index: number, moment: TripKind['starts']) {
    const fact = timeFact(label, stops.at(index), moment);
    return { ...fact, notes: [...fact.notes, `ODO: ${countText(stops.at(index)?.odo_number)}`] };
  }

  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        {!!code && <TripCode code={code} />}
        <View style={styles.names}>
          <Text style={styles.label}>Tuyến</Text>
          <Text style={styles.road}>{trip.routing_road?.routing_road_name}</Text>
          <Text style={styles.code}>{code}</Text>
          <View style={styles.badges}>
            <TripBadge trip={trip} />
            <StatusBadge statuses={TRIP_PUNCTUALITY} code={times?.punctuality} />
          </View>
        </View>
      </View>
      <Facts facts={[bound('Ngày bắt đầu:', 0, kind.starts), bound('Ngày kết thúc:', -1, kind.ends)]} />
      <Facts
        facts={[
          {
            label: 'Thời gian toàn trình:',
            value: durationText(times?.actual),
            colour: times?.actual ? kind.durationColour(times.actual, times.planned) : navy,
            notes: [durationText(times?.planned)],
          },
          { label: 'Thời gian sự cố:', value: durationText(problemMinutes) },
        ]}
      />
      <HorizontalSeparator />
      <Facts
        facts={[
          { label: 'Tiến trình đã đi', value: stops.length > 0 ? `${done} / ${stops.length} Trạm` : '0 Trạm' },
          { label: 'Tổng Kg vận chuyển', value: numberWithCommasDotTMS(load.toFixed(2)) },
        ]}
      />
      {children && <ButtonsRow>{children}</ButtonsRow>}
      {objection && <Text style={styles.objection}>{objection}</Text>}
    </Card>
  );
}

/** Small, and large enough for a warehouse to scan. */
function TripCode({ code }: { code: string }) {
  // Both sizes are drawn from the same code. The empty onError handlers matter: without one, the
  // QR library throws on a code it cannot encode, and the whole trip would fail to render.
  const [isLarge, setLarge] = useState(false);
  return (
    <>
      <PressBase label="Xem mã QR" onPress={() => setLarge(true)}>
        <QRCode value={code} size={100} onError={() => {}} />
      </PressBase>
      <ModalListLocation visible={isLarge} title={code} style={styles.large} onClose={() => setLarge(false)}>
        <QRCode value={code} size={250} onError={() => {}} />
      </ModalListLocation>
    </>
  );
}

/**
 * Badges may wrap, because beside the QR code of 100 there may be no room for two in one row.
 */
const styles = StyleSheet.create({
  card: { gap: 8 },
  top: { flexDirection: 'row', gap: 12 },
  names: { flex: 1, gap: 2 },
  label: textStyle(13, 'regular', 400, ColorPalette.secondaryText),
  road: textStyle(16, 'semibold', 600, ColorPalette.black),
  code: textStyle(13, 'regular', 400, navy),
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  objection: { padding: 10, borderRadius: 8, backgroundColor: ColorPalette.red, color: 'white' },
  large: { alignItems: 'center', paddingTop: 10, paddingBottom: 40 },
});
