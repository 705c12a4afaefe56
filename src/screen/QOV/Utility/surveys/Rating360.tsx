/*
 * Shows a fixed notice that no rating period has come, while asking the service about the current
 * month. Of that request just isLoading is used, to mark the screen as busy; the answer itself is
 * not read.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { getEvulation } from '@/api/courier/surveys';
import { useLoad } from '@/components/data/useLoad';
import { MyHeader } from '@/components/headers/MyHeader';
import { Picture } from '@/components/Picture';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, responsiveWidth, textStyle } from '@/constants/tokens';
import { useCourier } from '@/store/useCourier';

/** The rating by colleagues. Whatever the service answers, no period is open yet. */
export default function Rating360() {
  const courier = useCourier();
  // The question waits for the courier. The period is month and year without a separator, so March
  // 2026 is asked for as 032026.
  const { isLoading } = useLoad(
    getEvulation,
    courier && [{ user_id: courier.partnerId, period: dayjs().format('MMYYYY') }],
    { silent: true },
  );

  return (
    <Screen header={<MyHeader title="Đánh giá năng lực 360" />} busy={isLoading}>
      <View style={styles.middle}>
        <Picture name="calendar360" size={responsiveWidth(289)} />
        <Text style={textStyle(16, 'regular', 400, ColorPalette.secondaryText)}>Chưa tới kỳ đánh giá</Text>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 } });
