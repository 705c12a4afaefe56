/*
 * Offers a button that opens the rule catalogue and passes on one rule that is not yet chosen.
 */
import { useState } from 'react';

import type { RepairRule } from '@/api/transport/maintenances';
import { OptionList, type OptionListProps } from '@/components/sheets/OptionList';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { AddItemButton } from './parts';

/**
 * Taken from the list's own props, so everything except `onPick` can be handed straight through.
 */
type Props = Pick<OptionListProps<RepairRule>, 'options' | 'textOf' | 'isChosen' | 'onPick'>;

/** The way to one more repair item. The catalogue is searched by category. */
export function RulePicker({ onPick, ...list }: Props) {
  const [isOpen, setOpen] = useState(false);

  // `staysOpen` leaves the closing to this function. A rule already chosen only brings up a
  // message, and the list remains open for another pick; an accepted one closes the list and then
  // goes to the caller.
  function pick(rule: RepairRule) {
    if (list.isChosen(rule)) return showErrorMessage('Danh mục đã tồn tại');
    setOpen(false);
    onPick(rule);
  }

  // The search looks at the category name even where `textOf` displays the rule's name, as in
  // `RepairItems`.
  return (
    <>
      <AddItemButton onPress={() => setOpen(true)} />
      <OptionList
        {...list}
        visible={isOpen}
        staysOpen
        title={localize('danhsach')}
        search="Tìm kiếm"
        searchIn={(rule) => rule.repair_category_name || undefined}
        onPick={pick}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
