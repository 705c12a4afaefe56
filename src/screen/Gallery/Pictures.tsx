/*
 * Draws a captioned grid of the pictures in ImageAssets, then of the bundled animations, for
 * checking them by eye. Pictures are listed from the keys of ImageAssets, so a new one appears by
 * itself, while an animation has to be imported and added to the map here.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import approve from '@/assets/animations/approve.json';
import building from '@/assets/animations/building.json';
import device from '@/assets/animations/device.json';
import journey from '@/assets/animations/journey.json';
import loading from '@/assets/animations/loading.json';
import parcel from '@/assets/animations/parcel.json';
import party from '@/assets/animations/party.json';
import postpone from '@/assets/animations/postpone.json';
import refuse from '@/assets/animations/refuse.json';
import reopen from '@/assets/animations/reopen.json';
import scan from '@/assets/animations/scan.json';
import start from '@/assets/animations/start.json';
import truck from '@/assets/animations/truck.json';
import update from '@/assets/animations/update.json';
import { ImageAssets, type PictureKey } from '@/assets/ImageAssets';
import { Picture } from '@/components/Picture';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { Animation } from '@/platform/lottie';

/**
 * The keys serve as captions and React keys, and their order is the order on screen. The journey
 * animation is left out because it is drawn separately, at 140 by 40 instead of a square 64.
 */
const animations = {
  approve,
  building,
  device,
  loading,
  parcel,
  party,
  postpone,
  refuse,
  reopen,
  scan,
  start,
  truck,
  update,
};

/**
 * The extra name 'unknown' is put after the real keys to show how Picture treats it. Object.keys
 * yields plain strings, so the cast to PictureKey is needed, and it also lets that extra name past
 * the type check.
 */
export default function Pictures() {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {[...Object.keys(ImageAssets), 'unknown'].map((name) => (
        <View key={name} style={styles.entry}>
          <Picture name={name as PictureKey} size={44} />
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
      {Object.entries(animations).map(([name, source]) => (
        <View key={name} style={styles.entry}>
          <Animation source={source} size={64} />
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
      <View style={styles.wide}>
        <Animation source={journey} size={140} height={40} />
        <Text style={styles.name}>journey</Text>
      </View>
    </ScrollView>
  );
}

/**
 * An entry takes a quarter of the row, so four fit side by side; wide takes the room of two.
 */
const styles = StyleSheet.create({
  page: { flexDirection: 'row', flexWrap: 'wrap', padding: 8, backgroundColor: ColorPalette.trueWhite },
  entry: { width: '25%', alignItems: 'center', paddingVertical: 6 },
  wide: { width: '50%', alignItems: 'center', paddingVertical: 6 },
  name: { maxWidth: '100%', fontSize: 8, textAlign: 'center' },
});
