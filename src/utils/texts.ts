type Text = string | number | null | undefined;

/** A text or a number as a text. Anything else says nothing. */
export const textOf = (value: unknown) => (typeof value === 'string' || Number.isFinite(value) ? String(value) : '');

const programWords = /\b(?:null|undefined|NaN|Invalid Date)\b|\[object Object\]/;

/** Said on the console. With good data, the tour takes it for a fault. */
export const gapWarning = 'A text was made from a missing value';

/** People write such words too, in a ticket about an error, say: a text stays as it is, and only the console hears. */
export function tellOfGap(text: string) {
  if (programWords.test(text)) console.warn(gapWarning);
}

/** "Đà Nẵng" becomes "Đa Nang": đ is a letter of its own, not one with a mark. */
export const removeDiacritics = (text: Text) =>
  textOf(text)
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '');

/** "Đà Nẵng" becomes "Da Nang". */
export const plainLetters = (text: Text) => removeDiacritics(text).replace(/đ/g, 'd').replace(/Đ/g, 'D');

/** What a search compares: "Đà Nẵng" is found by "da nang". */
export const searchable = (text: Text) => plainLetters(text).toLowerCase().trim();

/** Plain letters without signs, as labels are printed. */
export const change_alias = (text: Text) => plainLetters(text).replace(/[!@%^*()+=<>?/,.:;'"&#[\]~$_`\-{}|\\]/g, '');

/** What the name of a receiver may hold. */
export const replaceSpecialCharacters = (text: string) => text.replace(/[^a-zA-Z0-9\u00C0-\u1EF9\s.-]/g, '');

/** What an address may hold. */
export const replaceSpecialCharactersSplash = (text: string) =>
  text.replace(/[^a-zA-Z0-9\u00C0-\u1EF9\s\-_/,]|[×÷]/g, '');

/** The initials of a name: those of its first and its last word. */
export function sortName(name: Text) {
  const words = textOf(name).trim().split(/\s+/);
  const letters = words.length > 1 ? [words[0], words.at(-1)] : words;
  return letters.map((word) => word?.charAt(0).toUpperCase()).join('');
}

/** "Đường Lê Lợi" becomes "duong_le_loi". */
export function convertViToEn(text: Text, isUpperCase = false) {
  const plain = plainLetters(text).replaceAll(' ', '_');
  return isUpperCase ? plain.toUpperCase() : plain.toLowerCase();
}

export const replaceCharacter = (value: Text | number, wanted: string, replacement: string) =>
  value ? String(value).split(wanted).join(replacement) : '';

/** A picture's name, short enough for a row. */
export const getNameImage = (name: string) => (name.length > 10 ? `${name.slice(0, 10)}...jpg` : name);

/** In the place of `searchable`, for a search that minds capitals and accents. */
export const asTyped = (text: string) => text;
