/*
 * Draws what is known of a vehicle as one card: plate, basic facts, load, due dates and drivers.
 * The tables of rows pair a label with a function that reads the value from the vehicle, so the
 * layout stays apart from the data. `showsGaps` decides whether a lacking inspection date or main
 * driver's phone is made visible or passed over.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';

import type { VehicleDriver, VehicleRecord } from '@/api/transport/vehicles';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { RowContent } from '@/components/rows/RowContent';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { dayText, momentOf } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { driversOf } from '../shared/crew';
import { amountText } from '../shared/loads';
import { userText } from '../shared/people';

/**
 * Every field may be absent, since the card is also drawn with no vehicle at all while a handover
 * loads. A new row must therefore cope with undefined, as `group?.group_name` does.
 */
type Vehicle = Partial<VehicleRecord>;

const unknown = localize('chuachapnhat');
const red = ColorPalette.bad;
const blue = ColorPalette.fleetBlue;

/**
 * The keys serve as headings, and their order here is the order on the screen. An odometer of 0 is
 * treated like an absent one and gives an empty text, not "0".
 */
const facts: Record<string, InfoRow<Vehicle>[]> = {
  'Thông tin cơ bản': [
    { label: 'Chi nhánh:', value: ({ org_name }) => org_name || unknown },
    { label: 'Nhóm xe:', value: ({ group }) => group?.group_name || unknown },
    { label: 'Loại xe:', value: ({ type }) => type?.type_name || unknown },
    { label: 'Số công tơ mét (ODO):', value: ({ odo_number }) => (odo_number ? amountText(odo_number) : '') },
  ],
  'Tải trọng': [
    { label: 'Khối lượng xe (Kg):', value: ({ real_weight }) => amountText(real_weight) },
    { label: 'KL chuyên chở (Kg):', value: ({ weight }) => amountText(weight) },
  ],
};

/**
 * Kept out of `facts` because these rows belong under the inspection heading, right after the
 * inspection date, which needs its own colour and icon.
 */
const dueDates: InfoRow<Vehicle>[] = [
  { label: 'Hạn bảo dưỡng:', value: ({ exp_maintenance_at }) => dayText(exp_maintenance_at) },
  { label: 'Hạn bảo hiểm:', value: ({ exp_insurance_at }) => dayText(exp_insurance_at) },
];

type Props = {
  vehicle?: Vehicle;
  /** For somebody who was sent the vehicle: what it lacks, an inspection or a driver's phone, shows too. */
  showsGaps?: boolean;
};

/** What one should know of a vehicle before taking it over. */
export function VehicleCard({ vehicle = {}, showsGaps = false }: Props) {
  const { main, support } = driversOf(vehicle);
  const inspection = vehicle.exp_registration_at;
  // A known date is overdue once its moment has passed. Without a date, `showsGaps` decides: true
  // gives a red "-", false a plain one. The calendar icon needs an overdue date and `showsGaps`
  // false, so an absent date never gets it, and neither does a past one shown to a receiver.
  const isOverdue = inspection ? momentOf(inspection).isBefore(Date.now()) : showsGaps;

  return (
    <Card>
      <RowContent
        leftValue="Biển số xe:"
        rightValue={vehicle.license_plate_short || unknown}
        leftTextStyle={styles.plate}
        rightTextStyle={styles.plate}
      />
      {Object.entries(facts).map(([heading, rows]) => (
        <Fragment key={heading}>
          <Heading text={heading} />
          <InfoRows item={vehicle} rows={rows} missing="" />
        </Fragment>
      ))}
      <Heading text="Thông tin đăng kiểm" />
      <RowContent
        leftValue="Hạn đăng kiểm:"
        rightValue={dayText(inspection) || '-'}
        rightTextStyle={isOverdue && { color: red }}
        iconRight={isOverdue && !showsGaps && <MaterialCommunityIcons name="calendar-alert" size={18} color={red} />}
      />
      <InfoRows item={vehicle} rows={dueDates} />
      <Heading text="Tài xế đang phụ trách" />
      <Driver label="Tài chính:" driver={main} showsPhone={showsGaps || !!main} />
      <Driver label="Tài phụ:" driver={support} showsPhone={!!support} />
    </Card>
  );
}

const Heading = ({ text }: { text: string }) => (
  <Text role="heading" style={styles.heading}>
    {text}
  </Text>
);

/**
 * `showsPhone` does not depend on a driver being there. With `showsGaps` and no main driver the
 * card shows "-" for the name and "-" for the phone, while an absent support driver gets the name
 * row alone.
 */
const Driver = ({ label, driver, showsPhone }: { label: string; driver?: VehicleDriver; showsPhone: boolean }) => (
  <>
    <RowContent leftValue={label} rightValue={userText(driver) || '-'} containerRightStyle={styles.name} />
    {showsPhone && (
      <RowContent
        rightValue={` ${driver?.phone ?? '-'}`}
        rightTextStyle={{ color: blue }}
        iconRight={<MaterialCommunityIcons name="phone" size={16} color={blue} />}
      />
    )}
  </>
);

const styles = StyleSheet.create({
  plate: textStyle(18, 'semibold', 700, ColorPalette.black),
  heading: { ...textStyle(15, 'semibold', 600, ColorPalette.black), marginTop: 8 },
  name: { flex: 3 },
});
