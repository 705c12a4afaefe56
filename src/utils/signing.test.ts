import { generatorToken } from './signing';

// As `printf '%s' '<word><key><text>' | md5sum` gives it, with the key "sample-key".
test.each([
  ['{"Bill":"29HN01"}', undefined, 'fcea6aa4b0fa232eb286964e0017a0dd'],
  ['{"Bill":"29HN01"}', 'vib', 'ce92fce48ce8f6b8adffdd8e141988f0'],
  ['{"note":"Đường Lê Lợi, ngõ 5"}', 'mobile', '8bc042e29a8eb899e1837d99ba1e6501'],
  ['', 'api', ''],
] as const)('%s for %s', (text, client, token) => {
  expect(generatorToken(text, client)).toBe(token);
});
