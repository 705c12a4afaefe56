/*
 * Checks row by row which published version, courier and exemption lead to a refusal.
 */
import { md5 } from 'js-md5';

import * as settings from '@/constants/settings';
import { isRefused } from './isRefused';

const courier = { androidKey: 'lan' };

// The exemption is the md5 of a key. Giving that hash itself as the key does not match, and an
// empty exemption does not cover an empty key.
test.each([
  ['the same version', '04.2025', courier, '', false],
  ['a newer version', '05.2025', courier, '', true],
  ['an older version', '03.2025', courier, '', true],
  ['no published version', '', courier, '', false],
  ['nobody signed in', '05.2025', undefined, '', false],
  ['the exempt courier', '05.2025', courier, md5('lan'), false],
  ['another courier than the exempt one', '05.2025', courier, md5('minh'), true],
  ['a courier who types what the build gives away', '05.2025', { androidKey: md5('lan') }, md5('lan'), true],
  ['a courier without a key, and nobody exempt', '05.2025', { androidKey: '' }, '', true],
])('%s', (_, published, signedIn, exempt, refused) => {
  // Replaced on the module object for each row, before isRefused is called.
  jest.replaceProperty(settings, 'EXEMPT_ANDROID_KEY', exempt);
  expect(isRefused(published, signedIn)).toBe(refused);
});
