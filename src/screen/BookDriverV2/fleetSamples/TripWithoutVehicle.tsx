/*
 * Shows the sample trips under a section of vehicle facts. The section is handed to SampleTrips as
 * its head, while the function given as children draws each trip. No vehicle is read here, so the
 * section is made from labels alone.
 */
import { TitledCheckbox } from '@/components/buttons/TitledCheckbox';
import { Card } from '@/components/rows/Card';
import { RowContent } from '@/components/rows/RowContent';
import { Screen } from '@/components/screen/Screen';
import { ActionButton, navy } from '../shared/ActionButton';
import { Section } from '../shared/Section';
import { Chevron, SampleTrips, TripFacts } from './parts';

/**
 * The order here is the order on the screen. Each label is also the key of its row and must be
 * unique; the value beside it is a dash for all of them.
 */
const labels = [
  'Chi nhánh:',
  'Biển số xe:',
  'Dịch vụ:',
  'Hãng SX:',
  'Nhóm xe:',
  'Loại xe:',
  'KL chuyển chở (Kg):',
  'Dung tích bình xăng (Lít):',
  'KT tổng thể (M):',
  'KT thùng xe (M):',
];

export default function TripWithoutVehicle() {
  return (
    <Screen
      title="Chuyến chưa có xe"
      footerBackground={navy}
      footer={
        <>
          <ActionButton title="Làm mới" icon="cached" tone="grey" />
          <ActionButton title="Cập nhật" icon="check-bold" />
        </>
      }
    >
      <SampleTrips
        head={
          <Section title="Thông tin xe" right={<Chevron />}>
            {labels.map((label) => (
              <RowContent key={label} leftValue={label} rightValue="-" />
            ))}
          </Section>
        }
      >
        {(trip) => (
          <Card>
            <TitledCheckbox checked label={trip.chuyen} />
            <TripFacts trip={trip} />
          </Card>
        )}
      </SampleTrips>
    </Screen>
  );
}
