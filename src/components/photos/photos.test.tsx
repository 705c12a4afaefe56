/*
 * Checks the matching of codes, the parts of an upload, and a whole run from the camera button to
 * the callbacks. The first two are tables of plain calls. The run renders the button together with
 * the overlay host and the messages, and notes the calls of both callbacks in one list, so that
 * their order can be compared too.
 */
import { fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { Messages } from '@/components/overlay/Messages';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { ButtonCameraFile } from './ButtonCameraFile';
import { createImageFormData } from './createImageFormData';
import { matches } from './waybill';

// A single code is searched for the read text, so VD1 fits VD123 but VD123-1 does not. A list
// needs an equal entry, so DO fails where DO9 would pass.
test.each([
  ['the bill itself', 'VD123', 'VD123', true],
  ['the beginning of the bill', 'VD1', 'VD123', true],
  ['a parcel of the bill', 'VD123-1', 'VD123', false],
  ['an empty read', '', 'VD123', false],
  ['no bill', 'VD123', undefined, false],
  ['one of its codes', 'DO9', ['VD123', 'DO9'], true],
  ['a part of one of its codes', 'DO', ['VD123', 'DO9'], false],
])('a photo may be taken after %s: %s for %j', (_, read, expected, mayTake) => {
  expect(matches(read, expected)).toBe(mayTake);
});

test.each([
  ['file:///cache/IMG_1.HEIC', 'IMG_1.HEIC', 'image/HEIC'],
  ['file:///cache/a.b/photo.jpg', 'photo.jpg', 'image/jpg'],
  ['blob:http://localhost/5f1c', '5f1c.jpg', 'image/jpeg'],
])('the upload of %s', (uri, name, type) => {
  expect(createImageFormData({ uri })).toEqual({ uri, name, type });
});

describe('a photo of a bill', () => {
  // Shared by the tests of this group, so open empties it before each render.
  const calls: unknown[] = [];

  function open(doCode: string) {
    calls.length = 0;
    render(
      <OverlayHost>
        <ButtonCameraFile
          ischeckDO
          doCode={doCode}
          setImageUrl={(photo) => calls.push(photo)}
          onLoading={(isLoading) => calls.push(isLoading)}
        />
        <Messages />
      </OverlayHost>,
    );
    return userEvent.setup().press(screen.getByRole('button', { name: 'Chụp ảnh' }));
  }

  const see = (data: string) => fireEvent(screen.getByTestId('camera'), 'barcodeScanned', { data });
  // Queried, not got, because the test also has to show that the button is absent, and getByRole
  // would throw then.
  const shutter = () => screen.queryByRole('button', { name: 'Chụp' });

  test('needs a bill', async () => {
    await open('');
    expect(await screen.findByText('Vui lòng quét mã vận đơn trước khi chụp ảnh')).toBeOnTheScreen();
    expect(screen.queryByTestId('camera')).toBeNull();
  });

  test('is taken once its code has been in the picture', async () => {
    await open('VD123');
    expect(await screen.findByText('Hãy đặt ảnh vận đơn vào khung camera')).toBeOnTheScreen();
    see('VD999');
    expect(screen.getByText('Không đúng mã vận đơn đã quét')).toBeOnTheScreen();
    expect(shutter()).toBeNull();

    // From here the clock stands still, half a second ahead.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 500); // the next read
    see('VD123');
    // Two presses in a row must yield one photo: the expected calls hold a single true, photo,
    // false.
    fireEvent.press(shutter()!);
    fireEvent.press(shutter()!);
    await waitFor(() => expect(screen.queryByTestId('camera')).toBeNull());
    expect(calls).toEqual([
      true,
      {
        uri: expect.stringMatching(/photo\d+.jpg$/),
        fileName: expect.stringMatching(/^photo\d+.jpg$/),
        type: 'image/jpeg',
      },
      false,
    ]);
  });
});
