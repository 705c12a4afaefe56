/*
 * Lists the sample drivers with portrait, phone, status and details of their vehicle and trip. The
 * filter button in the header opens a sheet of statuses, and the only state is whether that sheet
 * is open. A card leads on to the activity history, which is not told whose card it was.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { PagedList } from '@/components/data/PagedList';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Screen } from '@/components/screen/Screen';
import { DEFAULT_AVATAR_URL } from '@/constants/settings';
import { navigate } from '@/navigation/ref';
import { Portrait } from '../drivers/Portrait';
import { ActionButton, ButtonsRow } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { userText } from '../shared/people';
import { PhoneLink } from '../shared/PhoneLink';
import { MoreSheet } from '../shared/recordParts';
import { Line } from '../shared/Section';
import { useFleetOptions } from './fleetFilter';
import { link, SampleBadge, timeRows } from './parts';
import { SAMPLE_DRIVERS } from './samples';
import { SearchHeader } from './SearchHeader';

/**
 * Each text is both the label and the key of an action in the sheet, so no two may be equal. The
 * spaces in front are part of the text.
 */
const statuses = ['     Tất cả', 'Chưa có chuyến', 'Đang vận chuyển', '   Đã có xe'];

/**
 * The rows take their values from one driver at a time. The vehicle's three parts are joined
 * without filtering, so 'A', 'B' and 'C' give 'A - B - C', while a missing part still leaves its
 * separators.
 */
const rows: InfoRow<(typeof SAMPLE_DRIVERS)[number]>[] = [
  { label: 'Xe phụ trách:', value: (one) => [one.license_plate_short, one.group_name, one.type_name].join(' - ') },
  { label: 'Chuyến đang phụ trách:', value: (one) => one.chuyen, style: link },
  { label: 'Tuyến:', value: (one) => one.tuyen },
  ...timeRows,
];

export default function DriverListDashboard() {
  useFleetOptions();
  const [isFiltering, setFiltering] = useState(false);
  // Shared by the sheet's own closing and by every status, so choosing one closes the sheet and
  // leaves the list whole.
  const close = () => setFiltering(false);

  return (
    <Screen header={<SearchHeader title="Danh sách tài xế" onFilter={() => setFiltering(true)} />}>
      <PagedList
        list={{ items: SAMPLE_DRIVERS, isLoading: false }}
        empty="Không tìm thấy xe"
        renderItem={(driver) => (
          <Card>
            <Line>
              <Portrait url={driver.profile.avatar || DEFAULT_AVATAR_URL} size={72} />
              <View style={{ flex: 1, gap: 4 }}>
                <CardHead title={userText(driver)} />
                <PhoneLink phone={driver.phone} />
                <SampleBadge status={driver.status} />
              </View>
            </Line>
            <InfoRows item={driver} rows={rows} />
            <ButtonsRow>
              <ActionButton title="Lịch sử hoạt động" tone="outlined" onPress={() => navigate('ActivityHistory', {})} />
              <ActionButton title="Chọn" tone="grey" />
            </ButtonsRow>
          </Card>
        )}
      />
      <MoreSheet
        visible={isFiltering}
        onClose={close}
        actions={Object.fromEntries(statuses.map((text) => [text, close]))}
      />
    </Screen>
  );
}
