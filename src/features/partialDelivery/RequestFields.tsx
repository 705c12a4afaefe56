/*
 * Keeps the new COD amount and the reason of a request, and draws their fields beside the bill and
 * the former amount. The caller makes the form with `useRequestForm` and passes it in, so it can
 * check and send what was typed. `byErrorMessage` stands apart from the fields: it rewords a
 * refused lookup.
 */
import { StyleSheet } from 'react-native';

import type { PartialDeliveryRequest } from '@/api/courier/partialDeliveries';
import { ClearableTextField } from '@/components/fields/ClearableTextField';
import { useForm } from '@/components/fields/useForm';
import { LabelValueRow } from '@/components/rows/LabelValueRow';
import { localize } from '@/utils/localize';
import { numberWithCommasChange, numberWithDot, type Amount } from '@/utils/numbers';
import { Refusal } from '@/utils/refusal';
import { required } from '@/utils/rules';

/** What a courier asks of the sender: empty, or as it was sent. */
export const useRequestForm = (sent?: PartialDeliveryRequest) =>
  useForm(
    { amount: String(sent?.cod_request ?? ''), reason: sent?.description ?? '' },
    { amount: required, reason: required },
  );

/** The service has a text of its own for the lookup of a bill on these screens. */
export function byErrorMessage(error: unknown): never {
  // Other errors, such as a lost connection, have no reply to read and go on unchanged.
  if (!(error instanceof Refusal)) throw error;
  const { ErrorMessage } = error.reply;
  // The new refusal keeps the reply, so code that looks at its status still can. Without a usable
  // text, be it missing, empty or no string, the first refusal is thrown as it came.
  throw typeof ErrorMessage === 'string' && ErrorMessage ? new Refusal(ErrorMessage, error.reply) : error;
}

type Props = {
  /** The bill, unless the courier looks it up. */
  code?: string;
  request: ReturnType<typeof useRequestForm>;
  /** The COD amount before the request. */
  base?: Amount;
  /**
   * Locks the reason and the amount; the bill's code can't be edited in either case.
   */
  editable: boolean;
};

export function RequestFields({ code, request: { form, field, change }, base, editable }: Props) {
  // In the amount field `value` and `onChangeText` must come after the spread of
  // `field('amount')`, or its own would replace them. The text is formatted for display and
  // converted back by `numberWithCommasChange` before it is stored. An empty amount skips the
  // formatting and stays empty, while a sent amount of 0 is the text '0' and is formatted.
  return (
    <>
      {!!code && (
        <ClearableTextField
          label={`${localize('mavandon')}:`}
          placeholder="Mã vận đơn"
          value={code}
          editable={false}
          style={styles.field}
        />
      )}
      <ClearableTextField
        placeholder={localize('nhapnoidunggh1p')}
        numberOfLines={4}
        editable={editable}
        style={styles.field}
        {...field('reason')}
      />
      <LabelValueRow title={localize('codgoc')} value={numberWithDot(base)} />
      <ClearableTextField
        label={localize('nhapgiacodmoi')}
        placeholder={localize('nhapgiacodmoi')}
        keyboardType="number-pad"
        editable={editable}
        style={styles.field}
        {...field('amount')}
        value={form.amount && numberWithDot(form.amount)}
        onChangeText={(typed) => change({ amount: numberWithCommasChange(typed) })}
      />
    </>
  );
}

const styles = StyleSheet.create({ field: { width: '100%' } });
