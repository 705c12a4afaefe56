/*
 * Checks the file name that a chosen picture gets, by running pickPhotos against a mocked photo
 * library.
 */
import { pickPhotos } from '.';

const library = jest.requireMock<typeof import('expo-image-picker')>('expo-image-picker');

test.each([
  ['dang-kiem.png', 'dang-kiem.png'],
  ['IMG_0001.HEIC', 'IMG_0001.jpg'],
  [null, /^photo\d+\.jpg$/],
])('a chosen picture called %s', async (fileName, expected) => {
  const asset = { uri: 'file:///a.png', fileName, width: 1, height: 1 };
  jest.spyOn(library, 'launchImageLibraryAsync').mockResolvedValue({ canceled: false, assets: [asset] });
  const { photos } = await pickPhotos(1, { quality: 1 }, () => {});
  // A plain string becomes a pattern here too, so the name need only occur within the answer.
  expect(photos).toEqual([expect.objectContaining({ fileName: expect.stringMatching(expected) })]);
});
