/*
 * Draws the form in which a courier asks a sender for another COD amount, and shows the same
 * fields locked once a request has gone out. The component keeps no state: the code, the looked-up
 * bill, the form values and the handlers come from `request`. A bill code that is already given is
 * displayed read-only, otherwise `CodeField` writes to `bill.change` and the lookup follows the
 * typing. `action` selects the foot button's label and its handler by the same key, and `children`
 * sit between the amount and the dialog about an amount already agreed.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { CustomButton } from '@/components/buttons/CustomButton';
import { RetryButton } from '@/components/buttons/RetryButton';
import { CodeField } from '@/components/capture/CodeField';
import { figureOf } from '@/components/data/figures';
import { ClearableTextField } from '@/components/fields/ClearableTextField';
import { MyHeader } from '@/components/headers/MyHeader';
import { LabelValueRow } from '@/components/rows/LabelValueRow';
import { FormScreen } from '@/components/screen/FormScreen';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { localize } from '@/utils/localize';
import { amountField, numberWithDot, type Amount } from '@/utils/numbers';
import type { Request } from './useRequest';

type Props = Pick<ComponentProps<typeof MyHeader>, 'rightIcon' | 'onPressRight'> & {
  /**
   * Must come from `useRequest`, since the screen relies on its lookup, form and agreed question
   * belonging to the same bill.
   */
  request: Request;
  /** The COD amount before the request, if not the bill's own. */
  base?: Amount;
  /** What the button at the foot does. Without it there is none. */
  action?: 'send' | 'complete';
  /** What the sender has answered, and what follows from it. */
  children?: ReactNode;
};

/**
 * The keys have to match the handler names on `request`, because `action` indexes both. The texts
 * are looked up once, when the module loads.
 */
const titles = { send: localize('guiyeucau'), complete: 'Hoàn thành' };

/** What a courier of either brand asks of a sender: to be filled in, or as it was sent. */
export function RequestScreen({ request, base, action, children, ...header }: Props) {
  const { given, bill, sent, isBusy } = request;
  // `field` binds an input by name. For the amount, the props of `amountField` are spread after
  // it, so they win where both set the same one.
  const { form, field, change } = request.fields;
  // `sent` is filled from the start for an opened request, or after a successful send that stays
  // on the screen; from then on the reason and the amount are both locked.
  const editable = !sent;

  return (
    <FormScreen
      header={<MyHeader title={localize('gh1p')} {...header} />}
      footer={action && <CustomButton isSmall title={titles[action]} style={styles.action} onPress={request[action]} />}
      busy={isBusy}
    >
      {given ? (
        <ClearableTextField
          label={`${localize('mavandon')}:`}
          placeholder="Mã vận đơn"
          value={given}
          editable={false}
          style={styles.field}
        />
      ) : (
        <CodeField lookup={{ code: bill.code, change: bill.change }} />
      )}
      <ClearableTextField
        placeholder={localize('nhapnoidunggh1p')}
        numberOfLines={4}
        editable={editable}
        style={styles.field}
        {...field('reason')}
      />
      <LabelValueRow
        title={localize('codgoc')}
        value={figureOf(base === undefined ? bill.record : { CODAmt: base }, ({ CODAmt }) => numberWithDot(CODAmt))}
      />
      {request.lacksBill && <RetryButton onPress={() => bill.look()} />}
      <ClearableTextField
        label={localize('nhapgiacodmoi')}
        placeholder={localize('nhapgiacodmoi')}
        editable={editable}
        style={styles.field}
        {...field('amount')}
        {...amountField(form.amount, (amount) => change({ amount }))}
      />
      {children}
      <AgreeCancelDialog {...request.agreed.question} confirmText="Số tiền khác" />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ field: { width: '100%' }, action: { flex: 1 } });
