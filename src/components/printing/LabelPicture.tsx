/*
 * Draws one label on the screen from the lines that were read back from the printer's commands.
 * Each line goes by its kind to letters, a QR code or bars, and measures in printer dots are
 * multiplied by dot where they are drawn. The same lines also give the accessible label, one text
 * per line with empty ones left out.
 */
import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import Svg, { Path, Text as SvgText } from 'react-native-svg';

import { paperWidth } from '@/platform/printer';
import { code128, textOfCode128 } from './code128';
import { letterSize, type LabelLine } from './readLabels';

/** Printed dots are this small on the screen. */
const dot = 0.75;

const lineGap = 6;

/**
 * A line's align is the index: 0 for left, 1 for centre, 2 for right.
 */
const sides = ['flex-start', 'center', 'flex-end'] as const;

/** A label as it comes out of the printer. */
export function LabelPicture({ lines }: { lines: LabelLine[] }) {
  const texts = lines.map((line) => (line.kind === 'barcode' ? textOfCode128(line.content) : line.content.trim()));

  return (
    <View accessible role="img" aria-label={texts.filter(Boolean).join('\n')} style={styles.paper}>
      {lines.map((line, index) => (
        <View key={index} style={{ alignSelf: sides[line.align], alignItems: 'center' }}>
          <Line {...line} />
        </View>
      ))}
    </View>
  );
}

function Line(line: LabelLine) {
  if (line.kind === 'text') return <Letters text={line.content} {...letterSize(line)} isBold={line.bold > 0} />;
  // The side is reckoned for 21 modules, the smallest QR code: a module size of 4 gives 4 * 21 *
  // 0.75 = 63. Content that needs more modules is drawn finer in the same square.
  if (line.kind === 'qr') return <QRCode value={line.content} ecl="L" size={line.moduleSize * 21 * dot} />;
  return (
    <>
      <Bars widths={code128(line.content)} unit={line.barWidth * dot} height={line.barHeight * dot} />
      {line.barText > 0 && <Letters text={textOfCode128(line.content)} width={12} height={24} />}
    </>
  );
}

type LettersProps = { text: string; width: number; height: number; isBold?: boolean };

/** Every letter has the same width, as on the printer. */
function Letters({ text, width, height, isBold }: LettersProps) {
  // Eleven letters of width 12 take 11 * 12 * 0.75 = 99, and textLength stretches or squeezes any
  // font to that. Spaces are made non-breaking below because SVG folds runs of plain ones, which
  // would pull columns together.
  const length = text.length * width * dot;
  // An empty line still takes its height, so blank lines keep their space on the label.
  if (length === 0) return <View style={{ height: (height + lineGap) * dot }} />;
  return (
    <Svg width={length} height={(height + lineGap) * dot} style={styles.letters}>
      <SvgText
        y={height * dot * 0.8}
        textLength={length}
        lengthAdjust="spacingAndGlyphs"
        fontFamily="monospace"
        fontSize={height * dot * 0.85}
        fontWeight={isBold ? '700' : '400'}
      >
        {text.replaceAll(' ', '\u00a0')}
      </SvgText>
    </Svg>
  );
}

/**
 * Each digit of widths is a width in modules, bars and gaps taking turns from a bar on. With '212'
 * and a unit of 1.5, bars run from 0 to 3 and from 4.5 to 7.5, and x ends at 7.5, the width of the
 * drawing.
 */
function Bars({ widths, unit, height }: { widths: string; unit: number; height: number }) {
  let x = 0;
  let bars = '';
  for (const [index, width] of Array.from(widths, Number).entries()) {
    if (index % 2 === 0) bars += `M${x} 0h${width * unit}v${height}H${x}z`;
    x += width * unit;
  }
  return (
    <Svg width={x} height={height}>
      <Path d={bars} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  paper: {
    alignSelf: 'center',
    width: (paperWidth + 32) * dot,
    paddingVertical: 12,
    paddingHorizontal: 16 * dot,
    backgroundColor: 'white',
    boxShadow: '0 1px 6px #0003',
  },
  letters: { overflow: 'visible' },
});
