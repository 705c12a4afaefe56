/*
 * Shows one driver's record, loaded by the id in the route, and leads on to the edit form, the
 * log, the recent trips and the map. The id and the right to view together decide whether a
 * request has arguments, and the same two conditions choose the message shown on focus. A status
 * change goes from DriverFacts through setStatus, which is also handed reload so that the record
 * can be read again. The screen counts as busy while either the load or the switch is running.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';

import { getDetailedDriverAPI } from '@/api/transport/drivers';
import { PressBase } from '@/components/buttons/PressBase';
import { useLoad } from '@/components/data/useLoad';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { RowContent } from '@/components/rows/RowContent';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { FEATURES } from '@/constants/fleet';
import { ColorPalette, textStyle } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useRights } from '@/store/useRights';
import { showErrorMessage } from '@/utils/messages';
import { ActionButton, navy } from '../shared/ActionButton';
import { CreatorBox, MoreSheet } from '../shared/recordParts';
import { Section } from '../shared/Section';
import { SumaryDriver } from '../shared/SumaryDriver';
import { WhyMissing } from '../shared/WhyMissing';
import { DriverFacts } from './DriverFacts';
import { Performance } from './Performance';
import { sampleCurrentTrip, samplePerformance } from './samples';
import { useDriverStatus } from './useDriverStatus';

/**
 * The two rights are renamed here: views guards the request and the map link, updates guards the
 * edit button in the footer.
 */
const { FLEET_MANAGEMENT__DRIVER__VIEW_DETAIL: views, FLEET_MANAGEMENT__DRIVER__UPDATE: updates } = FEATURES;

export default function DetailedDriver({ route }: ScreenProps<'DetailedDriver'>) {
  const id = route.params?.id;
  const { has } = useRights();
  const [isChoosing, setChoosing] = useState(false);
  // Without an id or without the right to view, the loader gets undefined in place of its
  // arguments.
  const load = useLoad(getDetailedDriverAPI, id && has(views) ? [id] : undefined);
  const { data, isLoading, reload } = load;
  const driver = data?.data;
  const [setStatus, isSwitching] = useDriverStatus();

  // A missing id is reported before a missing right, so one message at most is chosen. It stays
  // undefined when nothing stands in the way.
  const hindrance = !id ? 'Mã tài xế không hợp lệ' : has(views) ? undefined : views.message_errors;
  // useCallback keeps the same function until the message changes. With a new function on each
  // render, the focus effect would run again every time and repeat the message.
  useFocusEffect(useCallback(() => showErrorMessage(hindrance), [hindrance]));

  // Wraps a menu action so that the sheet is told to close before the next screen opens. Otherwise
  // isChoosing would still be true on return, and the sheet would stand open over the record.
  const closing = (open: () => void) => () => {
    setChoosing(false);
    open();
  };

  // Without an id the form would add a driver.
  const edit = () => driver && navigate('AddDriverV2', { id: driver.id });

  // The edit button exists only with the right to update, and pressing it before the driver has
  // loaded does nothing. The current trip is listed straight from the object's entries: each key
  // is both the label and the React key, in the order the object gives them.
  return (
    <FormScreen
      title="Chi tiết tài xế"
      right={<HeaderButton icon="more" onPress={() => setChoosing(true)} />}
      busy={isLoading || isSwitching}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={has(updates) && <ActionButton title="Cập nhật thông tin tài xế" icon="pencil" onPress={edit} />}
    >
      <WhyMissing load={load} />
      <SumaryDriver
        topValue="Tỷ lệ hoàn tất chuyến đúng thời hạn"
        icon={<MaterialCommunityIcons name="truck" size={20} />}
      >
        <Text style={styles.rate}>{samplePerformance.onTime}</Text>
      </SumaryDriver>
      <CreatorBox record={driver} nobody="" />
      <DriverFacts driver={driver} onStatus={(status) => setStatus(driver, status, reload)} />
      <Performance />
      <Section title="Thông tin chuyến xe đang hoạt động">
        {Object.entries(sampleCurrentTrip).map(([label, value]) => (
          <RowContent key={label} leftValue={label} rightValue={value} />
        ))}
        {has(views) && (
          <PressBase style={styles.position} onPress={() => navigate('MapViewDetailDriver')}>
            <MaterialCommunityIcons name="map-marker" size={22} color={ColorPalette.link} />
            <Text style={styles.link}>Xem vị trí xe</Text>
          </PressBase>
        )}
      </Section>
      <MoreSheet
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        actions={{
          Log: closing(() => navigate('LogDriver', { id: driver?.id })),
          'Danh sách chuyến xe gần đây': closing(() => navigate('InComingDriverV2')),
        }}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  rate: textStyle(28, 'semibold', 700, ColorPalette.white),
  position: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 48,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
    borderColor: ColorPalette.link,
    backgroundColor: '#F2FAFF',
  },
  link: textStyle(14, 'semibold', 600, ColorPalette.linkBlue),
});
