/*
 * Draws an icon with a caption where a photo is missing, as one pressable box. Without `onPress`
 * the box is disabled and only shows that nothing is there.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';

/**
 * `label` names the button and is also the visible caption unless `caption` is given. `style` is
 * applied after the box's own, so it can set the height or replace the full width.
 */
type Props = { label: string; caption?: string; style: StyleProp<ViewStyle>; onPress?: () => void };

/** Fills the place of a missing photo, and takes a press anywhere. */
export const EmptyPhoto = ({ label, caption = label, style, onPress }: Props) => (
  <PressBase label={label} disabled={!onPress} style={[styles.box, style]} onPress={onPress}>
    <MaterialCommunityIcons name="folder-multiple-image" size={24} color={ColorPalette.secondaryText} />
    <Text style={styles.caption}>{caption}</Text>
  </PressBase>
);

const styles = StyleSheet.create({
  box: { width: '100%', alignItems: 'center', justifyContent: 'center', gap: 4 },
  caption: { ...textStyle(13, 'regular', 400, ColorPalette.black), textAlign: 'center' },
});
