/*
 * Tries the camera, file, scanner and photo components against one set of local state. The photo
 * sections add to a single list of URIs, which the grid draws and removes from, while the framed
 * portrait keeps a URI of its own. Scanned codes go into a second list, whose last entry is used
 * for the photo that must show its code and for the outbox entry. One CodeScanner serves both scan
 * buttons, opened and configured by the reader mode.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { CodeScanner } from '@/components/capture/CodeScanner';
import { ButtonCamera } from '@/components/photos/ButtonCamera';
import { ButtonCameraFile } from '@/components/photos/ButtonCameraFile';
import { CameraOnly } from '@/components/photos/CameraOnly';
import { FileMultiSelectCamera } from '@/components/photos/FileMultiSelectCamera';
import { ImageCustom } from '@/components/photos/ImageCustom';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import { UploadOnly } from '@/components/photos/UploadOnly';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { expressPhoto } from '@/features/billPhotos/expressPhoto';
import { WaitingPhotos } from '@/features/billPhotos/WaitingPhotos';
import { navigate } from '@/navigation/ref';
import { outbox } from '@/platform/outbox';

export default function Capture() {
  // Keeps scan order and repeats, so at(-1) is the latest scan. Before the first one the outbox
  // entry falls back to 'VD001'.
  const [codes, setCodes] = useState<string[]>([]);
  // Undefined means closed. 'one' opens the scanner with readsOn false; 'many' sets it true and
  // adds the running count as a message. Taking a code only extends the list, and this state
  // changes back through onClose.
  const [reader, setReader] = useState<'one' | 'many'>();
  // Holds plain strings: UploadOnly's items give their path, the other sources their uri. Removal
  // goes by index and not by value, so taking index 2 out of [a, b, a] leaves [a, b].
  const [photos, setPhotos] = useState<string[]>([]);
  const [portrait, setPortrait] = useState<string>();
  // ImageCustom does not hold this itself: its press sets it, and its onClose or a new portrait
  // clears it.
  const [isChanging, setChanging] = useState(false);

  // Appends to the latest list through the updater, so two photos reported before a render both
  // stay: [a] becomes [a, b, c].
  const add = ({ uri }: { uri: string }) => setPhotos((photos) => [...photos, uri]);

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <WaitingPhotos />

      <Section title={`Mã đã quét: ${codes.join(', ')}`}>
        <PrimaryButton title="Quét một mã" style={styles.half} onPress={() => setReader('one')} />
        <PrimaryButton title="Quét nhiều mã" style={styles.half} onPress={() => setReader('many')} />
        <PrimaryButton
          title="Tra cứu vận đơn"
          style={styles.half}
          onPress={() => navigate('CameraScan', { screen: 'FindBill' })}
        />
        <PrimaryButton
          title="Thư viện ảnh"
          style={styles.half}
          onPress={() => navigate('GalleryScreen', { screen: 'DoBillQOV' })}
        />
      </Section>

      <Section title="Một ảnh">
        <ButtonCamera setImageUrl={add} />
        <ButtonCameraFile setImageUrl={add} />
      </Section>
      <Section title="Ảnh vận đơn: mã vừa quét phải có trong khung hình">
        <ButtonCameraFile ischeckDO doCode={codes.at(-1) ?? ''} setImageUrl={add} />
      </Section>
      <Section title="Trên dòng danh sách">
        <CameraOnly buttoncustom setImageUrl={add} />
        <CameraOnly typeScan="1" setImageUrl={add} />
        <UploadOnly multi setImageArrUrl={(chosen) => setPhotos([...photos, ...chosen.map(({ path }) => path)])} />
      </Section>
      <Section title="Nhiều ảnh">
        <FileMultiSelectCamera
          multi
          setImageUrl={add}
          setImageArrUrl={(chosen) => setPhotos([...photos, ...chosen.map(({ uri }) => uri)])}
        />
      </Section>
      <PhotoGrid photos={photos} onRemove={(index) => setPhotos(photos.filter((_, other) => other !== index))} />

      <Section title="Khung ảnh">
        <ImageCustom
          url={portrait}
          titleNoImage="Ảnh mặt trước GPLX"
          imageStyle={styles.photo}
          clearImg={!!portrait}
          onClear={() => setPortrait(undefined)}
          onPress={() => setChanging(true)}
          visibleAttach={isChanging}
          onClose={() => setChanging(false)}
          renderAttach={
            <ButtonCamera
              setImageUrl={({ uri }) => {
                // Closing is a separate step because visibleAttach follows isChanging; storing the
                // photo alone would leave the attachment choice open.
                setPortrait(uri);
                setChanging(false);
              }}
            />
          }
        />
        <ImageCustom editable={false} imageStyle={styles.photo} />
      </Section>

      <PrimaryButton
        title="Giữ ảnh cuối trong hộp gửi"
        onPress={() => outbox.hold(expressPhoto('RD', codes.at(-1) ?? 'VD001', { uri: photos.at(-1) ?? '' }))}
      />

      <CodeScanner
        visible={reader !== undefined}
        readsOn={reader === 'many'}
        message={reader === 'many' ? `Đã quét ${codes.length} mã` : undefined}
        onCode={(code) => setCodes([...codes, code])}
        onClose={() => setReader(undefined)}
      />
    </ScrollView>
  );
}

/**
 * Puts a title above a wrapping row, so a section takes any number of buttons without its own
 * layout.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.row}>{children}</View>
    </View>
  );
}

/**
 * Two half buttons fit on a line only if the 4% left over covers the gap of 10, which needs a row
 * at least 250 wide. A 360 wide screen less its padding leaves 328, and 4% of that is about 13.
 */
const styles = StyleSheet.create({
  page: { gap: 20, padding: 16, backgroundColor: ColorPalette.background },
  section: { gap: 8 },
  title: textStyle(14, 'medium', 600),
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  half: { width: '48%', marginTop: 0 },
  photo: { minHeight: 100, borderRadius: 11 },
});
