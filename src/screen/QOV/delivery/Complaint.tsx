import { StyleSheet, View } from 'react-native';

import { fetchListComplain } from '@/api/incidents';
import { ToggleStyle2 } from '@/components/buttons/ToggleStyle2';
import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { FONTS } from '@/constants/tokens';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import type { Delivery } from './useDelivery';

/** Whether the receiver complains, and about what. */
export function Complaint({ form: { form, change, errorOf } }: Pick<Delivery, 'form'>) {
  const courier = useCourier();
  const { data, error } = useLoad(
    fetchListComplain,
    courier && [{ ClientKey: 'mobileapp', AndroidKey: courier.androidKey }],
    { silent: true },
  );
  const types = (!error && data?.data?.listType) || [];

  return (
    <Card>
      <View style={styles.row}>
        <Text style={styles.label}>Khách khiếu nại:</Text>
        <ToggleStyle2
          label="Khách khiếu nại"
          active={form.isComplaint}
          setActive={(isComplaint) => change({ isComplaint })}
        />
      </View>
      {form.isComplaint && (
        <PickField
          look="form"
          label={localize('chonloaisuco')}
          value={form.complaint?.name}
          options={types}
          textOf={({ name }) => name}
          isChosen={({ name }) => name === form.complaint?.name}
          onPick={(complaint) => change({ complaint })}
          {...errorOf('complaint')}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  label: { ...FONTS.font, ...FONTS.fontMedium, flexShrink: 1 },
});
