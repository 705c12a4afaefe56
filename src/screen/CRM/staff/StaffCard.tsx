/*
 * Holds what the staff cards and the staff page have in common: the line with picture, name and
 * status, and three label rows for the facts below it. The name line copes by itself with a
 * picture that is absent or fails. The rows are plain objects, so a screen can place them among
 * its own or spread one and change its label.
 */
import { Image } from 'expo-image';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { InfoRow } from '@/components/rows/InfoRows';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { isWebAddress } from '@/platform/links';
import { numberWithCommasDotTMS, type Amount } from '@/utils/numbers';
import { storedFile } from '@/utils/storedFile';
import { employeeText } from '../shared/texts';

/**
 * The keys are the status codes as they arrive. `unknown` draws text, ground and border in one
 * colour, so the badge keeps its place without showing a readable word.
 */
const statuses = {
  Active: { name: 'Đang làm việc', color: '#08969B', backgroundColor: '#B7F5ED', borderColor: ColorPalette.fresh },
  Leave_of_Absence: {
    name: 'Đang nghỉ phép',
    color: '#D46A08',
    backgroundColor: ColorPalette.underwayBackground,
    borderColor: ColorPalette.underway,
  },
  Inactive: { name: 'Đã nghỉ việc', color: '#cf1322', backgroundColor: '#fff1f0', borderColor: '#ffa39e' },
  unknown: { name: 'Đang làm việc', color: '#B7F5ED', backgroundColor: '#B7F5ED', borderColor: '#B7F5ED' },
};

type Props = { code?: string; name?: string; status?: string; avatar?: string; standIn?: ReactNode };

/** The first lines of a card. `standIn` takes the place of a picture that is missing or does not load. */
export function StaffName({ code, name, status, avatar, standIn }: Props) {
  const [broken, setBroken] = useState<string>();
  return (
    <View style={styles.line}>
      {avatar && avatar !== broken ? (
        <Image
          accessibilityLabel=""
          source={isWebAddress(avatar) ? avatar : storedFile(avatar)}
          style={styles.avatar}
          onError={() => setBroken(avatar)}
        />
      ) : (
        standIn
      )}
      <View style={styles.texts}>
        <Text style={styles.name}>
          {code} - {name}
        </Text>
        <StatusBadge statuses={statuses} code={status} />
      </View>
    </View>
  );
}

/**
 * Each shared row names only the fields it reads, all optional, so it fits any member type that
 * has them, including a partial record.
 */
export const branchRow: InfoRow<{ org_name?: string }> = { label: 'Chi nhánh:', value: (member) => member.org_name };
export const managerRow: InfoRow<{ parent_code?: string; parent_name?: string }> = {
  label: 'Quản lý bởi:',
  value: (member) => employeeText(member.parent_code, member.parent_name),
};
/**
 * A missing, null or empty KPI is formatted as 0, so the row does not stay blank.
 */
export const kpiRow: InfoRow<{ kpi?: Amount }> = {
  label: 'KPI (VNĐ):',
  value: (member) => numberWithCommasDotTMS(member.kpi || 0),
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 4 },
  avatar: { width: 56, height: 56, borderRadius: 28 },
  texts: { flex: 1, gap: 4 },
  name: textStyle(15, 'semibold', 600, ColorPalette.Neutral_2_1),
});
