/*
 * Keeps the form for creating a bag in a hook and draws its fields in a separate component, which
 * takes the hook's result as props. The state therefore belongs to whoever calls the hook and not
 * to the fields. Creating runs in a fixed order: check the form, send the record, announce the
 * success, and last tell the caller through `onCreated`.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import type { BagWarehouseEntry } from '@/api/courier/parcelBags';
import { RetryButton } from '@/components/buttons/RetryButton';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useOptions } from '@/components/data/useOptions';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { useForm } from '@/components/fields/useForm';
import { Card } from '@/components/rows/Card';
import { LabelValueRow } from '@/components/rows/LabelValueRow';
import { PickField } from '@/components/sheets/PickField';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { required } from '@/utils/rules';
import { asTyped } from '@/utils/texts';
import type { ParcelBagBrand } from './parcelBag';
import { newBag } from './records';

/**
 * Stands outside the hook so that each render passes the same object to `useForm`. The cast widens
 * the type, as a bare undefined would not accept a warehouse later.
 */
const empty = { warehouse: undefined as BagWarehouseEntry | undefined, note: '' };

/** The form of a new bag. It outlives its tab, which asks for the warehouses whenever it is shown. */
export function useNewBag(service: ParcelBagBrand, isShown: boolean, onCreated: () => void) {
  const courier = useCourier();
  // The rule tests `value_city` and not the warehouse object, because that value is sent as
  // `CityValue`.
  const fields = useForm(empty, { warehouse: (warehouse) => required(warehouse?.value_city) });
  const make = useMake(newBag(service));
  const searchState = useState('');
  const [isCelebrating, setCelebrating] = useState(false);
  // Arguments exist only with a courier and a visible tab; in other cases undefined is passed.
  const warehouses = useOptions(
    service.loadWarehouses,
    courier && isShown ? [{ AndroidKey: courier.androidKey, Value: courier.partnerId }] : undefined,
    ({ data }) => data?.list,
  );

  useEffect(() => {
    // The celebration ends by itself after 2000 ms, and the cleanup stops the timer if the
    // component goes first. Setting true while it is already true does not restart it: bags
    // created at 0 and 1500 ms share one celebration that ends at 2000.
    if (!isCelebrating) return;
    const timer = setTimeout(() => setCelebrating(false), 2000);
    return () => clearTimeout(timer);
  }, [isCelebrating]);

  const [create, isCreating] = useAction(async () => {
    const { warehouse, note } = fields.form;
    // Without a courier it ends before the form is even checked. The last test only narrows the
    // type of `warehouse` for the request below.
    if (!courier || !fields.isValid() || !warehouse) return;
    await make([
      {
        AD_Org_ID: warehouse.AD_Org_ID,
        AndroidKey: courier.androidKey,
        OLB_Warehouse_ID: warehouse.ID,
        CityValue: warehouse.value_city,
        OLB_WarehouseTo_ID: warehouse.ID,
        CreateTime: Date.now(),
        Description: note,
        ScanApp: false,
      },
    ]);
    // Reached only when `make` has succeeded. After a failure the form keeps its entries, nothing
    // is celebrated and `onCreated` is not called.
    showSuccessMessage(localize('taothanhcong'));
    setCelebrating(true);
    // The express form keeps its warehouse and note for the next bag; the other one starts afresh.
    if (!service.isExpress) fields.reset();
    onCreated();
  });

  return { fields, searchState, warehouses, employee: courier?.partnerId, create, isCreating, isCelebrating };
}

/**
 * The props are typed by the hook's return value, so the two cannot drift apart. The button, the
 * busy state and the celebration are left to the caller, who holds the same result.
 */
export function NewBagFields({ fields, searchState, warehouses, employee }: ReturnType<typeof useNewBag>) {
  const { form, field, change, errorOf } = fields;

  // With "handled", a tap on a button or field works at once while the keyboard is open; by
  // default the first tap would only close the keyboard.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <Card style={styles.card}>
        <PickField
          look="form"
          label={localize('khodongtuikien')}
          title={localize('chontinh')}
          required
          value={form.warehouse?.name}
          options={warehouses}
          textOf={({ name }) => name}
          isChosen={({ ID }) => ID === form.warehouse?.ID}
          onPick={(warehouse) => change({ warehouse })}
          search={localize('enterWarehouseToFind')}
          searchState={searchState}
          searchAs={asTyped}
          footer={warehouses.error && <RetryButton onPress={warehouses.reload} />}
          {...errorOf('warehouse')}
        />
        <LabelValueRow title={localize('doitac')} value={employee} />
        <LabelledInput label={localize('ghichu')} placeholder={localize('ghichu')} {...field('note')} />
      </Card>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { padding: 12 }, card: { gap: 10 } });
