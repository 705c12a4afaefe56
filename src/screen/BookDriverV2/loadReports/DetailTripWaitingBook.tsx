/*
 * Draws a load report from fixed values: a section with one warehouse and its weight rows, then a
 * section with two trip blocks. The status badge is the exception, as its name and colour are
 * looked up through `useEnum`. The route's `id` decides nothing but the title.
 */
import { useState } from 'react';

import { InfoRows } from '@/components/rows/InfoRows';
import { FormScreen } from '@/components/screen/FormScreen';
import { KEY_ENUM } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { useEnum } from '../shared/masterData';
import { Block, Section } from '../shared/Section';
import { TripBadge } from '../shared/TripBadge';
import { lineRows } from './reportRows';

/**
 * The added row comes first and ignores the item it is given, while the rows of `lineRows` read
 * theirs from the sample.
 */
const rows: typeof lineRows = [
  { label: ' Kho nhận:', labelIcon: 'warehouse', value: () => 'Kho Nghệ An' },
  ...lineRows,
];
/**
 * These value functions take no item, which is why a plain trip name can be passed as `item`
 * below.
 */
const tripRows = ['Mã chuyến xe:', 'Ngày tạo:', 'Số Kg nhận:'].map((label) => ({ label, value: () => '-' }));

/** How a load report will show the trips that carry it. Its content is a sample, and no screen leads here. */
export default function DetailTripWaitingBook({ route }: ScreenProps<'DetailTripWaitingBook'>) {
  // Stays undefined as long as no item has the id 'O'; the badge then gets neither name nor
  // colour.
  const status = useEnum(KEY_ENUM.StatusBooking).items.find(({ id }) => id === 'O');
  // The initializer runs once per mount, so the time does not move on with each render.
  const [sample] = useState(() => ({ updatedAt: new Date().toISOString(), amount: 200 }));

  return (
    <FormScreen
      title={route.params?.id ? 'Cập nhật báo tải' : 'Tạo báo tải'}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={<ActionButton title="Cập nhật" onPress={() => {}} />}
    >
      <Section
        title="MES08239984"
        right={<TripBadge trip={{ status_name: status?.name, status_color: status?.color }} />}
      >
        <InfoRows item={sample} rows={rows} />
      </Section>
      <Section title="Thông tin vận chuyển">
        {['Chuyến 1', 'Chuyến 2'].map((trip) => (
          <Block key={trip}>
            <CardHead title={trip} />
            <InfoRows item={trip} rows={tripRows} />
          </Block>
        ))}
      </Section>
    </FormScreen>
  );
}
