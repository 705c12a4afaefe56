/*
 * Draws a career as a vertical timeline. Career turns each step into a timeline entry, choosing
 * its marker by position and handing its texts to StepTexts, which makes the entry pressable when
 * the step has a handler. The markers share one Disc, so they differ only in size, colours and
 * icon.
 */
import Briefcase from 'lucide-react-native/icons/briefcase';
import Flag from 'lucide-react-native/icons/flag';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Timeline } from '@/components/rows/Timeline';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette, textStyle } from '@/constants/tokens';

/**
 * Absent chips may be passed as they are, since StepTexts drops the empty ones. A step without
 * onPress is plain text.
 */
type Step = { title?: string; line?: string; chips: (string | undefined)[]; onPress?: () => void };

/** Jobs or wages, the present one on top. `flagsStart` marks the last of them as where it all began. */
export function Career({ steps, flagsStart }: { steps: Step[]; flagsStart?: boolean }) {
  // The first-step test comes before the flag test, so a career of one step shows the briefcase
  // even with flagsStart. With three steps and flagsStart the markers are briefcase, small disc,
  // flag; without it the third is a small disc too.
  const markerAt = (index: number) =>
    index === 0 ? (
      <SvgEmpworking2 />
    ) : flagsStart && index === steps.length - 1 ? (
      <SvgEmpWorking1 />
    ) : (
      <SvgEmpworking3 />
    );

  return (
    <View>
      <Timeline
        markSize={40}
        entries={steps.map((step, index) => ({
          colour: 'transparent',
          lineColour: ColorPalette.hairline,
          icon: markerAt(index),
          content: <StepTexts {...step} isPresent={index === 0} />,
        }))}
      />
    </View>
  );
}

function StepTexts({ title, line, chips, onPress, isPresent }: Step & { isPresent: boolean }) {
  // Each chip's text is also its React key, so the chips of one step must differ from one another.
  // The present styles come last in their arrays because later entries win.
  const texts = (
    <View style={styles.step}>
      <Text style={[styles.title, isPresent && styles.presentTitle]}>{title}</Text>
      {line && <Text style={[styles.line, isPresent && styles.present]}>{line}</Text>}
      <View style={styles.chips}>
        {chips.filter(Boolean).map((chip) => (
          <Text key={chip} style={styles.chip}>
            {chip}
          </Text>
        ))}
      </View>
    </View>
  );
  return onPress ? <PressBase onPress={onPress}>{texts}</PressBase> : texts;
}

type DiscProps = { size: number; ring: string; fill: string; children?: ReactNode };

/**
 * The ring is an eighth of the size and lies inside the width: a 40 disc has a ring of 5, a 16
 * disc one of 2. The shared radius of 20 is half the largest disc, which also rounds the smaller
 * one fully; a disc above 40 would need a larger radius.
 */
const Disc = ({ size, ring, fill, children }: DiscProps) => (
  <View
    style={[
      styles.disc,
      { width: size, height: size, borderWidth: size / 8, borderColor: ring, backgroundColor: fill },
    ]}
  >
    {children}
  </View>
);

const SvgEmpworking2 = () => (
  <Disc size={40} ring={BrandColors.primary_1_4} fill={BrandColors.qox}>
    <Briefcase size={16} color={ColorPalette.white} />
  </Disc>
);
const SvgEmpworking3 = () => <Disc size={16} ring={ColorPalette.Neutral_2_4} fill={ColorPalette.Neutral_2_3} />;
const SvgEmpWorking1 = () => (
  <Disc size={40} ring="#80D2FF" fill={ColorPalette.link}>
    <Flag size={16} color={ColorPalette.white} fill={ColorPalette.white} />
  </Disc>
);

/**
 * `presentTitle` restates the whole text style because the present title is also larger, while
 * `present` changes the colour alone and leaves the line at size 13.
 */
const styles = StyleSheet.create({
  step: { gap: 4, paddingVertical: 10 },
  title: textStyle(16, 'medium', 500, ColorPalette.black),
  presentTitle: textStyle(18, 'medium', 500, BrandColors.qox),
  line: textStyle(13, 'regular', 400, ColorPalette.black),
  present: { color: BrandColors.qox },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 5 },
  chip: {
    ...textStyle(12, 'regular', 400, ColorPalette.black),
    flexShrink: 1,
    overflow: 'hidden',
    padding: 5,
    borderRadius: 11,
    borderWidth: 1,
    borderColor: ColorPalette.hairline,
    backgroundColor: BrandColors.background,
  },
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
});
