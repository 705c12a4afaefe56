/*
 * Draws one vehicle as a card in a list: its name and service, the odometer and due dates, a way
 * to its details and the activity switch. The card keeps no state of its own. Locating, switching
 * and handing over go to the caller, whereas opening the details navigates directly with the
 * vehicle's id.
 */
import { StyleSheet, View } from 'react-native';

import type { ActiveStatus } from '@/api/transport/drivers';
import type { VehicleRecord } from '@/api/transport/vehicles';
import { IconPress } from '@/components/buttons/IconPress';
import { IconCalendarSmall } from '@/components/icons/IconCalendarSmall';
import { IconLocationPin } from '@/components/icons/IconLocationPin';
import { IconOdo } from '@/components/icons/IconOdo';
import { IconWarning } from '@/components/icons/IconWarning';
import { Card } from '@/components/rows/Card';
import { RowContent } from '@/components/rows/RowContent';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { ActionButton, navy } from '../shared/ActionButton';
import { ActiveSwitch } from '../shared/ActiveSwitch';
import { CardHead } from '../shared/CardHead';
import { DetailsLine } from '../shared/recordParts';

/**
 * `onHandOver` also decides whether the button for assigning a driver is drawn, so leave it out
 * for users who may not do that.
 */
type Props = {
  vehicle: VehicleRecord;
  onLocate: () => void;
  onStatus: (status: ActiveStatus) => void;
  /** For whoever holds the vehicle. */
  onHandOver?: () => void;
};

export function VehicleRow({ vehicle, onLocate, onStatus, onHandOver }: Props) {
  // The name defaults to empty text because it is also built into the labels of the location
  // button and the switch, which would otherwise read 'undefined'.
  const { id, vehicle_name = '', service_type, status } = vehicle;
  // `warns` belongs to the row and is not worked out from the date: the registration row has the
  // warning icon and colour whatever its value. An odometer of 0 is falsy, so it shows the same
  // text as a missing one.
  const rows = [
    { label: 'Số ODO:', Icon: IconOdo, value: vehicle.odo_number },
    { label: 'Hạn đăng kiểm:', Icon: IconCalendarSmall, value: dayText(vehicle.exp_registration_at), warns: true },
    { label: 'Hạn bảo dưỡng:', Icon: IconCalendarSmall, value: dayText(vehicle.exp_maintenance_at) },
    { label: 'Hạn bảo hiểm:', Icon: IconCalendarSmall, value: dayText(vehicle.exp_insurance_at) },
  ];

  // `!!` matters for the service: an empty text would itself be rendered into the `View`, and
  // React Native allows text only inside `Text`. `StatusBadge` looks its name up by code, so the
  // service is wrapped in a table with the single entry 'own', which the code then picks.
  return (
    <Card>
      <View style={styles.row}>
        <View style={styles.name}>
          <CardHead title={vehicle_name} />
          {!!service_type && (
            <StatusBadge statuses={{ own: { name: service_type, backgroundColor: navy } }} code="own" />
          )}
        </View>
        <IconPress label={`Vị trí xe ${vehicle_name}`} onPress={onLocate}>
          <IconLocationPin />
        </IconPress>
      </View>
      {rows.map(({ label, Icon, value, warns }) => (
        <RowContent
          key={label}
          iconleft={<Icon />}
          leftValue={label}
          iconRight={warns && <IconWarning />}
          rightValue={value || localize('chuachapnhat')}
          rightTextStyle={warns && styles.warning}
          containerLeftStyle={styles.spaced}
          containerRightStyle={styles.spaced}
        />
      ))}
      <DetailsLine onOpen={() => navigate('DetailsDriverV2', { id })}>
        <ActiveSwitch label={`Hoạt động: ${vehicle_name}`} status={status} onChange={onStatus} />
      </DetailsLine>
      {onHandOver && (
        <View style={styles.row}>
          <ActionButton title="Gán tài xế" icon="account" tone="quiet" onPress={onHandOver} />
        </View>
      )}
    </Card>
  );
}

/**
 * `flex: 1` lets the name take the width that the location button leaves, which keeps the button
 * at the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  name: { flex: 1, gap: 4, marginBottom: 4 },
  spaced: { gap: 6 },
  warning: { color: ColorPalette.bad },
});
