/*
 * Lays out a driver's portrait, contacts, vehicle, licence and status switch. It keeps no state:
 * the record comes from the parent, and a status chosen on the switch goes straight back through
 * onStatus. Every read allows for a record that has not arrived yet.
 */
import { StyleSheet, View } from 'react-native';

import type { ActiveStatus, DriverRecord } from '@/api/transport/drivers';
import { PressBase } from '@/components/buttons/PressBase';
import { figureOf } from '@/components/data/figures';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { RowContent } from '@/components/rows/RowContent';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { call } from '@/platform/links';
import { ActiveSwitch } from '../shared/ActiveSwitch';
import { userText } from '../shared/people';
import { StatusLine, Subtitle } from '../shared/recordParts';
import { Section } from '../shared/Section';
import { Licence } from './licence';
import { Portrait } from './Portrait';

/**
 * The driver is optional because the parent renders this section while the record is still
 * loading.
 */
type Props = { driver?: DriverRecord; onStatus: (status: ActiveStatus) => void };

export function DriverFacts({ driver, onStatus }: Props) {
  const vehicle = driver?.vehicles?.[0];
  // An empty string keeps the spoken label from reading "Gọi undefined" before the driver is
  // there.
  const phone = driver?.phone ?? '';

  // The role compares is_main strictly with 1: 1 gives 'Tài xế chính', while 0 gives 'Tài xế phụ'.
  // Licence gets no onChange here, unlike in the form where photos are replaced.
  return (
    <Section title="Thông tin tài xế">
      <View style={styles.row}>
        <View>
          <Portrait url={driver?.url} size={80} />
          <MaterialCommunityIcons
            name="pencil-circle"
            size={22}
            color={ColorPalette.secondaryText}
            style={styles.badge}
          />
        </View>
        <View style={styles.wide}>
          <Subtitle>{userText(driver) || '-'}</Subtitle>
          <PressBase role="link" label={`Gọi ${phone}`} style={[styles.row, styles.call]} onPress={() => call(phone)}>
            <MaterialCommunityIcons name="phone" size={18} color={ColorPalette.secondaryText} />
            <Text style={styles.phone}>{phone}</Text>
          </PressBase>
          <View style={styles.row}>
            <MaterialCommunityIcons name="email" size={18} color={ColorPalette.secondaryText} />
            <Text style={styles.wide}>{driver?.email}</Text>
          </View>
        </View>
      </View>
      <Subtitle>Xe phụ trách</Subtitle>
      <RowContent leftValue="Tên xe:" rightValue={vehicle?.vehicle_name || '-'} />
      <RowContent
        leftValue="Vai trò:"
        rightValue={figureOf(driver, () => (vehicle?.Driver?.is_main === 1 ? 'Tài xế chính' : 'Tài xế phụ'))}
      />
      <Subtitle>Bằng lái</Subtitle>
      <Licence driver={driver} />
      <StatusLine>
        <ActiveSwitch status={driver?.status} onChange={onStatus} />
      </StatusLine>
    </Section>
  );
}

/**
 * The badge is placed against the View that wraps the portrait, 4 points beyond its lower right
 * corner. The call row is at least 44 high for the finger, but its margins of -4 above and below
 * let it take up only 36 in the column: 44 - 8 = 36.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  wide: { flex: 1 },
  badge: { position: 'absolute', right: -4, bottom: -4 },
  call: { minHeight: 44, marginVertical: -4 },
  phone: { color: ColorPalette.linkBlue },
});
