import { useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Changing } from '@/api/client/engine';
import { PressBase } from '@/components/buttons/PressBase';
import { PagedList, type PagedListProps } from '@/components/data/PagedList';
import { useAction, useAsk } from '@/components/data/useAction';
import { rowIn, useChange } from '@/components/data/useChange';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { Card } from '@/components/rows/Card';
import type { InfoRow } from '@/components/rows/InfoRows';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { ReasonSheet } from '@/components/sheets/ReasonSheet';
import { Text } from '@/components/text';
import type { Employee } from '@/features/employee/useEmployee';
import { useCourier, type CourierUserRecord } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { ActionButton, QrAction, type ButtonLook } from './parts';
import { StatementScreenStyles as shared } from './StatementScreenStyles';
import { TransferSheet } from './TransferSheet';

export type Step = 'transfer' | 'close' | 'receive' | 'reject';

/** `text` is the code of whom a statement is transferred to, or the reason for which it is rejected. */
export type Move = { step: Step; code: string; text: string };

type Send = <Body, Reply>(operation: Changing<[Body], Reply>, body: Body) => Promise<Reply | undefined>;

/** In what the statements of cash and of documents differ. */
export type StatementKind<Row> = {
  empty: string;
  codeOf: (row: Row) => string;
  Face: ComponentType<{ row: Row }>;
  stateOf: (row: Row) => string | undefined;
  /** How much is in it: whoever takes a step answers for that. */
  amounts: InfoRow<Row>[];
  isIndented?: (row: Row) => boolean;
  open: (row: Row) => void;
  /** How a statement is paid, where it is due. */
  paymentOf?: (row: Row) => (() => void) | undefined;
  stepsOf: (row: Row, partnerId?: string) => Step[];
  buttons: Record<Step, ButtonLook>;
  /** With a `reason`, the question has a field of that name. */
  questions: Record<Exclude<Step, 'transfer'>, { title: string; text: string; reason?: string }>;
  refusesOwnCode?: boolean;
  /** Answers what to tell the courier. */
  send: (send: Send, move: Move, courier: CourierUserRecord) => Promise<string | undefined>;
};

type Props<Row> = {
  kind: StatementKind<Row>;
  list: PagedListProps<Row>['list'] & {
    reload: () => void;
    current: () => Promise<Row[] | undefined>;
    isStale: boolean;
  };
  /** To whom statements are transferred. */
  receiver: Employee;
  /** Replaces loading the list anew after a step. */
  onMoved?: () => void;
};

/** Statements, each with the steps that its state allows. */
export function StatementList<Row extends object>({ kind, list, receiver, onMoved }: Props<Row>) {
  const courier = useCourier();
  const [asked, setAsked] = useState<Move & { row: Row }>();
  const [sent, setSent] = useState<Step>();
  const close = () => setAsked(undefined);
  const question = asked && asked.step !== 'transfer' ? kind.questions[asked.step] : undefined;

  const { change, decide } = useChange<Row>({
    read: rowIn(list.current, kind.codeOf),
    restsOn: kind.stateOf,
    rows: kind.amounts,
  });
  const [send, isSending] = useAction(async (_, move?: typeof asked) => {
    if (!move || !courier) return;
    setSent(move.step);
    if (!question?.reason) close(); // a typed reason outlasts a failure
    showSuccessMessage(await kind.send((operation, body) => change(operation, () => [body], move.row), move, courier));
    close();
    (onMoved ?? list.reload)();
  });
  // The code asks for the amount that is shown.
  const [begin, isBeginning] = useAsk(({ leave }, row: Row, pay: () => void) => decide(row, async () => leave(pay)));

  function card(row: Row) {
    const steps = kind.stepsOf(row, courier?.partnerId);
    const pay = kind.paymentOf?.(row);
    return (
      <Card style={kind.isIndented?.(row) && styles.indented}>
        <PressBase style={shared.body} onPress={() => kind.open(row)}>
          <kind.Face row={row} />
        </PressBase>
        {pay && <QrAction disabled={list.isStale} onPress={() => begin(row, pay)} />}
        {steps.length > 0 && (
          <View style={shared.buttons}>
            {steps.map((step) => (
              <ActionButton
                key={step}
                {...kind.buttons[step]}
                disabled={list.isStale} // it may have been passed on or paid
                onPress={() => setAsked({ row, step, code: kind.codeOf(row), text: '' })}
              />
            ))}
          </View>
        )}
      </Card>
    );
  }

  return (
    <>
      <PagedList list={list} empty={kind.empty} renderItem={card} />
      <TransferSheet
        statement={asked?.step === 'transfer' ? asked.code : undefined}
        employee={receiver}
        refuses={kind.refusesOwnCode ? courier?.partnerId : undefined}
        onSend={(text) => send(asked && { ...asked, text })}
        onClose={close}
      />
      {asked && question?.reason ? (
        <ReasonSheet
          visible
          title={question.title}
          label={question.reason}
          reason={asked.text}
          setReason={(text) => setAsked({ ...asked, text })}
          confirmText="Đồng ý"
          onConfirm={() => send(asked)}
          onClose={close}
        >
          <Text style={shared.value}>{question.text}</Text>
        </ReasonSheet>
      ) : (
        question && <AgreeCancelDialog {...question} visible onClose={close} onConfirm={() => send(asked)} />
      )}
      <LoadingOverlay isLoading={isBeginning} />
      <LoadingOverlay
        isLoading={isSending}
        textcustom={sent === 'transfer' ? localize('dangchuyenbangke') : undefined}
      />
    </>
  );
}

const styles = StyleSheet.create({ indented: { alignSelf: 'flex-end', width: '85%' } });
