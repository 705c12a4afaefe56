/*
 * Draws the card that says whether the receiver pays later and, while that switch is on, asks for
 * the customer's code. It holds no state of its own: the switch and the checkbox read the form and
 * report back through onChange, while the code input is driven by the customer hook. The checkbox
 * for keeping the code, with its explanation, needs both the switch and mayKeep.
 */
import { StyleSheet, View } from 'react-native';

import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { Feather } from '@/components/icons/Feather';
import { Popover } from '@/components/overlay/Popover';
import { Card } from '@/components/rows/Card';
import { SwitchRow } from '@/components/rows/SwitchRow';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { useCustomer } from '@/features/customer/useCustomer';
import { localize } from '@/utils/localize';
import type { DeliveryForm } from './delivery';

type Props = {
  form: DeliveryForm;
  /**
   * Gets just the keys that changed, such as { paysLater: true }, so the owner has to merge them
   * into the form.
   */
  onChange: (changes: Partial<DeliveryForm>) => void;
  /**
   * Its `field` is spread last onto the code input, so whatever props it brings win over the label
   * and the placeholder set here.
   */
  customer: ReturnType<typeof useCustomer>;
  /** Another bill may follow, for the same customer. */
  mayKeep: boolean;
};

export function LaterPayment({ form, onChange, customer, mayKeep }: Props) {
  return (
    <Card>
      <SwitchRow label={localize('NNTTS')} isOn={form.paysLater} onChange={(paysLater) => onChange({ paysLater })} />
      {form.paysLater && (
        <>
          <LabelledInput label="Nhập mã khách hàng" placeholder="Nhập mã khách hàng" {...customer.field} />
          {mayKeep && (
            <View style={styles.row}>
              <LabelledCheckbox
                label="Lưu"
                checked={form.keepsCustomer}
                onCheck={() => onChange({ keepsCustomer: !form.keepsCustomer })}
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  info: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  bubble: { maxWidth: 260, padding: 12 },
});
