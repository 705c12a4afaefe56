/*
 * Loads the party's guests on demand and gives the row that lists of them are drawn with. Calling
 * open asks the server, and only a reply with guests fills the state and opens the list. Calling
 * close hides it but leaves the guests in the state until the next such reply.
 */
import { useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { messageOf } from '@/api/client/rules';
import { getCheckinYep, type PartyGuestRecord } from '@/api/courier/party';
import { useAsk } from '@/components/data/useAction';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { showErrorMessage } from '@/utils/messages';

/** A list that is loaded anew at each opening. An empty one does not open. */
export function useGuestList(query: { is_check?: '1' }) {
  const [guests, setGuests] = useState<PartyGuestRecord[]>([]);
  const [isOpen, setOpen] = useState(false);

  const [open, isLoading] = useAsk(async () => {
    const reply = await getCheckinYep(query);
    // Missing data and an empty array are treated alike: the reply's message is shown, and neither
    // the guests nor the open state change.
    if (!reply.data?.length) return showErrorMessage(messageOf(reply));
    setGuests(reply.data);
    setOpen(true);
  });

  return { guests, isOpen, isLoading, open, close: () => setOpen(false) };
}

/**
 * The left text takes the spare width, so the right column keeps to the edge in head and guest
 * rows alike. The head style comes last and so wins over the plain one.
 */
export const GuestRow = ({ left, isHead, children }: { left?: string; isHead?: boolean; children: ReactNode }) => (
  <View style={styles.row}>
    <Text style={[styles.text, styles.left, isHead && styles.head]}>{left}</Text>
    <Text style={[styles.text, isHead && styles.head]}>{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    marginHorizontal: 14,
    borderBottomWidth: 1,
    borderColor: ColorPalette.divider,
  },
  text: textStyle(14, 'regular', 400, ColorPalette.primaryText),
  left: { flex: 1 },
  head: textStyle(14, 'medium', 600, ColorPalette.black),
});
