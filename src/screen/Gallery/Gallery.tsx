/*
 * Acts both as the index of the gallery and as each page in it, depending on the section parameter
 * of the route. Pressing a name navigates to the same Gallery route with that section, and the
 * lookup then draws its component.
 */
import type { ComponentType } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import Buttons from './Buttons';
import Calendars from './Calendars';
import Capture from './Capture';
import Colours from './Colours';
import Fields from './Fields';
import Headers from './Headers';
import Icons from './Icons';
import Lists from './Lists';
import Pictures from './Pictures';
import Printing from './Printing';
import Rows from './Rows';
import Sheets from './Sheets';

/** Every component in its states. Only builds for development have this screen. */
const sections: Record<string, () => ComponentType> = {
  // The key is both the label in the list and the route parameter, so renaming one changes both.
  Buttons: () => Buttons,
  Calendars: () => Calendars,
  Capture: () => Capture,
  Colours: () => Colours,
  Fields: () => Fields,
  Headers: () => Headers,
  Icons: () => Icons,
  Lists: () => Lists,
  Pictures: () => Pictures,
  Printing: () => Printing,
  Rows: () => Rows,
  Sheets: () => Sheets,
};

export default function Gallery({ route }: ScreenProps<'Gallery'>) {
  // Without a parameter, or with a name not listed, the lookup gives undefined, the optional call
  // is skipped and the index is drawn. 'Icons' returns the Icons component, which is then
  // rendered.
  const Section = sections[route.params?.section ?? '']?.();
  if (Section) return <Section />;

  return (
    <ScrollView contentContainerStyle={styles.list}>
      {Object.keys(sections).map((section) => (
        <PressBase key={section} style={styles.entry} onPress={() => navigate('Gallery', { section })}>
          <Text>{section}</Text>
        </PressBase>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16 },
  entry: { minHeight: 44, justifyContent: 'center' },
});
