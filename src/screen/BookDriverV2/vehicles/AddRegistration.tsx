/*
 * Draws one form for two purposes, a vehicle's inspection or its insurance, chosen by a route
 * parameter. Values, picked rows and photos live together in the state of useForm, and each field
 * writes its part back through change or field. The two purposes differ in title, in the key that
 * holds the number of months, and in the section for the inspection logo.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { getDriverListAPI, type DriverRow } from '@/api/transport/drivers';
import { rowsIn } from '@/api/transport/lists';
import type { Org } from '@/api/transport/masterData';
import { RangeSheet } from '@/components/calendar/RangeSheet';
import { useOptions } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { useForm } from '@/components/fields/useForm';
import { Card } from '@/components/rows/Card';
import { SideBySide } from '@/components/rows/SideBySide';
import { FormScreen } from '@/components/screen/FormScreen';
import { PickField } from '@/components/sheets/PickField';
import { SheetField } from '@/components/sheets/SheetField';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import type { Photo } from '@/platform/images';
import { dayText } from '@/utils/dateTexts';
import { amountField } from '@/utils/numbers';
import { ActionButton, navy } from '../shared/ActionButton';
import { BranchField } from '../shared/BranchField';
import { PhotoSlot } from '../shared/PhotoSlot';
import { PhotoStrip } from '../shared/PhotoStrip';
import { Section } from '../shared/Section';

/**
 * `name` is the form key the months are written to, so inspection and insurance keep separate
 * values in one form type. The const assertion keeps it a literal, which lets field(name) be
 * checked against the keys of Form.
 */
const kinds = {
  registration: { title: 'Cập nhật thông tin đăng kiểm', period: 'Thời hạn đăng kiểm (Tháng)', name: 'duration' },
  insurance: { title: 'Cập nhật thông tin bảo hiểm', period: 'Thời hạn bảo hiểm (Tháng)', name: 'insurance' },
} as const;

/**
 * Numbers such as cost and odo are held as text, as typed. Only invoices is required: adding and
 * removing photos spread and filter it without a check, so the form must start with an array.
 */
type Form = { org?: Org; driver?: DriverRow; OdoImage?: Photo; imgLogo?: Photo; invoices: Photo[] } & Partial<
  Record<'startAt' | 'endAt' | 'duration' | 'insurance' | 'cost' | 'odo', string>
>;

/** A vehicle's inspection or its insurance. The service takes neither yet, so nothing is sent. */
export default function AddRegistration({ route }: ScreenProps<'AddRegistration'>) {
  // Without parameters this is undefined, and the screen becomes the one for insurance.
  const isRegistration = route.params?.isRegistration;
  const { title, period, name } = isRegistration ? kinds.registration : kinds.insurance;
  const { form, change, field } = useForm<Form>({ invoices: [] }, {});
  // The drivers are asked for without a condition, independent of the branch picked in the form.
  const drivers = useOptions(getDriverListAPI, [{}], rowsIn);
  // Both date fields share this pair. Place 0 shows the start and place 1 the end, but either one
  // opens the same range sheet, and one pick there sets both days.
  const days = [form.startAt, form.endAt];

  // The search texts of branch and driver come from useState calls inside this markup. Hooks must
  // run in the same order on every render, so these two fields cannot be made conditional unless
  // the calls move out. The odometer's value stands after the spread of field('odo') so that it
  // wins, showing '0' until something is typed, while form.odo itself stays undefined. Invoices
  // are removed by place, not by content: place 1 of [a, b, c] leaves [a, c], and of two equal
  // photos just the chosen one goes.
  return (
    <FormScreen
      title={title}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={
        <>
          <ActionButton title="Làm mới" icon="cached" tone="quiet" />
          <ActionButton title="Hoàn tất" icon="check-bold" />
        </>
      }
    >
      <Section title="Thông tin đăng kiểm">
        <OutlinedTextField label="Số phiếu" placeholder="Số phiếu" />
        <BranchField
          search="Tìm kiếm chi nhánh"
          searchState={useState('')}
          org={form.org}
          onPick={(org) => change({ org })}
          onClear={() => change({ org: undefined })}
        />
        <PickField
          label="Tài xế"
          title="Chọn tài xế"
          search="Tìm kiếm tài xế"
          searchState={useState('')}
          value={form.driver?.profile?.full_name}
          options={drivers}
          textOf={({ profile }) => profile?.full_name ?? ''}
          isChosen={({ id }) => id === form.driver?.id}
          onPick={(driver) => change({ driver })}
          onClear={() => change({ driver: undefined })}
        />
        <SideBySide>
          {['Ngày gửi', 'Ngày trả'].map((label, place) => (
            <SheetField key={label} label={label} iconRight="calendar" value={dayText(days[place])}>
              {(sheet) => (
                <RangeSheet {...sheet} value={days} onPick={(startAt, endAt) => change({ startAt, endAt })} />
              )}
            </SheetField>
          ))}
        </SideBySide>
        <OutlinedTextField label={period} placeholder={period} keyboardType="number-pad" {...field(name)} />
        <OutlinedTextField label="Chi phí (Vnđ)" {...amountField(form.cost, (cost) => change({ cost }))} />
        <SideBySide>
          <OutlinedTextField
            label="Số ODO"
            keyboardType="number-pad"
            numberOfLines={5}
            {...field('odo')}
            value={form.odo ?? '0'}
          />
          <PhotoSlot title="Ảnh chụp số ODO" url={form.OdoImage?.uri} onPhoto={(OdoImage) => change({ OdoImage })} />
        </SideBySide>
      </Section>
      {isRegistration && (
        <Section title="Ảnh chụp logo đăng kiểm">
          <Text style={styles.note}>*Ảnh rõ ràng, hiển thị rõ và đầy đủ nội dung của logo đăng kiểm dán trên xe</Text>
          <PhotoSlot
            title="Ảnh chụp logo đăng kiểm"
            url={form.imgLogo?.uri}
            onPhoto={(imgLogo) => change({ imgLogo })}
          />
        </Section>
      )}
      <Card>
        <PhotoStrip
          title="Ảnh hóa đơn"
          photos={form.invoices}
          onAdd={(photo) => change({ invoices: [...form.invoices, photo] })}
          onRemove={(place) => change({ invoices: form.invoices.filter((_, other) => other !== place) })}
        />
      </Card>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ note: { fontSize: 13, color: ColorPalette.bad } });
