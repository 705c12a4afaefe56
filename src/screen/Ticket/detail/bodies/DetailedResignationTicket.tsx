/*
 * Shows a resignation ticket: the reason, the commitments, one button for each department that
 * must clear the employee, and the total to be paid or owed. A button takes its look from whether
 * that department has cleared, and leads to the screen with its details. The last sign-off, by the
 * head of the branch or section, joins the list only once the departments shown have all cleared.
 */
import { StyleSheet, View } from 'react-native';

import type { TicketOf } from '@/api/tickets/tickets';
import type { ResignationValues } from '@/api/tickets/ticketValues';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { RowContent } from '@/components/rows/RowContent';
import { Text } from '@/components/text';
import { RESIGNATION_COMMITMENTS, RESIGNATION_TICKET_ROLE, type ClearingDepartment } from '@/constants/tickets';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { numberWithCommas } from '@/utils/numbers';
import { clearanceTotal, hasCleared } from '../../shared/clearance';
import { TicketDetailStyles } from '../../shared/TicketDetailStyles';

type Props = { ticketData: TicketOf<'resignation'> };

const rows: InfoRow<ResignationValues>[] = [
  { label: 'Lý do nghỉ việc:', value: (values) => values.pm_type_name },
  { label: 'Ghi chú thêm:', value: (values) => values.pm_value },
];

/**
 * Worked out once, when the module loads. A department marked isHide gets no button here and is
 * not waited for before the final sign-off appears either.
 */
const departments = Object.values(RESIGNATION_TICKET_ROLE).filter(({ isHide }) => !isHide);

export function DetailedResignationTicket({ ticketData }: Props) {
  // Stays undefined when the ticket has no values, so that the total can show "-" instead of an
  // amount that was never worked out. The rows get an empty object in that case.
  const values = ticketData.include?.ticket_values?.[0];

  return (
    <>
      <InfoRows item={values ?? {}} rows={rows} />
      {RESIGNATION_COMMITMENTS.map((commitment) => (
        <View key={commitment} style={styles.commitment}>
          <MaterialCommunityIcons name="checkbox-marked" size={20} color="black" />
          <Text style={[TicketDetailStyles.text, TicketDetailStyles.wide]}>{commitment}</Text>
        </View>
      ))}
      {departments.map((department) => (
        <Clearance key={department.id} name={department.name} department={department} ticketData={ticketData} />
      ))}
      {departments.every((department) => hasCleared(department, values)) && (
        <Clearance
          name="Giám đốc CN/Trưởng bộ phận"
          department={RESIGNATION_TICKET_ROLE.final}
          ticketData={ticketData}
        />
      )}
      <RowContent
        leftValue="Tổng chi trả/nợ (VNĐ):"
        rightValue={values ? numberWithCommas(clearanceTotal(values)) : '-'}
        rightTextStyle={styles.total}
      />
    </>
  );
}

/**
 * `as const` keeps the icon names as literal types, which a plain string type would lose on the
 * way to the icon's name property.
 */
const pending = { icon: 'minus', color: ColorPalette.Neutral_2_2, background: '#f3f3f3' } as const;
const cleared = { icon: 'check', color: ColorPalette.goodDark, background: '#e5f9ec' } as const;

/**
 * The name is passed apart from the department because the final sign-off is shown under a title
 * of its own. The department's id goes along as departmentType, which tells the next screen whose
 * part of the clearance was pressed.
 */
function Clearance({ name, department, ticketData }: Props & { name: string; department: ClearingDepartment }) {
  const { icon, color, background } = hasCleared(department, ticketData.include?.ticket_values?.[0])
    ? cleared
    : pending;

  return (
    <ButtonRow
      title={name}
      textStyle={{ color }}
      color={background}
      style={styles.clearance}
      leftIcon={<MaterialCommunityIcons name={icon} size={20} color={color} />}
      rightIcon={<MaterialCommunityIcons name="chevron-right" size={20} color={color} />}
      onPress={() => navigate('AdditionalResignationInfo', { ticketData, departmentType: department.id })}
    />
  );
}

const styles = StyleSheet.create({
  commitment: { flexDirection: 'row', gap: 8, marginVertical: 4 },
  clearance: { flex: undefined, marginVertical: 2 },
  total: { fontSize: 16, fontWeight: '600' },
});
