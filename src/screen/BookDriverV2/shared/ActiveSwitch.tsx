import { StyleSheet, View } from 'react-native';

import type { ActiveStatus } from '@/api/transport/drivers';
import { PressBase } from '@/components/buttons/PressBase';
import { Slide } from '@/components/motion';

type Props = { label?: string; status?: string; thumb?: string; onChange: (status: ActiveStatus) => void };

/** Whether a vehicle or a driver is active. A press only asks for the other status: the switch moves with the record. */
export function ActiveSwitch({ label = 'Trạng thái hoạt động', status, thumb = '#f5dd4b', onChange }: Props) {
  const isOn = status === 'A';
  return (
    <PressBase
      role="switch"
      label={label}
      checked={isOn}
      style={styles.place}
      onPress={() => onChange(isOn ? 'D' : 'A')}
    >
      <View style={[styles.track, { backgroundColor: isOn ? '#000' : '#767577' }]}>
        <Slide x={isOn ? 22 : 0} style={[styles.thumb, { backgroundColor: isOn ? thumb : '#f4f3f4' }]} />
      </View>
    </PressBase>
  );
}

const styles = StyleSheet.create({
  place: { minHeight: 44, justifyContent: 'center' },
  track: { width: 50, padding: 3, borderRadius: 14 },
  thumb: { width: 22, height: 22, borderRadius: 11 },
});
