import Trash from 'lucide-react-native/icons/trash';
import { useState, type ComponentType, type ReactElement, type ReactNode } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { PressBase } from '@/components/buttons/PressBase';
import { useAction } from '@/components/data/useAction';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { Card } from '@/components/rows/Card';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { Screen } from '@/components/screen/Screen';
import { ConfirmDialog } from '@/components/sheets/ConfirmDialog';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { showErrorMessage } from '@/utils/messages';
import type { Amount } from '@/utils/numbers';
import { useBranchCheck } from './branch';
import { LineSheet, type LineField } from './LineSheet';
import { StatementScreenStyles as shared } from './StatementScreenStyles';

/** In what the screens that make or correct a statement differ. */
export type EditorKind<Line, Name extends string> = {
  title: string;
  billOf: (line: Line) => string;
  /** Stands before the code of the bill. */
  prefix?: string;
  Facts: ComponentType<{ line: Line }>;
  sheetTitle: string;
  fields: LineField<Name>[];
};

type Props<Line, Name extends string> = {
  kind: EditorKind<Line, Name>;
  head?: ReactElement;
  lines: Line[];
  /**
   * Without it lines cannot be pressed. Their sheet stays, with what was typed, when this fails. `line` is as it was when
   * that opened.
   */
  onChange?: (bill: string, texts: Record<Name, string>, line: Line) => unknown;
  /** Without it they have no bin. */
  onRemove?: (bill: string) => void;
  /** Is said in place of changing or removing. */
  refusal?: string;
  /** Asks again for lines that did not come. */
  retry?: () => void;
  footer?: ReactNode;
  busy?: boolean;
};

/** The bills of a statement: a press corrects the figures of one, its bin removes it. */
export function StatementEditor<Line extends Partial<Record<Name, Amount>>, Name extends string>({
  kind,
  head,
  lines,
  onChange,
  onRemove,
  refusal,
  retry,
  footer,
  busy,
}: Props<Line, Name>) {
  useBranchCheck();
  const [open, setOpen] = useState<{ line: Line; to: 'change' | 'remove' }>();
  const close = () => setOpen(undefined);
  const begin = (line: Line, to: 'change' | 'remove') => (refusal ? showErrorMessage(refusal) : setOpen({ line, to }));
  const bill = open ? kind.billOf(open.line) : '';

  const [save, isSaving] = useAction(async (_, texts: Record<Name, string>) => {
    if (open) await onChange?.(bill, texts, open.line);
    close();
  });

  return (
    <Screen
      header={<HeaderBar title={kind.title} />}
      background={ColorPalette.background}
      footer={footer}
      busy={busy || isSaving}
    >
      <FlatList
        data={lines}
        tabIndex={0}
        contentContainerStyle={styles.list}
        ListHeaderComponent={head}
        ListFooterComponent={retry && <NoAnswerView onRetry={retry} />}
        renderItem={({ item: line }) => (
          <Card>
            <PressBase style={shared.body} onPress={onChange && (() => begin(line, 'change'))}>
              <Text style={[shared.title, styles.title]}>
                {kind.prefix}
                {kind.billOf(line)}
              </Text>
              <kind.Facts line={line} />
            </PressBase>
            {onRemove && (
              <IconPress label={`Xoá ${kind.billOf(line)}`} style={styles.bin} onPress={() => begin(line, 'remove')}>
                <Trash size={20} color={ColorPalette.red} />
              </IconPress>
            )}
          </Card>
        )}
      />
      {open?.to === 'change' && (
        <LineSheet
          title={kind.sheetTitle}
          bill={bill}
          fields={kind.fields}
          line={open.line}
          onSave={save}
          onClose={close}
        />
      )}
      <ConfirmDialog
        visible={open?.to === 'remove'}
        title="Chú ý"
        text="Xác nhận xóa ?"
        onClose={close}
        onConfirm={() => {
          close();
          onRemove?.(bill);
        }}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  list: { padding: 12, gap: 10 },
  title: { marginRight: 36 },
  bin: { position: 'absolute', top: 0, right: 0 },
});
