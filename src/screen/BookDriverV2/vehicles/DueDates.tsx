/*
 * Lists a vehicle's dated fields in one card, a row for each, with a pencil when the caller allows
 * editing. One constant list drives the rows, the dates read from the record and the type of the
 * edit callback, so these stay in step. The card holds no state: a press hands the field's name to
 * the caller, who decides what happens.
 */
import { StyleSheet, View } from 'react-native';

import type { VehicleRecord } from '@/api/transport/vehicles';
import { IconPress } from '@/components/buttons/IconPress';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { navy } from '../shared/ActionButton';
import { Subtitle } from '../shared/recordParts';

/**
 * `as const` keeps every `field` a literal, which lets it index a `VehicleRecord` and form the
 * union that `onEdit` accepts. A plain `string` would do neither.
 */
const dates = [
  { icon: 'truck', label: 'Ngày đăng kiểm gần nhất', field: 'exp_registration_at' },
  { icon: 'cog', label: 'Ngày bảo dưỡng gần nhất', field: 'exp_maintenance_at' },
  { icon: 'shield-check', label: 'Ngày bảo hiểm', field: 'exp_insurance_at' },
] as const;

type Props = { vehicle?: VehicleRecord; onEdit?: (field: (typeof dates)[number]['field']) => void };

/**
 * The rows stand even without a vehicle, and a date whose text comes out empty shows a dash.
 */
export const DueDates = ({ vehicle, onEdit }: Props) => (
  <Card>
    {dates.map(({ icon, label, field }) => (
      <View key={field} style={styles.row}>
        <MaterialCommunityIcons name={icon} size={26} color={navy} />
        <View style={styles.texts}>
          <Text style={styles.label}>{label}</Text>
          <Subtitle>{dayText(vehicle?.[field]) || '-'}</Subtitle>
        </View>
        {onEdit && (
          <IconPress label={`Sửa ${label.toLowerCase()}`} onPress={() => onEdit(field)}>
            <MaterialCommunityIcons name="pencil" size={20} color={ColorPalette.linkBlue} />
          </IconPress>
        )}
      </View>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  texts: { flex: 1 },
  label: { fontSize: 13, color: ColorPalette.secondaryText },
});
