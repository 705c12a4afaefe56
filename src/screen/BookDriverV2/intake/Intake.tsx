/*
 * Draws a list of goods gathered code by code, with totals in the footer, and saves it after a
 * question. `useIntake` holds the rows, the lookup and the storing, while this component decides
 * when they are used. The button runs `finish`, which waits for the rows to settle and checks
 * them, then goes straight to `next` or opens the confirmation. Agreeing runs `save`, which stores
 * the rows and leaves.
 */
import Trash from 'lucide-react-native/icons/trash-2';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { CodeField } from '@/components/capture/CodeField';
import { useAction, useAsk } from '@/components/data/useAction';
import { codesComeFirst } from '@/components/fields/scanner';
import { Card } from '@/components/rows/Card';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { RowContent } from '@/components/rows/RowContent';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { numberWithCommasDot, numberWithCommasDotTMS } from '@/utils/numbers';
import { ActionButton, navy } from '../shared/ActionButton';
import { Confirmation } from '../shared/Confirmation';
import { amountText } from '../shared/loads';
import { totalsOf, useIntake, type Goods, type IntakeRules } from './useIntake';

/**
 * The rules for `useIntake` and the display options form one object, which is handed to the hook
 * whole. A rule added to `IntakeRules` therefore reaches it without a change here.
 */
type IntakeProps<Row> = IntakeRules<Row> & {
  /** `empty` stands in place of the list, `missing` answers "Hoàn tất" without one. */
  texts: { title: string; placeholder: string; empty: string; missing: string; question: string; caption?: string };
  /** What a card tells before the weights. */
  facts: InfoRow<Row>[];
  /** More than `weight` is warned of. Without a label the row is hidden. */
  freeLoad?: { label?: string; weight?: number };
  /** Whether it counts towards the totals. */
  isLoaded?: (row: Row) => boolean;
  /** The total shows every gram, not two decimals. */
  showsGrams?: boolean;
  /** No loading layer covers the saving. */
  savesQuietly?: boolean;
  /**
   * A returned text stops the finishing and is shown as the error; undefined lets it go on. It is
   * asked only about a list that has rows.
   */
  objection?: (rows: Row[]) => string | undefined;
  /** Opens the step that follows with all that is stored. Without one the screen closes. */
  next?: (rows: Row[]) => void;
};

/**
 * These rows follow the caller's own facts on each card. A missing number of packages counts as 0.
 */
const weights: InfoRow<Goods>[] = [
  { label: 'Khối lượng hàng (Kg) :', value: (goods) => amountText(goods.total_weight) },
  { label: 'Trọng lượng quy đổi (Kg) :', value: (goods) => amountText(goods.total_dimension_weight) },
  { label: 'Số kiện :', value: (goods) => numberWithCommasDot(goods.total_bill || 0) },
];

const overload = 'Vượt quá tải trọng cho phép, bạn có muốn tiếp tục nhận số lượng hàng này ?';
/**
 * An undefined weight becomes 0.00, and 1234.5 becomes 1234.50 before the separators are set.
 */
const twoDecimals = (weight = 0) => numberWithCommasDotTMS(weight.toFixed(2));

/** Takes goods onto a trip: code by code into a list, which is then sent as a whole. */
export function Intake<Row extends Goods>(props: IntakeProps<Row>) {
  const { texts, facts, freeLoad, next, isLoaded = () => true } = props;
  const { rows, stored, isChecking, lookup, askAgain, remove, settled, store } = useIntake(props);
  const [isAsking, setAsking] = useState(false);
  // Rows that `isLoaded` turns down are still listed and sent, but count neither here nor towards
  // the overload.
  const totals = totalsOf(rows.filter(isLoaded));
  // Without a limit nothing is too heavy. Reaching it is allowed: with 500 free, 500 passes and
  // 500.5 is warned of. A limit of 0 stays a limit, as `??` replaces only null and undefined.
  const isOverloaded = totals.weight > (freeLoad?.weight ?? Infinity);

  // Time passes while the question is open, so the rows must settle once more before they are
  // stored. If they do not, it ends without a message from here. `next` gets the result of
  // `store`, not the rows on screen.
  const [save, isSaving] = useAction(async ({ leave }) => {
    if (codesComeFirst() || !(await settled())) return;
    const all = await store();
    showSuccessMessage('Cập nhật thành công');
    leave(next && (() => next(all)));
  });

  // An empty array is truthy, so an empty list passes the first check and gets the `missing` text.
  // If 3 of 3 rows are stored already and a step follows, there is nothing to send and it opens at
  // once; with 4 rows, 3 of them stored, the question comes first. Without `next` the question is
  // always asked.
  const [finish, isWaiting] = useAsk(async () => {
    const all = await settled();
    if (!all) return;
    const objection = all.length === 0 ? texts.missing : props.objection?.(all);
    if (objection) return showErrorMessage(objection);
    if (next && all.length === stored.length) next(all);
    else setAsking(true);
  });

  // With `savesQuietly` no layer blocks the screen during saving, so the disabled button and the
  // withheld `onRemove` are what prevent a second start or a removal. Stored rows are recognized
  // by identity, so `stored` and `rows` must share the same objects.
  return (
    <FormScreen
      title={texts.title}
      background={ColorPalette.background}
      busy={isChecking || isWaiting || (isSaving && !props.savesQuietly)}
      footerBackground={navy}
      footer={
        <>
          <Total label="Tổng kiện nhận:" value={numberWithCommasDot(totals.packages)} />
          <Total label="Tổng Kg nhận:" value={(props.showsGrams ? amountText : twoDecimals)(totals.weight)} />
          <ActionButton title="Hoàn tất" disabled={isSaving} onPress={finish} />
        </>
      }
    >
      <CodeField lookup={lookup} placeholder={texts.placeholder} onSubmit={askAgain} />
      {freeLoad?.label && <RowContent leftValue={freeLoad.label} rightValue={twoDecimals(freeLoad.weight)} />}
      {rows.map((row) => (
        <GoodsCard
          key={row.export_code}
          goods={row}
          caption={texts.caption}
          facts={facts as InfoRow<Goods>[]}
          onRemove={isSaving || stored.includes(row) ? undefined : (remove as (goods: Goods) => void)}
        />
      ))}
      {rows.length === 0 && <EmptyListView title={texts.empty} isLoading={isChecking} />}
      <Confirmation
        visible={isAsking}
        title={isOverloaded ? overload : texts.question}
        about={isOverloaded ? 'overload' : 'goods'}
        onClose={() => setAsking(false)}
        onAgree={save}
      />
    </FormScreen>
  );
}

/**
 * Without `onRemove` no bin is drawn. The callback takes the goods as an argument so that one
 * function can serve all cards; a closure for each row would be new on every render and defeat the
 * memo.
 */
type CardProps = { goods: Goods; caption?: string; facts: InfoRow<Goods>[]; onRemove?: (goods: Goods) => void };

/** There may be hundreds. Each is drawn once, not with every further code. */
const GoodsCard = memo(function GoodsCard({ goods, caption, facts, onRemove }: CardProps) {
  return (
    <Card>
      <View style={styles.head}>
        <View style={styles.wide}>
          {!!caption && <Text>{caption}</Text>}
          <Text style={styles.code}>{goods.export_code}</Text>
        </View>
        {onRemove && (
          <IconPress label={`Xoá ${goods.export_code}`} onPress={() => onRemove(goods)}>
            <Trash size={22} color={ColorPalette.bad} />
          </IconPress>
        )}
      </View>
      <InfoRows item={goods} rows={[...facts, ...weights]} missing="" />
    </Card>
  );
});

/**
 * The white label relies on the dark footer background set above.
 */
const Total = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.total}>
    <Text style={styles.totalLabel}>{label}</Text>
    <Text style={styles.totalValue}>{value}</Text>
  </View>
);

/**
 * The minimum height keeps the head of a card from shrinking below 44 when the bin is absent.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  wide: { flex: 1 },
  code: textStyle(20, 'semibold', 600, navy),
  total: { justifyContent: 'center', paddingRight: 6 },
  totalLabel: { fontSize: 12, color: 'white' },
  totalValue: textStyle(17, 'semibold', 600, ColorPalette.kavora),
});
