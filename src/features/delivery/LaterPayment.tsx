/*
 * Lets the courier say that the receiver pays later, and then asks for the customer's code. The
 * switch opens the code's field, and `mayKeep` adds a checkbox for keeping the code, with an
 * explanation beside it. No state is held here: the flags live in the parent's form, and the code
 * in whatever stands behind `customer`.
 */
import { StyleSheet, View } from 'react-native';

import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import type { FieldProps } from '@/components/fields/FieldBase';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { Feather } from '@/components/icons/Feather';
import { Popover } from '@/components/overlay/Popover';
import { Card } from '@/components/rows/Card';
import { SwitchRow } from '@/components/rows/SwitchRow';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { localize } from '@/utils/localize';

/**
 * `keepsCustomer` may be missing, which counts as not kept.
 */
type Form = { paysLater: boolean; keepsCustomer?: boolean };

type Props = {
  /**
   * A parent can pass a larger form, as long as it has these flags.
   */
  form: Form;
  /**
   * Gets one changed flag at a time, to be merged into the form. Switching off sends `{ paysLater:
   * false }` and clears neither the code nor `keepsCustomer`, so both are there again when it is
   * switched back on.
   */
  onChange: (changes: Partial<Form>) => void;
  /** The field of the customer's code. */
  customer: FieldProps;
  /** Another bill may follow, for the same customer. */
  mayKeep?: boolean;
};

/** Whether the receiver pays later, and under which customer's code. */
export function LaterPayment({ form, onChange, customer, mayKeep }: Props) {
  // `customer` is spread after the label and the placeholder, so it can replace them. The `field`
  // of `useCustomer` has the value, the handlers and the error mark in this shape.
  return (
    <Card>
      <SwitchRow label={localize('NNTTS')} isOn={form.paysLater} onChange={(paysLater) => onChange({ paysLater })} />
      {form.paysLater && (
        <>
          <LabelledInput label="Nhập mã khách hàng" placeholder="Nhập mã khách hàng" {...customer} />
          {mayKeep && (
            <View style={styles.row}>
              <LabelledCheckbox
                label="Lưu"
                checked={!!form.keepsCustomer}
                onPress={() => onChange({ keepsCustomer: !form.keepsCustomer })}
              />
              <Popover
                label="Thông tin"
                anchor={<Feather name="info" size={20} color={ColorPalette.info} />}
                anchorStyle={styles.info}
                style={styles.bubble}
              >
                <Text>
                  Mã TTS sẽ được lưu trong lần nhập kế tiếp. Lưu ý: Nếu quay ra màn hình trang chủ sẽ reset lại mã TTS
                </Text>
              </Popover>
            </View>
          )}
        </>
      )}
    </Card>
  );
}

/**
 * `info` gives the icon of 20 a pressable area of at least 44 by 44.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  info: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  bubble: { maxWidth: 260, padding: 12 },
});
