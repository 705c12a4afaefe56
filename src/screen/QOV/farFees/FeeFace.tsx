/*
 * Draws the face of a fee card: code and status on top, some rows of facts, then a band with
 * distance and fee for each level the fee passes. It knows no record type itself; a look names the
 * fields to read, so statements, lines and bills share it. The status of the row decides which
 * bands are hidden and which badge is green.
 */
import { StyleSheet, View } from 'react-native';

import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { formatCurrency, numberOf, type Amount } from '@/utils/numbers';
import { Ends, Fact, StateBadge } from '../statements/parts';
import { StatementScreenStyles as shared } from '../statements/StatementScreenStyles';

type Band<Row> = {
  km: keyof Row;
  fee: keyof Row;
  /** The statuses in which the fee has not come this far. */
  hiddenIn?: string[];
  /**
   * An optional extra fact below the distance and fee of the band.
   */
  note?: [label: string, field: keyof Row];
};

/** How a statement, one of its lines or a courier's bill shows the way of its fee. */
export type FeeLook<Row> = {
  code: [label: string, field: keyof Row];
  /** The status whose badge is green. */
  green: string;
  /**
   * Shown in the badge when the row has no status name, or an empty one.
   */
  noStatus?: string;
  rows: InfoRow<Row>[];
  /**
   * A fixed order of four: the position picks the heading from levels, and the first is treated as
   * the proposal.
   */
  bands: [proposal: Band<Row>, dispatch: Band<Row>, head: Band<Row>, accounting: Band<Row>];
};

/**
 * Runs parallel to bands, so both must keep the same order and length.
 */
const levels = ['ORVI', 'Điều độ', 'TPVH', 'Kế toán'];

type Props<Row> = { row: Row; look: FeeLook<Row> };

export function FeeFace<Row extends { matrangthai?: string; trangthai?: string }>({ row, look }: Props<Row>) {
  // The cast is not checked at run time; a look should name fields that hold text or amounts.
  const valueOf = (field: keyof Row) => row[field] as Amount | undefined;

  // A distance of 0 or none shows as '-'. A fee of 0 reads 'Chưa duyệt' from the second band on,
  // but is formatted as an amount in the first, because level 0 is a proposal and awaits no
  // approval. A row without a status is compared as an empty string.
  return (
    <>
      <Ends>
        <Fact label={look.code[0]} value={valueOf(look.code[1])} style={shared.title} />
        <StateBadge name={row.trangthai || look.noStatus} code={row.matrangthai} green={look.green} />
      </Ends>
      <InfoRows item={row} rows={look.rows} />
      {look.bands.map(
        ({ km, fee, hiddenIn, note }, level) =>
          !hiddenIn?.includes(row.matrangthai ?? '') && (
            <View key={level} style={styles.band}>
              <Text style={shared.title}>{levels[level]}</Text>
              <Ends>
                <Fact label={level ? 'Km' : 'km'} value={numberOf(valueOf(km)) || '-'} />
                <Fact
                  label="Phí"
                  value={level && !numberOf(valueOf(fee)) ? 'Chưa duyệt' : formatCurrency(valueOf(fee))}
                />
              </Ends>
              {note && <Fact label={note[0]} value={valueOf(note[1])} />}
            </View>
          ),
      )}
    </>
  );
}

const styles = StyleSheet.create({
  band: { marginTop: 2, padding: 8, borderWidth: 1, borderRadius: 8, borderColor: ColorPalette.borderNew },
});
