import type { Id } from '@/api/client/engine';
import { allDoubts } from '@/components/data/records/doubts';
import { recordId } from '@/components/data/records/uploads';
import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { navigate } from '@/navigation/ref';
import { useStored } from '@/platform/keyValue';
import { dayText } from '@/utils/dateTexts';
import { ActionButton, ButtonsRow } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { findLostHandovers } from './lostHandovers';

const steps = { 1: 'bàn giao xe', 2: 'nhận xe' };

/** The way to the photos of handovers whose answer was lost. */
export function LostHandovers({ userId }: { userId: Id }) {
  const found = useLoad(findLostHandovers, [userId], { silent: true }).data ?? [];
  const open = useStored(() => allDoubts().reduce((ids, { id }) => `${ids} ${id}`, ''));
  const lost = found.filter(({ doubt }) => open.includes(doubt.id)); // its answer may have come meanwhile

  return lost.map(({ type, doubt }) => (
    <Card key={doubt.id}>
      <CardHead title="Chưa có ảnh xe" />
      <Text>
        {`Lần ${steps[type]} lúc ${dayText(doubt.at, 'HH:mm DD/MM')} chưa có ảnh. Ảnh được gửi ngay khi hệ thống xác nhận lần ${steps[type]} này.`}
      </Text>
      <ButtonsRow>
        <ActionButton
          title="Chụp ảnh xe"
          icon="camera"
          onPress={() => navigate('ImageVehicle', { id: recordId, type, doubt: doubt.id })}
        />
      </ButtonsRow>
    </Card>
  ));
}
