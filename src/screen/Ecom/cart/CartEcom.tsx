/*
 * Joins the cart's stored lines with product records that are loaded by code, and groups them by
 * branch for ticking, stepping and removal. Quantities come from storage alone; names, prices and
 * stock come from the load. Changes are written through cart, and the lines read by useCart in
 * turn decide which rows are shown. Ticked rows are turned into checkout params on each render,
 * and the footer passes these on. Removals wait for a yes in the dialog.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ListProductItemCart, type ShopProductRecord } from '@/api/courier/shopProducts';
import { TitledCheckbox } from '@/components/buttons/TitledCheckbox';
import { useLoad } from '@/components/data/useLoad';
import { useSelection } from '@/components/data/useSelection';
import { MyHeader } from '@/components/headers/MyHeader';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { Screen } from '@/components/screen/Screen';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { groupedBy } from '@/utils/groupedBy';
import { showErrorMessage } from '@/utils/messages';
import { isDeclined } from '@/utils/refusal';
import { checkoutOf, lineOf } from '../checkout/order';
import { useIsOrdering } from '../checkout/useCheckout';
import { looks } from '../shared/looks';
import { Link, TotalFooter } from '../shared/parts';
import { cart, useCart, type CartLineRecord } from './cart';
import { CartRow } from './CartRow';

/** What is in the cart, by the branch that sells it. The ticked lines go to the checkout. */
export default function CartEcom() {
  const lines = useCart();
  const { rows, isLoading, look, retry } = useProducts(lines);
  // Ticks are kept by product code, the same key that links a row to its cart line.
  const { selected, isSelected, toggle, toggleAll, choose } = useSelection(rows, ({ value }) => value);
  const isOrdering = useIsOrdering();
  // The dialog is open as long as a question is set, and act is what a yes will do.
  const [question, setQuestion] = useState<{ text: string; act: () => void }>();

  // Going through the lines keeps the cart's order, whatever the order of ticking. A ticked line
  // with value '10001' and qty '2' gives lineOf(row, '2'); an unticked one gives an empty list,
  // which flatMap drops. At most one row is taken for each line.
  const params = checkoutOf(
    lines.flatMap(({ value, qty }) =>
      selected
        .filter((row) => row.value === value)
        .slice(0, 1)
        .map((row) => lineOf(row, qty)),
    ),
  );
  // The rows are filtered by the codes of these lines, so a line is found for each row on screen.
  // The quantity is stored as text and has to become a number before it is stepped.
  const quantityOf = (row: ShopProductRecord) => Number(lines.find(({ value }) => value === row.value)?.qty);

  // The stock limit applies to raising only, so a quantity above the stock can still be lowered:
  // with 3 available and 5 in the cart, minus stores 4 and plus shows the message. Unknown stock
  // counts as 0 and allows no raise.
  function step(row: ShopProductRecord, by: 1 | -1) {
    const quantity = quantityOf(row) + by;
    if (by > 0 && quantity > (row.available ?? 0))
      return showErrorMessage('Không thể đặt thêm vì đã đạt số lượng tối đa');
    // Lowering stops at 1. A product leaves the cart by its own button, which asks first.
    if (quantity < 1) return;
    cart.setQuantity(row.value, quantity);
    // The quantity is already stored by now, so a rejection here is dropped: it neither undoes the
    // step nor ends as an unhandled rejection.
    void look().catch(() => undefined);
  }

  /** A branch of which anything is ticked is cleared. */
  function toggleBranch(section: ShopProductRecord[]) {
    // The ticks of the other branches are gathered first because choose is given the whole new
    // selection, not a change to it.
    const others = selected.filter((row) => !section.includes(row));
    // With one of three rows ticked, the first press unticks the branch and the next one ticks all
    // three.
    choose(section.some(isSelected) ? others : [...others, ...section]);
  }

  // A branch's box is ticked only when its whole section is, though a single ticked row is enough
  // for a press to clear it. The footer exists only while something is ticked, so the checkout
  // cannot be opened from here with nothing chosen.
  return (
    <Screen
      header={<MyHeader title="Giỏ hàng" />}
      background={ColorPalette.background}
      busy={isLoading || isOrdering}
      footer={
        selected.length > 0 && (
          <TotalFooter total={params.TotalFee} title="Đặt hàng" onPress={() => navigate('CheckoutEcom', { params })} />
        )
      }
    >
      <View style={[looks.row, styles.bar]}>
        <TitledCheckbox
          label={`Tất cả (${lines.length} sản phẩm)`}
          checked={selected.length === rows.length}
          onPress={toggleAll}
          style={looks.wide}
        />
        <Link
          title="Xóa tất cả"
          onPress={() => setQuestion({ text: 'Bạn có muốn xoá tất cả sản phẩm trong giỏ hàng?', act: cart.clear })}
        />
      </View>
      <ScrollView tabIndex={0} contentContainerStyle={styles.list}>
        {groupedBy(rows, ({ chinhanh }) => chinhanh).map(([branch, section]) => (
          <View key={branch ?? ''} style={styles.section}>
            <TitledCheckbox
              label={branch || 'Chi nhánh'}
              checked={section.every(isSelected)}
              onPress={() => toggleBranch(section)}
            />
            {section.map((row) => (
              <CartRow
                key={row.value}
                product={row}
                quantity={quantityOf(row)}
                isSelected={isSelected(row)}
                onToggle={() => toggle(row)}
                onStep={(by) => step(row, by)}
                onRemove={() =>
                  setQuestion({ text: 'Bạn có muốn xoá sản phẩm này', act: () => cart.remove([row.value]) })
                }
              />
            ))}
          </View>
        ))}
        {rows.length === 0 && <EmptyListView title="Chưa có sản phẩm nào" isLoading={isLoading} retry={retry} />}
      </ScrollView>
      <AgreeCancelDialog
        needsAnswer
        visible={!!question}
        title="Chú ý"
        text={question?.text ?? ''}
        onClose={() => setQuestion(undefined)}
        onConfirm={() => {
          // The timer holds act itself, so emptying the question on the next line does not cancel
          // it. The removal reads storage when it runs, a second later, so a quantity changed
          // meanwhile on another line is kept.
          if (question) setTimeout(question.act, 1000);
          setQuestion(undefined);
        }}
      />
    </Screen>
  );
}

/** The products of the lines as they are now. While no newer answer is there, the last one stands. */
function useProducts(lines: CartLineRecord[]) {
  // The codes alone make up the request, so a changed quantity does not alter what is asked. An
  // empty cart passes undefined instead of an empty list of codes.
  const codes = lines.map(({ value }) => value);
  const { data, ...load } = useLoad(ListProductItemCart, codes.length ? [{ data: codes }] : undefined, {
    silent: true,
    isAnswer: isDeclined,
  });
  const [last, setLast] = useState(data);
  // Setting state during render is allowed here because the comparison stops it after one repeat.
  // While data is undefined the earlier answer stays, so the rows do not vanish during a load.
  if (data && data !== last) setLast(data);

  // The kept answer may still hold a product that has left the cart. If 10001 and 10002 were
  // answered and 10002 is removed, the filter leaves 10001 at once, before any new answer.
  return { ...load, rows: last?.Data?.listdata?.filter(({ value }) => codes.includes(value)) ?? [] };
}

const styles = StyleSheet.create({
  bar: { paddingHorizontal: 12, backgroundColor: ColorPalette.white },
  list: { paddingHorizontal: 12, paddingBottom: 12 },
  section: { gap: 6, marginTop: 4 },
});
