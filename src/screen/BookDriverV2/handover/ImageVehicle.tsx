/*
 * Collects one photo for each side of a vehicle and hands them to the outbox for upload. The
 * photos live in a kept draft, so they are tied to one handover, one party and one doubt. The
 * footer button first checks that the set is complete, then a confirmation starts the sending.
 * Only after that are the due entry and the draft dropped and the screen left for the place the
 * route's flags name.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { sectionUpload } from '@/api/common/uploads';
import { PressBase } from '@/components/buttons/PressBase';
import { useAction } from '@/components/data/useAction';
import { useKeptForm } from '@/components/data/useKeptForm';
import { HeaderFilterDriver } from '@/components/headers/HeaderFilterDriver';
import { ImageCustom } from '@/components/photos/ImageCustom';
import { Card } from '@/components/rows/Card';
import { FormScreen } from '@/components/screen/FormScreen';
import { ModalNoti } from '@/components/sheets/ModalNoti';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { Routes, ScreenProps } from '@/navigation/params';
import { leaveFor, navigate } from '@/navigation/ref';
import type { Photo } from '@/platform/images';
import { outbox } from '@/platform/outbox';
import { endDrafts } from '@/platform/outbox/drafts';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { PhotoSheet } from '../shared/PhotoSheet';
import { forgetDuePhotos, keyOf } from './duePhotos';
import { SideDrawing, sides, type Side } from './sides';

/**
 * Follows the keys of `sides`. It decides which missing side is named first and in what order the
 * uploads are built.
 */
const order = Object.keys(sides) as Side[];
/**
 * Only the arrangement on the screen. Every side in `sides` must appear here: one without a tile
 * could not be photographed, and `check` would never let the user finish.
 */
const layout: Side[][] = [
  ['left', 'front'],
  ['right', 'back'],
];

const warnings = {
  sender: 'Hình ảnh được xem như bằng chứng về hiện trạng xe khi phát sinh sự cố. Hãy kiểm tra kỹ trước khi bàn giao !',
  receiver:
    'Hình ảnh được xem như bằng chứng về hiện trạng xe khi phát sinh sự cố. Hãy đảm bảo cập nhật ảnh xe đầy đủ.',
};

/** The state of a vehicle at its handover: a photo of each side. They belong to this handover alone. */
export default function ImageVehicle({ route: { params } }: ScreenProps<'ImageVehicle'>) {
  // Any change of handover, party or doubt mounts a new form, so photos held in state cannot slip
  // into another handover.
  return <HandoverPhotos key={`${params.id} ${params.type} ${params.doubt}`} {...params} />;
}

function HandoverPhotos({ id, type, isHome, isVehicle, doubt }: Routes['ImageVehicle']) {
  // `keyOf` puts the type before the id, so the sender's draft for handover 7 contains "1/7" and
  // the receiver's "2/7". The doubt is part of the name too, and `endDrafts` must be given this
  // same name.
  const draft = `Driver handover ${keyOf({ id, type })} ${doubt ?? ''}` as const;
  const [photos, addPhotos] = useKeptForm<Partial<Record<Side, Photo>>>(draft, {}, true);
  const [taking, setTaking] = useState<Side>();
  const [isAsking, setAsking] = useState(false);

  function check() {
    // Finds the first gap only, so one message shows at a time. With front and back both lacking,
    // the user hears of whichever comes first in `order`. The confirmation opens only for a full
    // set, on which the `!` in `finish` relies.
    const lacking = order.find((side) => !photos[side]);
    if (lacking) showErrorMessage(sides[lacking].missing);
    else setAsking(true);
  }

  function goOn() {
    // `isHome` is tested first. A receiver comes with neither flag and ends on the plain home.
    if (isHome) navigate('MainTabDriver', { isVehicleHandover: true });
    else if (isVehicle)
      leaveFor('CategoryDriver'); // which may be a tab
    else navigate('MainTabDriver');
  }

  const [finish] = useAction(async ({ leave }) => {
    // One upload for each side. The section, `object_id` and `type` are also what `areOnTheirWay`
    // compares to tell whether photos for a handover are already queued, so a change here needs
    // the same change there.
    const uploads = order.map((side) =>
      sectionUpload('Driver', {
        section: 'section_img_vehicle_handover',
        data: { object_id: id, type, img_type: 'vehicle_handover', object_type: sides[side].object_type },
        photo: photos[side]!,
        code: 'Bàn giao xe',
      }),
    );
    // While the handover itself is in doubt, the uploads are held under that doubt, and the outbox
    // is told to retry once all of them are held. If holding one fails, nothing below runs, so the
    // draft and the due entry remain. Without a doubt they are added at once and not waited for.
    if (doubt) await Promise.all(uploads.map((upload) => outbox.hold(upload, doubt))).then(outbox.retry);
    else uploads.forEach((upload) => void outbox.add(upload));
    // Must follow the handing over to the outbox: this entry is what still reminds the user of the
    // photos.
    forgetDuePhotos(id, type);
    endDrafts(draft);
    setAsking(false);
    showSuccessMessage('Chụp ảnh thành công');
    leave(goOn);
  });

  return (
    <FormScreen
      header={<HeaderFilterDriver title="Chụp ảnh xe" left={<></>} />}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={<ActionButton title="Hoàn tất" icon="check" onPress={check} />}
    >
      <Card style={styles.box}>
        <CardHead title="Cập nhật hình ảnh" />
        <Text>Hình ảnh xe</Text>
        {layout.map((row, index) => (
          <View key={index} style={styles.row}>
            {row.map((side) => (
              <Tile key={side} side={side} photo={photos[side]} onPress={() => setTaking(side)} />
            ))}
          </View>
        ))}
      </Card>
      <PhotoSheet
        visible={!!taking}
        onClose={() => setTaking(undefined)}
        onPhoto={(photo) => taking && addPhotos({ [taking]: photo })}
      />
      <ModalNoti
        visible={isAsking}
        modalType="confirm"
        iconName="camera-outline"
        title={type === 1 ? warnings.sender : warnings.receiver}
        backText="Xem lại"
        confirmText="Đồng ý"
        onClose={() => setAsking(false)}
        onConfirm={finish}
      />
    </FormScreen>
  );
}

const Tile = ({ side, photo, onPress }: { side: Side; photo?: Photo; onPress: () => void }) => (
  <ImageCustom
    url={photo?.uri}
    titleNoImage={sides[side].name}
    imageStyle={styles.photo}
    onPress={onPress}
    IconImage={
      <PressBase style={[styles.photo, styles.empty]} onPress={onPress}>
        <Text>{sides[side].name}</Text>
        <SideDrawing side={side} />
      </PressBase>
    }
  />
);

const styles = StyleSheet.create({
  box: { gap: 10 },
  row: { flexDirection: 'row', gap: 10 },
  photo: { width: '100%', height: 150 },
  empty: { alignItems: 'center', gap: 8, paddingTop: 14 },
});
