import { isValidElement, type ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { readable, textOf } from '@/utils/texts';
import { RowContent } from './RowContent';

export type InfoRow<Item> = {
  label: string;
  value: (item: Item) => ReactNode;
  /** The row is left out where this gives nothing. */
  when?: (item: Item) => unknown;
  style?: StyleProp<TextStyle> | ((item: Item) => StyleProp<TextStyle>);
};

type Props<Item> = {
  item: Item;
  rows: InfoRow<Item>[];
  /** Stands for a value that the record lacks. */
  missing?: string;
};

/** The facts of a record, from a table: label, value, when shown. */
export function InfoRows<Item>({ item, rows, missing = '-' }: Props<Item>) {
  const shown = rows.filter(({ when }) => !when || when(item));
  return shown.map(({ label, value, style }) => {
    const content = value(item);
    const isText = !isValidElement(content);
    return (
      <RowContent
        key={label}
        leftValue={label}
        rightValue={isText ? readable(wordsOf(content)) || missing : undefined}
        rightComponent={isText ? undefined : content}
        rightTextStyle={typeof style === 'function' ? style(item) : style}
      />
    );
  });
}

const wordsOf = (value: ReactNode) => [value].flat().map(textOf).filter(Boolean).join(', ');
