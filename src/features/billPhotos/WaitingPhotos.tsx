import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { PressBase } from '@/components/buttons/PressBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { ColorPalette, Spacings, SpacingsRW, textStyle } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { outbox, useOutbox, type Entry } from '@/platform/outbox';
import { settleHeldPhotos } from './submitWithPhotos';

const stateText = {
  waiting: 'Đang chờ gửi',
  held: 'Chưa rõ hệ thống đã ghi nhận hay chưa',
  refused: 'Hệ thống không nhận ảnh này',
};

/** What a photo needs on a good line. */
const usualTime = 3000;

/** What waits for longer. A notice that came and went with each photo would move what the thumb is about to press. */
function useLatePhotos() {
  const entries = useOutbox();
  const [now, setNow] = useState(Date.now);

  useEffect(() => {
    const timer = setTimeout(() => setNow(Date.now()), usualTime);
    return () => clearTimeout(timer);
  }, [entries]);

  return entries.filter(({ state, since }) => state === 'refused' || now - since >= usualTime);
}

/** Says while photos wait to be sent, and for which codes. A press shows them. Nothing waits: nothing shows. */
export function WaitingPhotos() {
  const entries = useLatePhotos();
  const [isOpen, setOpen] = useState(false);

  if (entries.length === 0) return null;

  const codes = [...new Set(entries.flatMap(({ codes }) => codes))];
  const notice = `Còn ${entries.length} ảnh chưa gửi: ${codes.join(', ')}`;

  return (
    <>
      <PressBase label={notice} style={styles.notice} onPress={() => setOpen(true)}>
        <MaterialCommunityIcons name="cloud-alert" size={22} color={ColorPalette.blackText} />
        <Text numberOfLines={2} style={styles.noticeText}>
          {notice}
        </Text>
        <MaterialCommunityIcons name="chevron-right" size={22} color={ColorPalette.blackText} />
      </PressBase>
      <ModalListLocation visible={isOpen} title="Ảnh chưa gửi" onClose={() => setOpen(false)}>
        {entries.map((entry) => (
          <WaitingPhoto key={entry.id} entry={entry} onLeave={() => setOpen(false)} />
        ))}
      </ModalListLocation>
    </>
  );
}

function WaitingPhoto({ entry: { id, codes, state, reason, record }, onLeave }: { entry: Entry; onLeave: () => void }) {
  const code = codes.join(', ');
  const photo = useKeptPhoto(id);
  const [isDeleting, setDeleting] = useState(false);

  /** Where the photo waits for another try, unless the service has the delivery. */
  function openBill() {
    onLeave();
    void settleHeldPhotos();
    navigate('PinkBillIndex', { databill: { docode: codes[0] } });
  }

  return (
    <View style={styles.row}>
      <Image source={photo} contentFit="cover" accessibilityLabel={`Ảnh của ${code}`} style={styles.photo} />
      <View style={styles.texts}>
        <Text style={styles.code}>{code}</Text>
        <Text style={state === 'refused' && styles.refused}>{reason || stateText[state]}</Text>
        <View style={styles.actions}>
          {state !== 'held' && <ButtonCustom text="Gửi lại" type="ghost" onPress={() => outbox.release(id)} />}
          {record === 'delivery' && state === 'held' && (
            <ButtonCustom text="Mở vận đơn" type="ghost" onPress={openBill} />
          )}
          {state !== 'waiting' && <ButtonCustom text="Xoá" type="ghost" onPress={() => setDeleting(true)} />}
        </View>
      </View>
      <AgreeCancelDialog
        showAlertDialog={isDeleting}
        setShowAlertDialog={setDeleting}
        confirmAlert={() => outbox.remove(id)}
        title="Xoá ảnh này?"
        des={`Ảnh của ${code} chưa được gửi và sẽ mất.`}
      />
    </View>
  );
}

function useKeptPhoto(id: string) {
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    outbox.addressOf(id).then(setAddress, () => {}); // the reason beside it says that the photo is gone
  }, [id]);
  return address;
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingVertical: Spacings.x8,
    paddingHorizontal: SpacingsRW.x16,
    backgroundColor: ColorPalette.yellow,
  },
  noticeText: { ...textStyle(14, 'regular', 500), flex: 1 },
  row: { flexDirection: 'row', gap: 12, paddingVertical: Spacings.x12, paddingHorizontal: SpacingsRW.x16 },
  photo: { width: 72, height: 96, borderRadius: 8, backgroundColor: ColorPalette.background },
  texts: { flex: 1, gap: 4 },
  code: textStyle(16, 'medium', 600),
  refused: { color: ColorPalette.red },
  actions: { flexDirection: 'row', gap: 12, marginTop: 'auto' },
});
