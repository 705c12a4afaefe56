/*
 * Shows one sample vehicle with its current trip, its next trip and the drivers of each. The
 * content is the same however the screen is reached, as no route parameters are read. Both trips
 * share their code, route and crew. Only the crew of the next trip can be edited, which leads to
 * the driver list.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { ImageAssets } from '@/assets/ImageAssets';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { RowContent } from '@/components/rows/RowContent';
import { Tag } from '@/components/rows/Tag';
import { Screen } from '@/components/screen/Screen';
import { DEFAULT_AVATAR_URL } from '@/constants/settings';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { nowDate } from '@/utils/dateTexts';
import { ActionButton, navy } from '../shared/ActionButton';
import { DriverCard } from '../shared/DriverCard';
import { userText } from '../shared/people';
import { Subtitle } from '../shared/recordParts';
import { Section } from '../shared/Section';
import { useFleetOptions } from './fleetFilter';
import { link } from './parts';
import { SAMPLE_CREW, SAMPLE_VEHICLE_DETAIL as sample } from './samples';

export default function DetailVehicleDashBoard() {
  useFleetOptions();
  // One element is placed in both trip sections, which React allows because elements are immutable
  // descriptions. A change here therefore shows in both places.
  const trip = (
    <>
      <RowContent leftValue="Chuyến:" rightValue={sample.chuyen} rightTextStyle={link} />
      <RowContent leftValue="Tuyến:" rightValue={sample.tuyen} />
    </>
  );

  // The departure time comes from nowDate and not from the sample, so it differs from one opening
  // to the next.
  return (
    <Screen
      title="Chi tiết xe"
      background={ColorPalette.background}
      footerBackground={navy}
      footer={
        <>
          <ActionButton title="Lịch trình xe" icon="calendar-month" tone="grey" />
          <ActionButton title="Thêm chuyến" icon="truck-plus" />
        </>
      }
    >
      <ScrollView contentContainerStyle={styles.page}>
        <Section title="Thông tin xe">
          <RowContent leftValue="Tên xe" rightValue={sample.name} />
          <RowContent leftValue="Chi nhánh:" rightValue={sample.branch} />
          <RowContent
            leftValue="Trạng thái:"
            rightComponent={<Tag value={sample.status} bg={ColorPalette.linkBlue} leftTextStyle={styles.status} />}
          />
        </Section>
        <Section title="Chuyến xe đang hoạt động">
          {trip}
          <RowContent leftValue="Trạm hiện tại:" rightValue={sample.stop} />
          <RowContent leftValue="Trạm kế:" rightValue={sample.nextStop} />
          <Subtitle>Tài xế phụ trách</Subtitle>
          <Crew />
        </Section>
        <Section title="Chuyến xe kế tiếp">
          {trip}
          <RowContent leftValue="Giờ khởi hành:" rightValue={nowDate('DD MM YYYY HH:mm')} />
          <Subtitle>Tài xế phụ trách kế tiếp</Subtitle>
          <Crew onEdit={() => navigate('DriverListDashboard', {})} />
        </Section>
      </ScrollView>
    </Screen>
  );
}

/**
 * The handler alone decides whether the crew can be edited: with onEdit the cards get both the
 * edit mark and the action, without it neither.
 */
function Crew({ onEdit }: { onEdit?: () => void }) {
  // The two places are filled by position and not by is_main, so the order of SAMPLE_CREW matters.
  // A third driver would be dropped, and a missing second one would leave nothing below the icon.
  // The avatar falls back with ||, so an empty string also leads to the default address and, if
  // that is empty too, to the bundled picture.
  const [main, support] = SAMPLE_CREW.map((driver) => (
    <DriverCard
      key={driver.phone}
      type={driver.Driver.is_main}
      avatar={driver.profile.avatar || DEFAULT_AVATAR_URL || ImageAssets.AvatarDriver}
      username={userText(driver)}
      phone={driver.phone}
      isDelete={false}
      isEdit={!!onEdit}
      onPressUpdate={onEdit}
    />
  ));
  return (
    <>
      {main}
      <MaterialCommunityIcons name="swap-vertical" size={26} style={styles.between} />
      {support}
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: 10, padding: 12 },
  status: { color: ColorPalette.white },
  between: { alignSelf: 'center' },
});
