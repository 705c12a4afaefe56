/*
 * Wraps fields in a bottom sheet with an optional row of buttons. The remaining props go to the
 * sheet unchanged, and the buttons sit inside the form marker, which is left out along with them
 * when there are none.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { SendsForm } from '@/components/fields/marks';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { ButtonsRow } from '../shared/ActionButton';

type Props = { visible: boolean; title: string; onClose: () => void; buttons?: ReactNode; children: ReactNode };

/** A small form above the trip. */
export const FormSheet = ({ buttons, children, ...sheet }: Props) => (
  <ModalListLocation {...sheet} style={styles.form}>
    {children}
    {buttons && (
      <SendsForm>
        <ButtonsRow>{buttons}</ButtonsRow>
      </SendsForm>
    )}
  </ModalListLocation>
);

const styles = StyleSheet.create({ form: { gap: 12, paddingTop: 8, paddingHorizontal: 16, paddingBottom: 16 } });
