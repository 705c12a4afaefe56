/*
 * Shows the details of one vehicle position as labelled rows, with a button that leads to its
 * history. The rows are computed from the record on each render, and the sheet holds no state.
 * Whoever renders it decides when it is open by mounting it.
 */
import { StyleSheet } from 'react-native';

import type { VehiclePositionRecord } from '@/api/transport/vehiclePositions';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { RowContent } from '@/components/rows/RowContent';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { ActionButton } from '../shared/ActionButton';
import { Line } from '../shared/Section';
import { carStatus, nextWarehouse } from './partners';

/**
 * Gives icon, label and value for each row. The labels serve as React keys and must differ; the
 * icons may repeat, as the truck does.
 */
function rowsOf(position: VehiclePositionRecord) {
  // Only the first trip and the first vehicle count. An absent or empty list leaves them
  // undefined, and their rows show "-".
  const { transport: [trip] = [], vehicle: [vehicle] = [], Address, CarStatus, OperateDate } = position;
  // The status is compared with undefined because 0 is a real code: a test for truth would show
  // "-" for a moving vehicle.
  return [
    ['barcode', ' Mã chuyến:', trip ? trip.transport_trip_code : '-'],
    ['routes', ' Tuyến:', trip ? trip.routing_road?.routing_road_name : '-'],
    ['truck-outline', ' Loại xe:', vehicle ? vehicle.type?.type_name : '-'],
    ['truck-outline', ' Romooc:', trip ? trip.romooc_number : '-'],
    ['warehouse', ' Kho sắp đến:', nextWarehouse(position)],
    ['map-marker-outline', ' Vị trí:', Address || '-'],
    ['speedometer', ' Trạng thái xe:', CarStatus === undefined ? '-' : carStatus[CarStatus]?.text],
    ['clock-outline', ' Thời gian gửi dữ liệu:', OperateDate],
  ] as const;
}

type Props = { heading?: string; position: VehiclePositionRecord; onHistory: () => void; onClose: () => void };

export const PositionSheet = ({ heading, position, onHistory, onClose }: Props) => (
  <ModalListLocation visible title="Chi tiết vị trí xe" onClose={onClose} style={styles.body}>
    <Text style={styles.heading}>{heading}</Text>
    {rowsOf(position).map(([icon, label, value]) => (
      <RowContent
        key={label}
        iconleft={<MaterialCommunityIcons name={icon} size={18} color={ColorPalette.Neutral_2_3} style={styles.icon} />}
        leftValue={label}
        rightValue={value}
      />
    ))}
    <Line>
      <ActionButton title="Lịch sử hành trình" tone="dark" onPress={onHistory} />
    </Line>
  </ModalListLocation>
);

const styles = StyleSheet.create({
  body: { gap: 8, padding: 16, paddingTop: 0 },
  heading: textStyle(20, 'medium', 500, ColorPalette.Neutral_2_1),
  icon: { marginRight: 6 },
});
