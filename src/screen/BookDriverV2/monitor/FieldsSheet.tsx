/*
 * Puts the fields it is given into a sheet with one button below them. `onDone` is taken out for
 * that button, and the other props go on to `ModalListLocation`, so finishing and closing stay
 * separate.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { ActionButton } from '../shared/ActionButton';
import { Line } from '../shared/Section';

type Props = { visible: boolean; title: string; onClose: () => void; onDone: () => void; children: ReactNode };

/** A question to a tracker. It stays open until its screen closes it. */
export const FieldsSheet = ({ onDone, children, ...sheet }: Props) => (
  <ModalListLocation {...sheet} style={styles.body}>
    {children}
    <Line>
      <ActionButton title="Hoàn tất" onPress={onDone} />
    </Line>
  </ModalListLocation>
);

const styles = StyleSheet.create({ body: { gap: 10, padding: 16, paddingTop: 8 } });
