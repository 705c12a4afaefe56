/*
 * Shows the bills of a bag in a sheet and, while the bag is open, lets the user remove one after a
 * confirmation. Neither the sheet nor the dialog has a flag of its own: each is visible while its
 * state holds a value. Fetching and removing are both done by the `filling` object passed in, and
 * one overlay covers the two requests.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { BagBillLine } from '@/api/courier/parcelBags';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { IconPress } from '@/components/buttons/IconPress';
import { useAction, useAsk } from '@/components/data/useAction';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { Picture } from '@/components/Picture';
import { ConfirmDialog } from '@/components/sheets/ConfirmDialog';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import type { BagFilling } from './useBagFilling';

type Props = {
  filling: BagFilling;
  /** Bills may still be taken out. */
  isOpen: boolean;
};

/** The button that shows the bills in a bag. */
export function BagLines({ filling, isOpen }: Props) {
  // Undefined means that the sheet is closed. An empty array is truthy, so a bag without bills
  // still opens the sheet, with a count of 0.
  const [lines, setLines] = useState<BagBillLine[]>();
  // The bill waiting for confirmation; setting it opens the dialog, clearing it closes the dialog.
  const [doomed, setDoomed] = useState<BagBillLine>();
  const title = localize('danhsachvandondaquet');

  // `setLines` runs only once the bills have arrived, so the sheet opens already filled, and a
  // failed request leaves it as it was.
  const [fetchListBill, isLoading] = useAsk(async () => setLines(await filling.lines()));

  const [takeOut, isTaking] = useAction(async (_, line: BagBillLine) => {
    // The dialog closes before the request starts. If the removal then fails, the lines below are
    // skipped and the bill stays in the list.
    setDoomed(undefined);
    await filling.takeOut(line);
    // The row goes at once, matched by id, so the user need not wait for the fresh list.
    setLines((shown) => shown?.filter(({ id }) => id !== line.id));
    showSuccessMessage(localize('xoathanhcong'));
    // Fetches the list again to replace the local guess with the real contents. It is not awaited,
    // so the removal counts as finished without it.
    void fetchListBill();
  });

  return (
    <>
      <ButtonCustom
        title={title}
        type="secondary"
        color={ColorPalette.qox}
        style={styles.button}
        onPress={fetchListBill}
      />
      <ModalListLocation visible={!!lines} title={title} style={styles.sheet} onClose={() => setLines(undefined)}>
        <Text style={styles.count}>{`${localize('sovandonquetthanhcong')}: ${lines?.length ?? 0}`}</Text>
        {lines?.map((line, index) => (
          <View key={index} style={styles.line}>
            <Text>{line.bill}</Text>
            {isOpen && (
              <IconPress label={`Xoá ${line.bill}`} onPress={() => setDoomed(line)}>
                <Picture name="trash" size={22} />
              </IconPress>
            )}
          </View>
        ))}
      </ModalListLocation>
      <ConfirmDialog
        visible={!!doomed}
        title="Chú ý"
        text="Xác nhận xóa ?"
        onClose={() => setDoomed(undefined)}
        onConfirm={() => doomed && takeOut(doomed)}
      />
      <LoadingOverlay isLoading={isLoading || isTaking} text={localize('dangtai')} />
    </>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'stretch' },
  sheet: { paddingHorizontal: 16, paddingBottom: 16 },
  count: { paddingBottom: 10, fontWeight: '600' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    borderTopWidth: 1,
    borderColor: ColorPalette.divider,
  },
});
