/*
 * Shows the courier's portrait and document pictures and takes in new ones. The hook holds this
 * visit's pictures by slot and sends them through the outbox when the form is saved; the component
 * draws a stored picture, a new one or an add button for each slot. Clearing touches both sides:
 * the path in the profile, and the picture held here with its waiting entry in the outbox.
 */
import { Fragment, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { messageOf } from '@/api/client/rules';
import { sectionUpload } from '@/api/common/uploads';
import { PressBase } from '@/components/buttons/PressBase';
import { Feather } from '@/components/icons/Feather';
import { ButtonCamera } from '@/components/photos/ButtonCamera';
import { ImageCustom } from '@/components/photos/ImageCustom';
import { ModalBottom } from '@/components/sheets/ModalBottom';
import { Text } from '@/components/text';
import { baseUrls } from '@/constants/settings';
import { ColorPalette } from '@/constants/tokens';
import type { Photo } from '@/platform/images';
import { outbox } from '@/platform/outbox';
import { fileNameOf } from '@/utils/fileNameOf';
import { commonFailure, showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { Subtitle, type Editing } from './fields';

/**
 * Each key is at once the profile field with the stored path and the type sent with the upload.
 */
type Slot = 'avatar' | 'identity_front' | 'identity_back' | 'vneid_image' | 'cic_image';

/**
 * The same table draws the slots and drives send, so a slot left out here would be neither shown
 * nor sent. Without takesLibrary the camera button gets dontshowupload.
 */
const rows: { heading: string; slots: { key: Slot; name: string; hasCaption?: boolean }[]; takesLibrary?: boolean }[] =
  [
    { heading: 'Ảnh chụp chân dung:', slots: [{ key: 'avatar', name: 'chân dung' }] },
    {
      heading: 'Ảnh chụp CCCD:',
      slots: [
        { key: 'identity_front', name: 'Mặt trước', hasCaption: true },
        { key: 'identity_back', name: 'Mặt sau', hasCaption: true },
      ],
    },
    { heading: 'Ảnh chụp định danh VNeID:', slots: [{ key: 'vneid_image', name: 'VNeID' }], takesLibrary: true },
    { heading: 'Ảnh CIC:', slots: [{ key: 'cic_image', name: 'CIC' }], takesLibrary: true },
  ];

/** The photos of this visit. Each goes out until it is stored, and stays in sight afterwards. */
export function useNewPhotos() {
  const [photos, setPhotos] = useState<Partial<Record<Slot, Photo>>>({});
  // Tells photos apart by object, not by slot, so a replacement counts as new. A ref is enough, as
  // nothing on screen depends on it.
  const handedOver = useRef(new Set<Photo>());

  async function upload(type: Slot, emp_code: string) {
    const photo = photos[type];
    if (!photo) return;
    const isWaiting = outbox.all().some((entry) => entry.photo?.uri === photo.uri);
    // A photo handed over earlier that no longer waits is finished with, and saving again must not
    // send it twice. One that still waits goes on to outbox.add once more.
    if (handedOver.current.has(photo) && !isWaiting) return;
    handedOver.current.add(photo);

    const data = { file_name: fileNameOf(photo.uri), type, emp_code };
    const { end, reply } = await outbox.add(
      sectionUpload('QOV', { section: 'image_hrm_queue', data, photo, code: emp_code }),
    );
    (end === 'sent' ? showSuccessMessage : showErrorMessage)(reply ? messageOf(reply) : commonFailure);
  }

  function set(slot: Slot, photo?: Photo) {
    // A photo that the user has replaced or removed must not arrive after the new one.
    const before = photos[slot];
    // Entries are matched by uri. The removals are not awaited, so the new photo shows without
    // delay.
    for (const entry of outbox.all()) if (before && entry.photo?.uri === before.uri) void outbox.remove(entry.id);
    setPhotos((held) => ({ ...held, [slot]: photo }));
  }

  return {
    photos,
    set,
    // The slots start together and each upload reports for itself; slots without a photo return
    // without a message.
    send: (code: string) => Promise.all(rows.flatMap(({ slots }) => slots.map(({ key }) => upload(key, code)))),
  };
}

type Props = Editing & { isLocked: boolean; taken: ReturnType<typeof useNewPhotos> };

export function IdentityPhotos({ profile, change, isLocked, taken }: Props) {
  // The slot the sheet is open for; undefined keeps it closed. 'avatar' asks for the front camera,
  // the other slots for the back one.
  const [asked, setAsked] = useState<{ key: Slot; takesLibrary?: boolean }>();

  function clear(key: Slot) {
    // Both sources must go, or clearing the stored path would bring this visit's picture into
    // view. A slot with no stored path adds no change to the form.
    if (profile[key]) change({ [key]: '' });
    taken.set(key);
  }

  return (
    <>
      {rows.map(({ heading, slots, takesLibrary }) => (
        <Fragment key={heading}>
          <Subtitle>{heading}</Subtitle>
          <View style={styles.row}>
            {slots.map(({ key, name, hasCaption }) => {
              // The stored path goes before the new photo. A filled slot has no add button, so it
              // must be cleared before another picture can be taken. A locked form draws empty
              // slots the same way, without a button.
              const url = profile[key] ? baseUrls.baseUrlCDN + profile[key] : taken.photos[key]?.uri;
              return url || isLocked ? (
                <ImageCustom
                  key={key}
                  url={url}
                  titleNoImage={name}
                  editable={false}
                  clearImg={!isLocked}
                  onClear={() => clear(key)}
                  containerStyle={styles.slot}
                  imageStyle={styles.photo}
                />
              ) : (
                <PressBase
                  key={key}
                  label={`Thêm ảnh ${name}`}
                  style={[styles.slot, styles.empty]}
                  onPress={() => setAsked({ key, takesLibrary })}
                >
                  <Feather name="plus" size={26} color={ColorPalette.secondaryText} />
                  {hasCaption && <Text style={styles.caption}>{name}</Text>}
                </PressBase>
              );
            })}
          </View>
        </Fragment>
      ))}
      <ModalBottom visible={!!asked} label="Chọn ảnh" onClose={() => setAsked(undefined)}>
        <View style={styles.sources}>
          <ButtonCamera
            includeBase64={false}
            dontshowupload={!asked?.takesLibrary}
            type={asked?.key === 'avatar' ? 'front' : 'back'}
            setImageUrl={(photo) => {
              if (asked) taken.set(asked.key, photo);
              setAsked(undefined);
            }}
          />
        </View>
      </ModalBottom>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  slot: { flex: 1, maxWidth: '48%', height: 120 },
  photo: { height: 110 },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: ColorPalette.border,
  },
  caption: { color: ColorPalette.secondaryText },
  sources: { alignItems: 'center' },
});
