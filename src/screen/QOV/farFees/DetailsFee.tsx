/*
 * Shows the lines of one fee statement with their totals, opens a line for approval and offers to
 * pass the statement on. The paged list feeds the cards, the totals and the forward button alike,
 * so a reload after an approval or a forward refreshes them together. A tapped line is first
 * checked for a reason to refuse, and only then becomes the edited line that brings up the
 * approval sheet. The statement itself comes from the route and is not loaded again here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { feeLinePages, type FarFeeLineRecord } from '@/api/courier/farFees';
import { figureOf } from '@/components/data/figures';
import { PagedList } from '@/components/data/PagedList';
import { useOpenFresh } from '@/components/data/useOpenFresh';
import { usePagedList } from '@/components/data/usePagedList';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import type { Routes, ScreenProps } from '@/navigation/params';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { formatCurrency } from '@/utils/numbers';
import { ApprovalSheet } from './ApprovalSheet';
import { FeeFace } from './FeeFace';
import { isLocked, refusalOf, totalsOf } from './fees';
import { ForwardButton } from './ForwardButton';
import { lineLook } from './looks';

export default function DetailsFee({ route: { params } }: ScreenProps<'DetailsFee'>) {
  // The key remounts everything when the route shows another statement; otherwise an open approval
  // sheet would carry over from the previous one.
  return <Statement key={params.data.mabangke} {...params} />;
}

/** The lines of one statement of fees: dispatch and the head of operations approve them, and pass the statement on. */
function Statement({ data: statement, isTPVH }: Routes['DetailsFee']) {
  const courier = useCourier();
  // Lines are identified by idchitiet, the same key that useOpenFresh below and the approval sheet
  // use to find a line again.
  const list = usePagedList(feeLinePages, courier && { controlcodfee: statement.mabangke }, {
    keyOf: ({ idchitiet }) => idchitiet,
  });
  // An empty list counts as known only once it has loaded without error. While loading, or after a
  // failure with no rows, the totals stay undefined, so figureOf is not given a sum of zero that
  // nobody has confirmed.
  const hasLines = list.items.length > 0 || !(list.isLoading || list.error);
  const totals = hasLines ? totalsOf(list.items) : undefined;
  // Depends on the statement and the role, not on a line. It takes the press away from the cards
  // and also locks the forward button.
  const locked = isLocked(statement, isTPVH);
  // The line under approval; the sheet exists only while this is set.
  const [edited, setEdited] = useState<FarFeeLineRecord>();

  const [edit, isOpening] = useOpenFresh(
    list.current,
    ({ idchitiet }) => idchitiet,
    (line) => {
      // Checked when the line is opened, against the statement and the courier, so a line that may
      // not be approved gives its reason instead of a sheet.
      const refusal = refusalOf(line, statement, courier?.partnerId);
      if (refusal) showErrorMessage(refusal);
      else setEdited(line);
    },
  );

  // Forwarding is also locked while there are no lines, which covers the first load. The approval
  // sheet is mounted anew for each opening and so starts from that line's values, whereas
  // onChanged swaps the line inside an open sheet and keeps what was typed.
  return (
    <Screen
      header={<HeaderBar title={localize('bangkephitraxa')} />}
      background={ColorPalette.background}
      busy={list.isLoading || isOpening}
    >
      <PagedList
        list={list}
        empty={localize('khongtimthaybangke')}
        renderItem={(line) => (
          <Card onPress={locked ? undefined : () => edit(line)}>
            <FeeFace row={line} look={lineLook} />
          </Card>
        )}
      />
      <View style={styles.bar}>
        <View style={styles.totals}>
          <Text style={styles.total}>Tổng phí đề nghị: {figureOf(totals, ({ fee }) => formatCurrency(fee))}</Text>
          <Text style={styles.total}>
            Tổng phí duyệt: {figureOf(totals, ({ approvedFee }) => formatCurrency(approvedFee))}
          </Text>
          <Text style={styles.total}>Tổng km đề nghị: {figureOf(totals, ({ km }) => km)}</Text>
          <Text style={styles.total}>Tổng km duyệt: {figureOf(totals, ({ approvedKm }) => approvedKm)}</Text>
        </View>
        <ForwardButton
          statement={statement}
          lines={list.items}
          current={list.current}
          isTPVH={isTPVH}
          isLocked={locked || list.items.length === 0}
          onDone={list.reload}
        />
      </View>
      {edited && (
        <ApprovalSheet
          line={edited}
          statement={statement}
          current={list.current}
          onChanged={setEdited}
          reload={list.reload}
          onClose={() => setEdited(undefined)}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 90,
    padding: 10,
    backgroundColor: ColorPalette.Neutral_2_1,
  },
  totals: { flex: 2, gap: 3 },
  total: textStyle(13, 'regular', 400, ColorPalette.Primary_Color_2_4),
});
