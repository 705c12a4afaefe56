/*
 * Draws the two vehicle cards of the driver's home in one common frame: the vehicle in care, and
 * one that waits to be taken over. The status of the last handover sent decides what the first
 * card offers: 'P' can still be cancelled, 'R' was refused. Cancelling and refusing share one hook
 * with different letters, while accepting has its own hook and is confirmed first.
 */
import Calendar from 'lucide-react-native/icons/calendar';
import Gauge from 'lucide-react-native/icons/gauge';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DriverRecord } from '@/api/transport/drivers';
import type { VehicleHandover } from '@/api/transport/vehicleHandovers';
import type { VehicleRecord } from '@/api/transport/vehicles';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { Card } from '@/components/rows/Card';
import { Tag } from '@/components/rows/Tag';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { HandoverSheet } from '../handover/HandoverSheet';
import { useAcceptance, useRefusal } from '../handover/answers';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { Confirmation } from '../shared/Confirmation';
import { amountText } from '../shared/loads';
import { userText } from '../shared/people';

/**
 * `sent` is undefined both when no handover was begun and when asking for it failed. `isSentKnown`
 * tells the two apart, so it must be passed along with `sent`.
 */
type OwnProps = { driver: DriverRecord; sent?: VehicleHandover; isSentKnown: boolean; onChange: () => void };

/** The vehicle in the user's care, or the way to one. `sent` is the last handover that they began. */
export function OwnVehicle({ driver, sent, isSentKnown, onChange }: OwnProps) {
  // Only the first vehicle of the record is shown, even when it lists more.
  const vehicle = driver.vehicles?.[0];
  const [isHanding, setHanding] = useState(false);
  // Hooks must run in the same order on every render, so this one stands before the early return
  // and has to accept an undefined id.
  const cancel = useRefusal('H', sent?.id, onChange);

  // Without a vehicle the state of `sent` plays no part: the card only leads to adding one.
  if (!vehicle) {
    return (
      <Block title="Xe phụ trách">
        <View style={styles.row}>
          <ActionButton title=" Nhận xe" icon="truck" onPress={() => navigate('AddVehicle', { user_id: driver.id })} />
        </View>
      </Block>
    );
  }

  // With 'P' the cancel button stands alone, and even the details are hidden. With 'R' the usual
  // buttons return below the reason, which is shown only if the refused handover was for this very
  // vehicle; a refusal for an earlier one stays out. If `isSentKnown` is false, only the details
  // button remains, so no second handover can be started blindly.
  return (
    <Block title="Xe phụ trách" vehicle={vehicle} odo={vehicle.odo_number}>
      {sent?.status === 'R' && sent.vehicle_id === vehicle.id && (
        <Text style={styles.refused}>Lệnh bàn giao xe bị từ chối: {sent.reason}</Text>
      )}
      <View style={styles.row}>
        {sent?.status === 'P' ? (
          <ActionButton title="Hủy lệnh bàn giao xe" icon="close" tone="danger" onPress={cancel.ask} />
        ) : (
          <>
            {isSentKnown && <ActionButton title=" Bàn giao xe" icon="key" onPress={() => setHanding(true)} />}
            <ActionButton
              title=" Chi tiết xe"
              icon="truck"
              tone="quiet"
              onPress={() => navigate('DetailsDriverV2', { id: vehicle.id })}
            />
          </>
        )}
      </View>
      <HandoverSheet
        visible={isHanding}
        onClose={() => setHanding(false)}
        vehicleId={vehicle.id}
        senderId={driver.id}
      />
      {cancel.sheet}
    </Block>
  );
}

/** A vehicle that somebody is handing over to the user. */
export function IncomingVehicle({ handover, onChange }: { handover: VehicleHandover; onChange: () => void }) {
  const { id, vehicle, from_user, to_user_id } = handover;
  // The two answers take different paths. `reject.ask` belongs to the hook that also supplies
  // `reject.sheet`, which must be rendered below. Accepting goes through the local `isTaking`
  // question, and the overlay covers the card while it runs.
  const { accept, isAccepting } = useAcceptance();
  const reject = useRefusal('R', id, onChange);
  const [isTaking, setTaking] = useState(false);
  // Undefined is passed on unformatted, so that the frame can put its dash there. Any other
  // reading is formatted first.
  const odo = vehicle?.odo_number;

  return (
    <Block title="Xe chờ nhận" vehicle={vehicle} odo={odo === undefined ? odo : amountText(odo)}>
      <Text style={styles.sentence}>
        {userText(from_user, '\u00A0-\u00A0')}
        {' bàn giao xe '}
        {vehicle?.license_plate_short}
        {' cho bạn. Vui lòng xác nhận hoặc từ chối !'}
      </Text>
      <View style={styles.row}>
        <ActionButton title="Từ chối" icon="close" tone="danger" onPress={reject.ask} />
        <ActionButton title="Đồng ý" icon="check" onPress={() => setTaking(true)} />
      </View>
      <View style={styles.row}>
        <ActionButton
          title="Xem chi tiết bàn giao xe"
          tone="quiet"
          onPress={() => navigate('DetailsVehicleHandover', { id, userId: to_user_id })}
        />
      </View>
      {reject.sheet}
      <Confirmation
        about="takeVehicle"
        title={`Bạn có chắc muốn nhận xe ${vehicle?.license_plate_short ?? ''}`.trim()}
        visible={isTaking}
        onClose={() => setTaking(false)}
        onAgree={() => accept(handover)}
      />
      <LoadingOverlay isLoading={isAccepting} />
    </Block>
  );
}

/**
 * `vehicle` and `odo` are optional because the frame also serves the card without a vehicle, where
 * dashes take their places.
 */
type BlockProps = { title: string; vehicle?: VehicleRecord; odo?: string | number; children: ReactNode };

/**
 * The `??` replaces only null and undefined, so an odometer reading of 0 is shown as 0. The date
 * uses `||` instead, which turns an empty text into a dash as well.
 */
function Block({ title, vehicle, odo, children }: BlockProps) {
  // A missing or empty type or service drops out, so a vehicle with only one of them gets a single
  // tag and no blank one.
  const chips = [vehicle?.type?.type_name, vehicle?.service_type].filter(Boolean);

  return (
    <Card>
      <CardHead title={title}>
        <Label text="Số ODO " Icon={Gauge} />
      </CardHead>
      <View style={styles.row}>
        <Text style={styles.plate}>{vehicle?.license_plate_short ?? '-'}</Text>
        <Text style={styles.figure}>{odo ?? '-'}</Text>
      </View>
      <Label text="Hạn đăng kiểm " Icon={Calendar} />
      <View style={styles.row}>
        <View style={styles.chips}>
          {chips.map((chip) => (
            <Tag key={chip} value={chip} bg={ColorPalette.Primary_Color_2_3} leftTextStyle={styles.chip} />
          ))}
        </View>
        <Text style={styles.figure}>{dayText(vehicle?.exp_registration_at) || '-'}</Text>
      </View>
      {children}
    </Card>
  );
}

/**
 * `typeof Gauge` describes the shape that the icons of this library share, which is why Calendar
 * fits too. The label is aligned to the right, above the figure it names.
 */
const Label = ({ text, Icon }: { text: string; Icon: typeof Gauge }) => (
  <View style={styles.label}>
    <Text style={styles.labelText}>{text}</Text>
    <Icon size={16} color={ColorPalette.secondaryText} />
  </View>
);

/**
 * The plate and the tags take the width that is left, which pushes the figures to the right edge
 * of both rows.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  plate: { ...textStyle(24, 'semibold', 700, navy), flex: 1 },
  figure: textStyle(16, 'semibold', 600, navy),
  label: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  labelText: { color: ColorPalette.secondaryText },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: { fontSize: 12, color: navy },
  sentence: { marginTop: 4, color: navy },
  refused: { marginTop: 4, color: ColorPalette.badDeep },
});
