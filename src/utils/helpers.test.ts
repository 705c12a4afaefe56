/*
 * Runs one table of small checks over date texts, percentages, keys, tokens, locales, the theme
 * store and the analytics properties. Each row holds a function, not a value, so that it is called
 * inside the test, after the clock has been set; computed in the table itself, its dates would be
 * those of the real day. The locale and the store are shared state that outlasts a row: the locale
 * row ends on "en", with which the module also starts.
 */
import { setFirebaseUserProperties } from '@/platform/analytics';
import { sent } from '@/platform/firebase/index.web';
import { store } from '@/store';
import { ToggleTheme } from '@/store/darktheme';
import * as days from './dateTexts';
import { fillIn, localize, setLocale } from './localize';
import { formatPercentage } from './numbers';
import { generatorTokenCPQOV, generatorTokenCWS } from './serviceTokens';
import { convertViToEn, getNameImage, replaceCharacter } from './texts';

// A Sunday, and a day that the month before does not have.
beforeEach(() => void jest.useFakeTimers({ now: new Date(2024, 2, 31, 15, 4, 5) }));
afterEach(() => void jest.useRealTimers());

/**
 * Used as a callback of `map`, which also passes an index; that is ignored here.
 */
function themeAfter(flag: unknown) {
  // The dispatch has to come before the reading, since `getState` returns the state as it is at
  // that moment.
  store.dispatch(ToggleTheme(flag));
  return store.getState().darkthemeReducer.theme;
}

test.each<[string, () => unknown, unknown]>([
  ['a week begins on Monday', () => [days.startOfWeek(), days.endOfWeek()], ['2024-03-25', '2024-03-31']],
  ['this month', () => [days.startOfMonth(), days.endOfMonth('DD/MM')], ['2024-03-01', '31/03']],
  ['last month', () => [days.startOfLastMonth(), days.endOfLastMonth()], ['2024-02-01', '2024-02-29']],
  ['days ago', () => [days.yesterday('DD'), days.start14Day('DD'), days.beforeThirtyDays('DD')], ['30', '17', '01']],
  ['twelve hours', () => days.nowDate(days.dateFormatDM_hms), '31/03 03:04:05'],
  ['a share', () => [formatPercentage('1,500', 2000), formatPercentage(5, 0)], [75, 0]],
  ['a name as a key', () => [convertViToEn('Đường Lê Lợi'), convertViToEn('Ngõ 5', true)], ['duong_le_loi', 'NGO_5']],
  [
    'every point replaced',
    () => [replaceCharacter('1.5.2', '.', '$&'), replaceCharacter(null, '.', '')],
    ['1$&5$&2', ''],
  ],
  ['a long name', () => [getNameImage('0123456789'), getNameImage('0123456789A')], ['0123456789', '0123456789...jpg']],
  [
    'values in a text',
    () => fillIn('Còn %{count} ảnh của {{code}}, %{x}', { count: 0, code: 'KV1' }),
    'Còn 0 ảnh của KV1, %{x}',
  ],
  [
    'each locale',
    () => (['vi', 'en'] as const).map((locale) => setLocale(locale) ?? localize('tinh')),
    ['Tỉnh', 'Tỉnh/thành'],
  ],
  ['a token of the day', () => generatorTokenCPQOV('ABC'), '13fe07b5d94588f854d16e9a1092db7e'],
  [
    'a token of an account',
    () => [generatorTokenCWS('a|b'), generatorTokenCWS()],
    ['d0726241020676b14aa6298ce6a18b21', ''],
  ],
  ['only true is dark', () => [true, 'true'].map(themeAfter), [true, false]],
  ['a user in texts', () => setFirebaseUserProperties({ id: 7 }).then(() => sent.at(-1)), { properties: { id: '7' } }],
])('%s', async (_, run, expected) => {
  // The analytics row returns a promise, which has to settle before its result can be compared. A
  // plain value passes through `await` unchanged.
  expect(await run()).toEqual(expected);
});
