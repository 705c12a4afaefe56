/*
 * Draws the inputs of a report and hands each change back to the form, which the caller holds; the
 * search text is the only state kept here. What is asked for follows from the kind of report and
 * the chosen case. A kind without an appointment label lets the courier choose the type first, a
 * case marked `isOther` brings the appointment, and the case whose value equals `amountCase`
 * brings the amount.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { DateTimeSheet } from '@/components/calendar/DateTimeSheet';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { IconRadioOff } from '@/components/icons/IconRadioOff';
import { IconRadioOn } from '@/components/icons/IconRadioOn';
import { Card } from '@/components/rows/Card';
import { SheetField } from '@/components/sheets/SheetField';
import { Text } from '@/components/text';
import { FONTS } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { amountField } from '@/utils/numbers';
import { ReasonField } from './ReasonField';
import { asksAmount } from './report';
import type { ReportForm } from './useReport';

/**
 * The order here is the order of the radio buttons. `as const` keeps the codes as literals and not
 * just strings, which `chooseType` needs for its `DoStatus`.
 */
const types = [
  { type: '02', name: 'Trả hàng', appointment: 'Hẹn giờ trả hàng' },
  { type: '01', name: 'Lấy hàng', appointment: 'Hẹn giờ lấy hàng' },
] as const;

/** What happened, and what the case asks for besides. */
export function ReportFields({ form }: { form: ReportForm }) {
  const { report, kind, change, cases, errorOf } = form;
  const { delayCase, appointment, amount } = report;
  const searchState = useState('');
  // Taken anew on each render, as the start of the sheet and its lower limit. A report begun at
  // 10:00 and rendered at 10:05 has an appointment that is already over, so the sheet starts at
  // 10:05 and not below its own minimum. With `takesPast` it keeps 10:00 and has no minimum.
  const now = new Date();

  // A refused time brings its reason as a message and leaves the earlier appointment in the
  // report. A kind without `refusalOf` takes what the sheet gives.
  function appoint(time: Date) {
    const refusal = kind.refusalOf?.(time);
    if (refusal) showErrorMessage(refusal);
    else change({ appointment: time });
  }

  // The appointment and the amount don't exclude each other, as each has its own condition. The
  // amount is shown by the same `asksAmount` that `reportRules` uses, so a field that is not on
  // the screen can't keep the report from being valid.
  return (
    <Card style={styles.card}>
      {!kind.appointmentLabel && <TypeChoice form={form} />}
      <ReasonField
        label={kind.caseLabel}
        options={cases}
        value={delayCase}
        onPick={(chosen) => change({ delayCase: chosen })}
        searchState={searchState}
        searchAs={kind.searchAs}
        {...errorOf('delayCase')}
      />
      {delayCase?.isOther && (
        <SheetField
          look="bordered"
          label={kind.appointmentLabel ?? types.find(({ type }) => type === report.type)!.appointment}
          placeholder={localize('chonthoigian')}
          value={dayText(appointment.getTime(), 'HH:mm DD/MM/YY')}
        >
          {(sheet) => (
            <DateTimeSheet
              {...sheet}
              value={kind.takesPast || appointment > now ? appointment : now}
              min={kind.takesPast ? undefined : now}
              onPick={appoint}
            />
          )}
        </SheetField>
      )}
      {asksAmount(report) && (
        <LabelledInput
          label={localize('nhapsotien')}
          placeholder={localize('nhapsotien')}
          {...amountField(amount, (digits) => change({ amount: digits }))}
          {...errorOf('amount')}
        />
      )}
    </Card>
  );
}

/**
 * Pressing the type that is already chosen changes nothing. Another type also clears the chosen
 * case, because `chooseType` knows that the cases belong to their type.
 */
function TypeChoice({ form: { report, chooseType } }: { form: ReportForm }) {
  return (
    <>
      <Text style={styles.title}>Loại sự cố</Text>
      <View role="radiogroup" aria-label="Loại sự cố" style={styles.types}>
        {types.map(({ type, name }) => (
          <PressBase
            key={type}
            role="radio"
            label={name}
            checked={type === report.type}
            style={styles.type}
            onPress={() => chooseType(type)}
          >
            {type === report.type ? <IconRadioOn /> : <IconRadioOff />}
            <Text style={styles.name}>{name}</Text>
          </PressBase>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  title: FONTS.h6,
  types: { flexDirection: 'row', gap: 10 },
  type: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  name: { ...FONTS.font, flexShrink: 1 },
});
