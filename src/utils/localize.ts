import { strings } from '@/constants/strings';

type Key = keyof typeof strings;
type Locale = 'en' | 'vi';

/** Both locales speak Vietnamese: "en" is the whole table, "vi" differs from it in this. */
const differences: Record<Locale, Partial<Record<Key, string>>> = { en: {}, vi: { tinh: 'Tỉnh' } };

let locale: Locale = 'en';
export const getLocale = () => locale;
export const setLocale = (chosen: Locale) => void (locale = chosen);

export const localize = (key: Key): string => differences[locale][key] ?? strings[key];

/** Puts values in the place of their names: "%{name}" or "{{name}}". */
export const fillIn = (text: string, values: Record<string, string | number>) =>
  text.replace(/(?:%\{|\{\{)(\w+)\}\}?/g, (mark, name: string) => String(values[name] ?? mark));

export const localizeWithValue = (key: Key, values: Record<string, string | number>) => fillIn(localize(key), values);
