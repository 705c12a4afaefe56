import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { PressBase } from '@/components/buttons/PressBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { deleteAlone, needsRecord, sendAlone } from '@/components/data/records/uploads';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import type { SubAppName } from '@/constants/subApps';
import { ColorPalette, Spacings, SpacingsRW, textStyle } from '@/constants/tokens';
import { outbox, useOutbox, type Entry } from '@/platform/outbox';
import { formatCurrency } from '@/utils/numbers';

type NextTry = {
  text: string;
  open: () => void;
  /** Nobody can ask the service whether it has the record: the photo may also go as it is. */
  isUnsure?: boolean;
};

type Props = {
  subApp: SubAppName;
  /** The way to the form in which a held one can be submitted again. */
  nextTryOf?: (entry: Entry) => NextTry | undefined;
};

const stateText = {
  waiting: 'Đang chờ gửi',
  held: 'Chưa rõ hệ thống đã ghi nhận hay chưa',
  refused: 'Hệ thống không nhận',
};

/** What a photo needs on a good line. */
const usualTime = 3000;
const retryTime = 20_000;

/** What waits for longer. A notice that came and went with each photo would move what the thumb is about to press. */
function useLate(entries: Entry[]) {
  // The clock may have been set back.
  const [late, setLate] = useState(() => entries.filter(({ since }) => Math.abs(Date.now() - since) >= usualTime));

  useEffect(() => {
    if (entries.length === 0) return;
    const timer = setTimeout(() => setLate(entries), usualTime);
    return () => clearTimeout(timer);
  }, [entries]);

  return entries.filter(({ id, state }) => state === 'refused' || late.some((entry) => entry.id === id));
}

const nameOf = ({ photo, amount }: Entry) => (photo ? 'ảnh' : amount ? 'khoản tiền' : 'bản ghi');

export function noticeOf(entries: Entry[]) {
  const what = ['ảnh', 'khoản tiền', 'bản ghi']
    .map((name) => [entries.filter((entry) => nameOf(entry) === name).length, name] as const)
    .flatMap(([count, name]) => (count > 0 ? `${count} ${name}` : []))
    .join(' và ')
    .replace(/ và (?=.* và )/, ', ');
  return `Còn ${what} chưa gửi: ${[...new Set(entries.flatMap(({ codes }) => codes))].join(', ')}`;
}

/** Says while a sub-app's uploads wait, and for which codes, and keeps trying them. A press shows them. */
export function WaitingUploads({ subApp, nextTryOf }: Props) {
  const own = useOutbox(subApp);
  const entries = useLate(own).filter(({ isNotice }) => !isNotice);
  const [isOpen, setOpen] = useState(false);
  // A notice that is held alone follows a step that may never have been taken: it is no reason to go on asking.
  const isEmpty = own.every(({ isNotice, state }) => isNotice && state === 'held');

  useEffect(() => {
    if (isEmpty) return;
    const timer = setInterval(outbox.retry, retryTime);
    return () => clearInterval(timer);
  }, [isEmpty]);

  if (entries.length === 0) return null;
  const notice = noticeOf(entries);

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
          <WaitingUpload key={entry.id} entry={entry} nextTry={nextTryOf?.(entry)} onLeave={() => setOpen(false)} />
        ))}
      </ModalListLocation>
    </>
  );
}

function WaitingUpload({ entry, nextTry, onLeave }: { entry: Entry; nextTry?: NextTry; onLeave: () => void }) {
  const { id, codes, state, reason, photo, amount } = entry;
  const code = codes.join(', ');
  const what = nameOf(entry);
  const [isDeleting, setDeleting] = useState(false);
  const isHeld = state === 'held';
  // A photo that its form cannot take any more may be sent as it is: the reason is shown.
  const mayGo = !isHeld || (!needsRecord(entry) && (!nextTry || nextTry.isUnsure || !!reason));

  function tryAgain() {
    onLeave();
    outbox.retry(); // the service may have the record by now
    nextTry?.open();
  }

  return (
    <View style={styles.upload}>
      <View style={styles.row}>
        {photo && <KeptPhoto id={id} label={`Ảnh của ${code}`} />}
        <View style={styles.texts}>
          <Text style={styles.code}>{code}</Text>
          {!!amount && <Text>Tiền đã thu: {formatCurrency(amount)}</Text>}
          <Text style={state === 'refused' && styles.refused}>{reason || stateText[state]}</Text>
        </View>
      </View>
      <View style={styles.actions}>
        {isHeld && nextTry && <ButtonCustom title={nextTry.text} type="ghost" onPress={tryAgain} />}
        {mayGo && <ButtonCustom title={isHeld ? 'Vẫn gửi' : 'Gửi lại'} type="ghost" onPress={() => sendAlone(entry)} />}
        <ButtonCustom title="Xoá" type="ghost" onPress={() => setDeleting(true)} />
      </View>
      <AgreeCancelDialog
        visible={isDeleting}
        onClose={setDeleting}
        onConfirm={() => deleteAlone(entry)}
        title={`Xoá ${what} này?`}
        text={`${what[0]!.toUpperCase()}${what.slice(1)} của ${code} chưa được gửi và sẽ mất.`}
      />
    </View>
  );
}

function KeptPhoto({ id, label }: { id: string; label: string }) {
  const [address, setAddress] = useState<string>();
  useEffect(() => {
    outbox.addressOf(id).then(setAddress, () => {}); // the reason beside it says that the photo is gone
  }, [id]);
  return <Image source={address} contentFit="cover" accessibilityLabel={label} style={styles.photo} />;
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
  upload: { gap: 8, paddingVertical: Spacings.x12, paddingHorizontal: SpacingsRW.x16 },
  row: { flexDirection: 'row', gap: 12 },
  photo: { width: 72, height: 96, borderRadius: 8, backgroundColor: ColorPalette.background },
  texts: { flex: 1, gap: 4 },
  code: textStyle(16, 'medium', 600),
  refused: { color: ColorPalette.red },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
