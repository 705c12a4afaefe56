import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '@/components/text';
import { looks, type Look } from './looks';
import { useMark } from './marks';

export type FrameProps = {
  look: keyof typeof looks;
  label?: string;
  required?: boolean;
  isError?: boolean;
  textError?: string;
  infoText?: string;
  /** Colours of the edge that differ from the look's. */
  edge?: Partial<Look['edge']>;
  /** For the whole field, with its label and messages. */
  style?: StyleProp<ViewStyle>;
};

type Props = FrameProps & {
  boxStyle?: StyleProp<ViewStyle>;
  isActive?: boolean;
  isEmpty?: boolean;
  isReadOnly?: boolean;
  /** Whether an icon stands at the right end. A hint has to end before it. */
  hasIcon?: boolean;
  children: ReactNode;
};

/** What all fields have in common: a label, a box, and below it what is wrong and what is worth knowing. */
export function Frame({ isActive, isEmpty, isReadOnly, isError, textError, infoText, ...props }: Props) {
  const place = useMark(isError);
  const look = looks[props.look];
  const edge = { ...look.edge, ...props.edge };
  const colour = (isActive && edge.active) || (isError && edge.error) || undefined;
  const readOnly = isReadOnly && look.readOnly;
  const isOnEdge = look.labelPlace === 'edge';
  /** While the box is empty, the label is its hint. */
  const isHint = isOnEdge && isEmpty && !isActive;

  const label = !!props.label && (
    <Text
      numberOfLines={isOnEdge ? 1 : undefined}
      style={[
        styles.label,
        look.label,
        isHint && [look.text, { color: look.placeholder }, props.hasIcon && { paddingRight: 0 }],
        colour && { color: colour },
      ]}
    >
      {props.label}
      {props.required && <Text style={{ color: look.mark.color }}>{look.mark.text}</Text>}
    </Text>
  );

  return (
    <View ref={place} style={[isOnEdge && styles.roomForLabel, props.style]}>
      {look.labelPlace === 'above' && label}
      <View style={[look.box, { borderColor: colour ?? edge.rest }, readOnly, props.boxStyle]}>
        {look.labelPlace === 'inside' && label}
        <View style={styles.row}>{props.children}</View>
        {isOnEdge && label && (
          <View style={[styles.hint, isHint ? props.hasIcon && styles.beforeIcon : styles.onEdge]}>
            {!isHint && <View style={[styles.gap, { backgroundColor: look.box.backgroundColor }, readOnly]} />}
            {label}
          </View>
        )}
      </View>
      {isError && (!!textError || look.keepsErrorLine) && (
        <Text role="alert" style={[look.message, { color: look.error }]}>
          {textError}
        </Text>
      )}
      {!!infoText && <Text style={[look.message, { color: look.info }]}>{infoText}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  roomForLabel: { paddingTop: 8 },
  label: { flexShrink: 0 },
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  hint: { position: 'absolute', top: 0, left: 0, maxWidth: '100%', pointerEvents: 'none' },
  beforeIcon: { right: 33 },
  /** Its middle lies on the edge. Within a view as low as the edge, a phone would cut the label off. */
  onEdge: { left: 10, maxWidth: '90%', paddingHorizontal: 4, transform: [{ translateY: '-50%' }] },
  /** Interrupts the edge behind the label, and little more than the edge. */
  gap: { position: 'absolute', top: '50%', right: 0, left: 0, height: 3, marginTop: -1.5 },
});
