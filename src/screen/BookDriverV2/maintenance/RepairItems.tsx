/*
 * Shows the repair items of a ticket and lets an editable one gain or lose them. Items of a new
 * ticket exist only in the draft and are removed at once, while a stored item is deleted through
 * the ticket after a confirmation. Both kinds are added through the same picker.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RepairRule } from '@/api/transport/maintenances';
import type { Options } from '@/components/data/useOptions';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { formatCurrency } from '@/utils/numbers';
import { CardButton } from '../shared/CardButton';
import { CardHead } from '../shared/CardHead';
import { RemovalQuestion } from './parts';
import { RulePicker } from './RulePicker';
import type { RepairItem } from './ticketForm';
import type { Ticket } from './useTicket';

export function RepairItems({ ticket, rules }: { ticket: Ticket; rules: Options<RepairRule> }) {
  const { items, isNew, editable } = ticket;
  // The item awaiting confirmation. It also decides whether the question is visible, so the two
  // cannot disagree.
  const [doomed, setDoomed] = useState<RepairItem>();
  const close = () => setDoomed(undefined);

  // Removal compares by object identity and needs no question, since it only changes the draft.
  const newItem = (item: RepairItem) => (
    <Card key={item.id}>
      <CardHead title={item.repair_rule_name}>
        <CardButton
          kind="remove"
          of={item.repair_rule_name}
          onPress={() => ticket.change({ maintenanceDetail: items.filter((other) => other !== item) })}
        />
      </CardHead>
    </Card>
  );

  // A non-zero `count` gives the check mark; 0 or no count gives the waiting icon. The first space
  // in the cost becomes a non-breaking one, so an amount such as "1,700,000 ₫" is not split from
  // its currency sign at a line end.
  function storedItem(item: RepairItem) {
    const { repair_rule_name: name, unit_price } = item.repairRule ?? {};
    return (
      <Card key={item.id} style={styles.item}>
        <MaterialCommunityIcons
          size={24}
          name={item.count ? 'check-bold' : 'update'}
          color={item.count ? ColorPalette.good : ColorPalette.pendingTicket}
        />
        <View style={styles.texts}>
          <CardHead title={name} />
          <Text>{`Chi phí (VNĐ): ${formatCurrency(unit_price).replace(' ', '\u00A0')}`}</Text>
        </View>
        <CardButton
          kind={editable ? 'edit' : 'view'}
          color={ColorPalette.linkBlue}
          of={name}
          onPress={() => ticket.openItem(item)}
        />
        {editable && <CardButton kind="remove" of={name} onPress={() => setDoomed(item)} />}
      </Card>
    );
  }

  // Ids are compared as strings, so 5 and "5" count as the same rule. `deleteItem` receives
  // `close` as its callback, which leaves the moment of closing the question to the ticket.
  return (
    <>
      {items.map(isNew ? newItem : storedItem)}
      {editable && (
        <RulePicker
          options={rules}
          textOf={(rule) => rule.repair_rule_name ?? ''}
          isChosen={({ id }) => items.some((item) => String(item.repair_rule_id) === String(id))}
          onPick={ticket.addItem}
        />
      )}
      <RemovalQuestion
        title="Bạn có chắc muốn xóa quy định bảo trì này?"
        visible={!!doomed}
        onClose={close}
        onConfirm={() => doomed && ticket.deleteItem(doomed, close)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, marginLeft: 6 },
});
