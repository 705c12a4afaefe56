/*
 * Shows a camera tile, the photos just taken and the phone's own photos in one grid, and lets
 * several be chosen. The three sources are joined only when the list is drawn, while the choice is
 * a separate array of URIs that toggle changes. Scrolling to the end moves the offset in
 * usePhonePhotos, which loads the next page. The done button passes the choice to DoBillQOV.
 */
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PressBase } from '@/components/buttons/PressBase';
import { BackButton } from '@/components/headers/BackButton';
import { Feather } from '@/components/icons/Feather';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { listPhotos } from '@/platform/gallery';
import { limits, mostPhotos } from '@/components/photos/limits';
import { PhotoBox } from '@/components/photos/PhotoBox';

/**
 * How many photos one request asks for.
 */
const page = 60;
/**
 * Stands in the list among the URIs, so the camera tile shares the grid and its keys. renderItem
 * tells it apart by this value.
 */
const camera = 'camera';

/** The phone's photos, many of which go to the delivery order at once, in the order in which they were chosen. */
export default function GalleryScreen({ route }: ScreenProps<'GalleryScreen'>) {
  const { top } = useSafeAreaInsets();
  // Kept apart from the phone's photos, whose array is cut and refilled at each page.
  const [taken, setTaken] = useState<string[]>([]);
  const { photos, loadMore } = usePhonePhotos();
  const [selected, setSelected] = useState<string[]>([]);
  const [isCameraOpen, setCameraOpen] = useState(false);

  function toggle(photo: string) {
    // Taking a photo out moves the later ones up, and choosing it again puts it last: with a, b, c
    // chosen, pressing b twice gives a, c, b.
    if (selected.includes(photo)) setSelected(selected.filter((other) => other !== photo));
    else if (selected.length <= mostPhotos) setSelected([...selected, photo]);
  }

  function finish() {
    // The receiving screen gets objects with an image field, in the order of choice, instead of
    // bare URIs.
    if (route.params?.screen === 'DoBillQOV') navigate('DoBillQOV', { image: selected.map((image) => ({ image })) });
  }

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={styles.bar}>
        <BackButton />
        <PressBase style={styles.done} onPress={finish}>
          <Text style={styles.doneText}>Xong</Text>
        </PressBase>
      </View>
      <FlatList
        data={[camera, ...taken, ...photos]}
        keyExtractor={(photo) => photo}
        numColumns={3}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.list}
        onEndReached={loadMore}
        renderItem={({ item }) =>
          item === camera ? (
            <PressBase label="Chụp ảnh" style={[styles.tile, styles.camera]} onPress={() => setCameraOpen(true)}>
              <Feather name="camera" size={32} color={ColorPalette.white} />
            </PressBase>
          ) : (
            <PhotoTile photo={item} isSelected={selected.includes(item)} onPress={() => toggle(item)} />
          )
        }
      />
      <PhotoBox
        visible={isCameraOpen}
        limits={limits.gallery}
        onClose={() => setCameraOpen(false)}
        onPhoto={({ uri }) => {
          // The newest shot goes first, right behind the camera tile.
          setTaken([uri, ...taken]);
          // A new shot counts as chosen at once, through the same toggle as a press on its tile.
          toggle(uri);
        }}
      />
    </View>
  );
}

type TileProps = { photo: string; isSelected: boolean; onPress: () => void };

/**
 * Keeps no state of its own: the check mark follows isSelected, which the screen works out from
 * its list.
 */
function PhotoTile({ photo, isSelected, onPress }: TileProps) {
  return (
    <PressBase role="checkbox" label="Ảnh" checked={isSelected} style={styles.tile} onPress={onPress}>
      <Image accessibilityLabel="" source={photo} contentFit="cover" style={styles.photo} />
      {isSelected && (
        <View style={styles.mark}>
          <Feather name="check" size={20} color={ColorPalette.white} />
        </View>
      )}
    </PressBase>
  );
}

/** The phone's photos, newest first, page by page. */
function usePhonePhotos() {
  const [photos, setPhotos] = useState<string[]>([]);
  // The number of photos that come before the page being asked for. Changing it is what starts a
  // request.
  const [offset, setOffset] = useState(0);

  useEffect(() => {
    let isWanted = true;
    // Cutting at offset before adding makes a repeated answer replace its page instead of doubling
    // it. With offset 60, the first 60 stay and the new page follows them.
    listPhotos(offset, page)
      .then((more) => isWanted && setPhotos((photos) => [...photos.slice(0, offset), ...more]))
      .catch(console.warn);
    // Runs before the next request and on leaving, so that a late answer no longer changes the
    // list.
    return () => {
      isWanted = false;
    };
  }, [offset]);

  // While a page is still loading, photos.length equals the offset already set, so another call
  // changes nothing and sends no second request. After 60 photos have come, it moves the offset
  // from 0 to 60. An empty last page leaves it where it is, which ends the loading.
  return { photos, loadMore: () => setOffset(photos.length) };
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorPalette.white },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: BrandColors.kavora,
  },
  done: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
  doneText: { fontSize: 30, color: 'black' },
  list: { gap: 10, paddingVertical: 10 },
  row: { gap: 10 },
  tile: { flex: 1, maxWidth: '33%', aspectRatio: 1 },
  camera: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#06c4e9' },
  photo: { flex: 1 },
  mark: { position: 'absolute', right: 4, bottom: 4, padding: 4, borderRadius: 50, backgroundColor: ColorPalette.info },
});
