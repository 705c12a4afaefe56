/*
 * Turns the drivers of a trip into choices to tick, and the drivers named in a stored evaluation
 * into one line of text. The card and row below draw either of them: the rating view passes a
 * joined name with no handler, and a form can pass one choice per row with its own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TripEvaluation, TripToRate } from '@/api/transport/evaluations';
import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import { Picture } from '@/components/Picture';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { parseJson } from '@/utils/json';

/**
 * `code` identifies the driver and is not needed for drawing, so `DriverRow` leaves it out.
 */
export type DriverChoice = { code: string; name: string; isCheck: boolean; is_main: boolean };

/**
 * The main driver keeps the first place even when missing, with empty texts, because `is_main` is
 * read from the position. A second driver is added when there is one, and both start ticked.
 */
export const driverChoices = ({ main_user, sub_user }: TripToRate): DriverChoice[] =>
  [main_user, ...(sub_user ? [sub_user] : [])].map((user, index) => ({
    code: user?.profile?.user_code ?? '',
    name: user?.profile?.full_name ?? '',
    isCheck: true,
    is_main: index === 0,
  }));

/**
 * The text may hold null, one driver or a list. {"name":"A"} gives "A", and
 * [{"name":"A"},null,{"name":"B"}] gives "A, B", as an entry without a text for its name is
 * dropped.
 */
type Rated = { name?: string } | null;

/** An evaluation names one driver, or a list of them. */
export const ratedNames = ({ evaluated_by }: TripEvaluation) =>
  [parseJson<Rated | Rated[]>(evaluated_by)]
    .flat()
    .flatMap((driver) => (typeof driver?.name === 'string' ? driver.name : []))
    .join(', ');

export const DriversCard = ({ children }: { children: ReactNode }) => (
  <Card style={styles.card}>
    <Picture name="IconDriverPeople" size={50} />
    <View style={styles.drivers}>{children}</View>
  </Card>
);

/**
 * The label joins role and name, so a row can be found by either, as the tests do with the role.
 * Without `onCheck` the box has no press handler.
 */
export function DriverRow({ name, isCheck, is_main, onCheck }: Omit<DriverChoice, 'code'> & { onCheck?: () => void }) {
  const role = is_main ? 'Tài xế chính' : 'Tài xế phụ';
  return (
    <LabelledCheckbox label={`${role} ${name}`} checked={isCheck} onPress={onCheck}>
      <View style={styles.driver}>
        <Text>{role}</Text>
        <Text style={styles.name}>{name}</Text>
      </View>
    </LabelledCheckbox>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  drivers: { flex: 1, gap: 8 },
  driver: { flex: 1, paddingLeft: 10 },
  name: textStyle(16, 'semibold', 600, ColorPalette.black),
});
