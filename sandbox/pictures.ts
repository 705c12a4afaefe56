/**
 * Draws the sandbox's pictures as SVG text, so that no image files are needed. Everything drawn
 * passes through this wrapper, which puts the content in as it stands; it must already be
 * well-formed SVG. The avatar and the waybill photo stay bare markup, which asAddress can turn
 * into a data address, while a poster comes out as an address already.
 */
export const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}" font-family="sans-serif">${content}</svg>`;

/**
 * The second circle is centred below the 48-high box, so only its top shows, as shoulders.
 */
export const person = svg(
  48,
  48,
  `<rect width="48" height="48" fill="#dfe6ee"/><g fill="#40505f"><circle cx="24" cy="19" r="9"/><circle cx="24" cy="50" r="19"/></g>`,
);

/** A picture as an address of its own. */
export const asAddress = (picture: string) => `data:image/svg+xml,${encodeURIComponent(picture)}`;

/** A small poster, as an address of its own. */
export const poster = (title: string, colour: string) =>
  asAddress(
    svg(
      240,
      320,
      `<rect width="240" height="320" fill="${colour}"/><circle cx="120" cy="115" r="62" fill="#fff" opacity=".25"/>
       <path d="M78 96l42-22 42 22v46l-42 22-42-22z" fill="#fdd800"/><path d="M78 96l42 22 42-22M120 118v46" fill="none" stroke="#b38f00" stroke-width="4"/>
       <text x="120" y="235" font-size="24" font-weight="700" fill="#fff" text-anchor="middle">${title}</text>`,
    ),
  );

export type Fault = 'blurred' | 'cut' | 'dark';

/** The photo of a signed waybill on a table, as it should not be. */
export function waybillPhoto(code: string, fault: Fault) {
  // Lengths pair with heights by index, so both lists must stay equally long.
  const lines = [170, 200, 230, 290, 320]
    .map((y, n) => `<path d="M70 ${y}h${[330, 280, 300, 240, 310][n]}"/>`)
    .join('');
  // Bars are 3 to 10 wide and 17 apart, so they never touch: "A" has code 65, and 65 % 8 + 3 gives
  // 4. Up to 11 characters fit on the paper.
  const bars = [...code]
    .map((letter, n) => `<path d="M${250 + n * 17} 70v50" stroke-width="${(letter.charCodeAt(0) % 8) + 3}"/>`)
    .join('');
  // SVG paints in order, so the dark cover has to come last. A cut photo is shifted partly out of
  // the frame; the others are just tilted by 3 degrees.
  return svg(
    480,
    640,
    `<defs><filter id="blurred"><feGaussianBlur stdDeviation="7"/></filter></defs>
     <rect width="480" height="640" fill="#8a6d4f"/>
     <g filter="${fault === 'blurred' ? 'url(#blurred)' : ''}" transform="${fault === 'cut' ? 'translate(150 -110) rotate(9)' : 'rotate(-3 240 320)'}">
       <rect x="45" y="40" width="390" height="540" fill="#fbe3e6"/>
       <text x="70" y="108" font-size="26" font-weight="700" fill="#a3243b">VẬN ĐƠN</text>
       <g stroke="#222">${bars}</g>
       <text x="250" y="142" font-size="17">${code}</text>
       <g stroke="#b9919a" stroke-width="8">${lines}</g>
       <text x="70" y="420" font-size="17">Người nhận ký tên</text>
       <path d="M90 500c30-70 50-60 40 0s40-50 60-40-10 50 20 30 50-30 90-20" fill="none" stroke="#1d3f8f" stroke-width="5"/>
     </g>
     ${fault === 'dark' ? '<rect width="480" height="640" opacity=".82"/>' : ''}`,
  );
}
