import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { TicketDetailStyles } from './TicketDetailStyles';

type Props = { title: string; text?: string; onClose: () => void; children?: ReactNode };

/** What a card has no room for: a long text, or a few rows. */
export const TextSheet = ({ text, children, ...sheet }: Props) => (
  <ModalListLocation {...sheet} visible style={styles.content}>
    {!!text && <Text style={TicketDetailStyles.text}>{text}</Text>}
    {children}
  </ModalListLocation>
);

const styles = StyleSheet.create({ content: { minHeight: 250, gap: 8, paddingHorizontal: 16, paddingBottom: 24 } });
