/*
 * Shows a card for each handover whose photos are still lacking, with a button that opens the
 * photo screen for it. The handovers are loaded once for the user and then narrowed by the stored
 * keys.
 */
import type { Id } from '@/api/client/engine';
import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { navigate } from '@/navigation/ref';
import { useStored } from '@/platform/keyValue';
import { dayText } from '@/utils/dateTexts';
import { ActionButton, ButtonsRow } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { findLostHandovers, openHandovers } from './lostHandovers';

/**
 * Keyed by the type of the photos: 1 for the sender, 2 for the receiver.
 */
const steps = { 1: 'bàn giao xe', 2: 'nhận xe' };

/** The way to the photos of handovers whose user has not come to them. */
export function LostHandovers({ userId }: { userId: Id }) {
  const found = useLoad(findLostHandovers, [userId], { silent: true }).data ?? [];
  // The stored text is a list of keys parted by spaces. A card goes once its key leaves that list,
  // even though `found` still holds the handover.
  const open = useStored(openHandovers).split(' ');

  return found
    .filter(({ key }) => open.includes(key))
    .map(({ key, at, photos }) => (
      <Card key={key}>
        <CardHead title="Chưa có ảnh xe" />
        <Text>
          {`Lần ${steps[photos.type]} lúc ${dayText(at, 'HH:mm DD/MM')} chưa có ảnh.`}
          {photos.doubt && ` Ảnh được gửi ngay khi hệ thống xác nhận lần ${steps[photos.type]} này.`}
        </Text>
        <ButtonsRow>
          <ActionButton title="Chụp ảnh xe" icon="camera" onPress={() => navigate('ImageVehicle', photos)} />
        </ButtonsRow>
      </Card>
    ));
}
