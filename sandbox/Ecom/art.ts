/*
 * Builds small SVG photos of shop goods as data URIs. `photosOf` places one entry of `drawings` on
 * a wall and floor from `backdrops`, three times with another backdrop and tilt, and encodes the
 * result. The same drawing and seed give the same pictures.
 */
import { svg } from '../pictures';

/** Each is drawn on 100 by 100. */
const drawings = {
  laptop:
    '<rect x="18" y="22" width="64" height="44" rx="4" fill="#2b3440"/><rect x="22" y="26" width="56" height="36" fill="#58a6f0"/><path d="M22 62l18-20 12 12 8-7 18 15z" fill="#2f6fc0"/><path d="M16 68h68l9 10H7z" fill="#b8c1cc"/><rect x="42" y="72" width="16" height="3" fill="#8793a1"/>',
  monitor:
    '<rect x="10" y="18" width="80" height="50" rx="3" fill="#1d232b"/><rect x="13" y="21" width="74" height="43" fill="#ffb54d"/><circle cx="66" cy="35" r="7" fill="#fff4d0"/><path d="M13 64l24-26 18 18 10-8 22 16z" fill="#c2542d"/><path d="M45 68h10v10h13v5H32v-5h13z" fill="#4a5563"/>',
  phone:
    '<rect x="31" y="10" width="38" height="80" rx="7" fill="#1d232b"/><rect x="34" y="15" width="32" height="70" rx="4" fill="#7a5cf0"/><path d="M38 28h24M38 38h24M38 48h24" stroke="#fff" stroke-width="6" stroke-dasharray="6 3"/><circle cx="50" cy="19" r="1.5"/>',
  printer:
    '<rect x="30" y="16" width="40" height="24" fill="#fff"/><rect x="14" y="36" width="72" height="36" rx="6" fill="#4a5563"/><circle cx="76" cy="45" r="3" fill="#52e08a"/><rect x="28" y="58" width="44" height="28" fill="#fff"/><path d="M34 67h32M34 74h24" stroke="#9aa5b1" stroke-width="3"/>',
  chair:
    '<rect x="32" y="10" width="36" height="40" rx="10" fill="#27517d"/><rect x="26" y="53" width="48" height="10" rx="5" fill="#1b3a5b"/><path d="M50 63v17M30 87l20-7 20 7M22 40v16h6M78 40v16h-6" fill="none" stroke="#333" stroke-width="4"/><circle cx="30" cy="89" r="4"/><circle cx="70" cy="89" r="4"/>',
  desk: '<rect x="8" y="32" width="84" height="8" rx="2" fill="#a86b38"/><path d="M13 40h5v42h-5z" fill="#555"/><rect x="58" y="40" width="29" height="42" fill="#c98d55"/><path d="M58 54h29M58 68h29M68 47h9M68 61h9M68 75h9" stroke="#7c4b22" stroke-width="2"/>',
  fan: '<path d="M47 60h6v24h14v6H33v-6h14z" fill="#4a5563"/><circle cx="50" cy="38" r="28" fill="#fff" stroke="#4a5563" stroke-width="2"/><path d="M50 38q-16-22 2-24 12 6-2 24q27-3 20 14-12 7-20-14q-11 25-22 10 0-13 22-10" fill="#2bb3a3"/><circle cx="50" cy="38" r="5" fill="#4a5563"/>',
  helmet:
    '<path d="M16 60a34 36 0 0 1 68 0z" fill="#fdd800"/><path d="M14 58h70l10 8H14z" fill="#1d232b"/><path d="M28 44a25 25 0 0 1 18-13" fill="none" stroke="#fff" stroke-width="4"/><path d="M30 66l16 18 14-18" fill="none" stroke="#1d232b" stroke-width="3"/>',
};

/**
 * Follows the keys of `drawings`, so a new picture can be used by name as soon as it is added
 * there.
 */
export type Drawing = keyof typeof drawings;

/**
 * Wall colour first, then floor. The number of pairs has to match the `% 3` in `photosOf`.
 */
const backdrops = [
  ['#dbe7f3', '#b4c7db'],
  ['#f3e6d4', '#d9c2a1'],
  ['#dcefe2', '#b1d3bc'],
];

/** Photos of one thing, before several walls. */
export const photosOf = (drawing: Drawing, seed: number) =>
  [0, 1, 2].map((n) => {
    // Seed 4 takes backdrops 1, 2 and 0, so the three photos never share one. The seed must be a
    // whole number from 0 up, or the index misses the list.
    const [wall, floor] = backdrops[(seed + n) % 3]!;
    // The drawing is moved by 70 and 20, which centres it across 240 and lets its foot reach the
    // floor that starts at 92. The tilt turns it about its own centre, 50 50.
    const content = `<rect width="240" height="130" fill="${wall}"/><rect y="92" width="240" height="38" fill="${floor}"/><g transform="translate(70 20) rotate(${[0, -6, 6][n]} 50 50)">${drawings[drawing]}</g>`;
    // Base64 spares the `#` of the colours and the quotes from being escaped in the URI.
    return { linkimg: `data:image/svg+xml;base64,${Buffer.from(svg(240, 130, content)).toString('base64')}` };
  });
