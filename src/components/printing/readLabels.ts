import { paperWidth } from '@/platform/printer';

const ESC = 0x1b;
const GS = 0x1d;
const LF = 0x0a;
const CR = 0x0d;

/** The commands that set something, with the one byte that follows them. */
const settings = {
  'ESC a': 'align',
  'ESC E': 'bold',
  'ESC M': 'font',
  'GS !': 'size',
  'GS w': 'barWidth',
  'GS h': 'barHeight',
  'GS H': 'barText',
} as const;

const plain = { align: 0, bold: 0, font: 0, size: 0, barWidth: 3, barHeight: 162, barText: 0, moduleSize: 3 };

export type LabelLine = typeof plain & { kind: 'text' | 'barcode' | 'qr'; content: string };

/** The width and height of a letter, in dots. */
export function letterSize({ font, size }: Pick<typeof plain, 'font' | 'size'>) {
  const [width, height] = font ? [9, 17] : [12, 24];
  return { width: width * ((size >> 4) + 1), height: height * ((size & 15) + 1) };
}

/** Reads what a label printer was sent, as the printer does: labels of lines, each with the settings of its time. */
export function readLabels(bytes: readonly number[]) {
  const labels: LabelLine[][] = [];
  let current = plain;
  let text = '';
  let stored = '';
  let at = 0;

  const next = () => bytes[at++] ?? 0;
  const take = (count: number) => String.fromCharCode(...bytes.slice(at, (at += count)));
  const print = (kind: LabelLine['kind'], content: string) => labels.at(-1)?.push({ ...current, kind, content });

  /** A line that is too long goes on below. */
  function printText() {
    const room = Math.floor(paperWidth / letterSize(current).width);
    const lines = text.match(new RegExp(`.{1,${room}}`, 'g')) ?? [''];
    lines.forEach((line) => print('text', line));
    text = '';
  }

  function command(name: string) {
    if (name in settings) {
      current = { ...current, [settings[name as keyof typeof settings]]: next() };
    } else if (name === 'ESC @') {
      labels.push([]);
      current = plain;
    } else if (name === 'ESC d') {
      for (let lines = next(); lines > 0; lines--) print('text', '');
    } else if (name === 'GS k') {
      next(); // all are Code 128
      print('barcode', take(next()));
    } else if (name === 'GS (') {
      const [, low, high, , about] = [next(), next(), next(), next(), next()];
      const values = take(low! + high! * 256 - 2);
      if (about === 67) current = { ...current, moduleSize: values.charCodeAt(0) };
      if (about === 80) stored = values.slice(1);
      if (about === 81) print('qr', stored);
    } else if (name === 'GS L') {
      take(2);
    } else {
      next(); // a setting that a picture doesn't show
    }
  }

  while (at < bytes.length) {
    const byte = next();
    if (byte === ESC || byte === GS) {
      command(`${byte === ESC ? 'ESC' : 'GS'} ${String.fromCharCode(next())}`);
    } else if (byte === LF) {
      printText();
    } else if (byte !== CR) {
      text += String.fromCharCode(byte);
    }
  }
  return labels;
}
