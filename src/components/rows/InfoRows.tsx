import { Fragment, isValidElement, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { HorizontalSeparator } from './HorizontalSeparator';
import { textOf } from '@/utils/texts';
import { RowContent } from './RowContent';

export type InfoRow<Item> = {
  label: string;
  value: (item: Item) => ReactNode;
  /** The row is left out where this gives nothing. */
  when?: (item: Item) => unknown;
  /** Stands before the label. */
  labelIcon?: ComponentProps<typeof MaterialCommunityIcons>['name'];
  /** Stands before the value. */
  icon?: ReactNode;
  /** The text stands below its label, as wide as the card. */
  isLong?: boolean;
  /** A line parts it from the row above. */
  isParted?: boolean;
  /** Shown for a missing value, in place of the card's usual text. */
  missing?: string;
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
  return shown.map(({ label, labelIcon, value, icon, style, isLong, isParted, missing: standIn = missing }) => {
    const content = value(item);
    const text = isValidElement(content) ? undefined : wordsOf(content);
    const isParagraph = isLong && !!text;
    const look = typeof style === 'function' ? style(item) : style;
    return (
      <Fragment key={label}>
        {isParted && <HorizontalSeparator wrapperStyle={styles.line} />}
        <RowContent
          iconleft={labelIcon && <MaterialCommunityIcons name={labelIcon} size={16} style={styles.labelIcon} />}
          leftValue={label}
          rightValue={text || standIn}
          rightComponent={isParagraph ? <></> : isValidElement(content) ? content : undefined}
          iconRight={(text || isValidElement(content)) && icon}
          rightTextStyle={look}
        />
        {isParagraph && <Text style={[styles.paragraph, look]}>{text}</Text>}
      </Fragment>
    );
  });
}

const wordsOf = (value: ReactNode) => [value].flat().map(textOf).filter(Boolean).join(', ');

const styles = StyleSheet.create({
  line: { marginVertical: 4, borderTopColor: ColorPalette.borderDCE0E4 },
  labelIcon: { marginRight: 6, color: ColorPalette.secondaryText },
  paragraph: textStyle(14, 'regular', 400, ColorPalette.black),
});
