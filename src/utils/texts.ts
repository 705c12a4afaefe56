type Text = string | null | undefined;

/** "Đà Nẵng" becomes "Đa Nang": đ is a letter of its own, not one with a mark. */
export const removeDiacritics = (text: Text) => (text ?? '').normalize('NFD').replace(/[\u0300-\u036f]/g, '');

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
  const words = (name ?? '').trim().split(/\s+/);
  const letters = words.length > 1 ? [words[0], words.at(-1)] : words;
  return letters.map((word) => word?.charAt(0).toUpperCase()).join('');
}
