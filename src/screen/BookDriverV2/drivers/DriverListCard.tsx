/*
 * Draws one driver of the list as a card: portrait, name, optional status badge, three facts and a
 * switch. It decides nothing about rights or saving; the switch and the details link report to the
 * list through onStatus and onOpen.
 */
import { StyleSheet, View } from 'react-native';

import type { ActiveStatus, DriverRow } from '@/api/transport/drivers';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { RowContent } from '@/components/rows/RowContent';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { ColorPalette } from '@/constants/tokens';
import { navy } from '../shared/ActionButton';
import { ActiveSwitch } from '../shared/ActiveSwitch';
import { CardHead } from '../shared/CardHead';
import { userText } from '../shared/people';
import { DetailsLine } from '../shared/recordParts';
import { Portrait } from './Portrait';
import { sampleListFigures } from './samples';

type Props = { driver: DriverRow; onStatus: (status: ActiveStatus) => void; onOpen: () => void };

export function DriverListCard({ driver, onStatus, onOpen }: Props) {
  // The fallback also ends up in the switch's label, so even a driver without a name gets a
  // complete one.
  const name = userText(driver) || ' - ';
  // The badge text and colour come with the row itself. Because of ||, an empty colour falls back
  // to navy just as a missing one does.
  const own = { name: driver.status_driver_name, backgroundColor: driver.status_driver_color || navy };
  // as const keeps the icon names as literals, which the icon component's name type needs. Each
  // row has a style, even if undefined, so that all can be destructured alike below.
  const rows = [
    { icon: 'phone', label: 'Số điện thoại:', value: driver.phone || '-', style: styles.phone },
    { icon: 'truck', label: 'Xe phụ trách:', value: driver.vehicle_name || 'Chưa có xe', style: undefined },
    { icon: 'truck-check', label: 'Chuyến đã hoàn thành:', value: sampleListFigures.tripsDone, style: undefined },
  ] as const;

  // StatusBadge looks a code up in a table, so it is given a table with the single entry 'own'.
  // The double negation turns an empty name into false; a bare empty string would otherwise be
  // left as a child of the View.
  return (
    <Card>
      <View style={styles.head}>
        <Portrait url={driver.url} size={70} />
        <View style={styles.name}>
          <CardHead title={name} />
          {!!own.name && <StatusBadge statuses={{ own }} code="own" />}
        </View>
      </View>
      {rows.map(({ icon, label, value, style }) => (
        <RowContent
          key={label}
          iconleft={<MaterialCommunityIcons name={icon} size={16} color={ColorPalette.secondaryText} />}
          leftValue={label}
          rightValue={value}
          rightTextStyle={style}
          containerLeftStyle={styles.label}
        />
      ))}
      <DetailsLine onOpen={onOpen}>
        <ActiveSwitch label={`Hoạt động: ${name}`} status={driver.status} thumb="#FEEC80" onChange={onStatus} />
      </DetailsLine>
    </Card>
  );
}

/**
 * Labels stop at 70% of the width, which leaves room for the value beside them.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 4 },
  name: { flex: 1, gap: 6 },
  label: { gap: 6, maxWidth: '70%' },
  phone: { color: ColorPalette.linkBlue },
});
