/*
 * Runs the notice screen against a stubbed service and follows the courier around it: to the
 * refused photos and back, from one tab to the other, in from a tapped notification, and out
 * through links in the text of a notice. The helper hold supplies the pages and returns a live log
 * of the questions, which the first test compares near its end.
 */
import { Linking } from 'react-native';

import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { fetchNotiManager, type NoticeRecord } from '@/api/courier/notices';
import { navigate, navigationGoBack } from '@/navigation/ref';
import { tapNotification } from '@/platform/push/index.web';

/** Answers with these notices, one to a page, and remembers what was asked. */
function hold(notices: Record<string, (NoticeRecord | undefined)[]>) {
  const asked: string[] = [];
  sandbox.answer(fetchNotiManager, (question) => {
    // The values are joined in the order of the question's keys, so the expected entries, such as
    // 'mobileapp 3,9 1 NV0123', depend on that order.
    asked.push(Object.values(question).join(' '));
    const { NoticeType, PageQuery } = question;
    const pages = notices[NoticeType] ?? [];
    // Pages count from 1, so PageQuery 1 reads index 0. A type without pages or a page past the
    // end gives undefined, which is answered as a failure.
    const notice = pages[PageQuery - 1];
    return notice
      ? { ReturnCode: '1', Data: { Details: [notice], LastPage: pages.length } }
      : { ReturnCode: '0', ReturnMessage: 'Lỗi hệ thống' };
  });
  return asked;
}

test('a notice about refused photos leads to them, and whoever comes back finds the list as it was', async () => {
  const user = userEvent.setup();
  const asked = hold({ '3,9': [{ Type: '9', NoticeContent: '<p>Ảnh <b>KV1</b> bị từ chối</p>' }] });
  openScreen('NotiIndex');
  await user.press(await screen.findByRole('button', { name: /bị từ chối/ }));
  expect(await screen.findByText('DS ảnh không hợp lệ')).toBeVisible();

  act(navigationGoBack);
  // The photo screen must be gone before the next press, which is meant for the list underneath.
  await waitFor(() => expect(screen.queryByText('DS ảnh không hợp lệ')).toBeNull());
  await user.press(screen.getByRole('button', { name: 'Sao chép' }));
  expect(await screen.findByText('Copy thành công')).toBeVisible();

  await user.press(screen.getByRole('tab', { name: 'Công nợ' }));
  // Compared as sets, so a repeated question does no harm. What counts is that each tab asked for
  // its own first page and nothing else was asked.
  await waitFor(() => expect(new Set(asked)).toEqual(new Set(['mobileapp 3,9 1 NV0123', 'mobileapp 2 1 NV0123'])));
  // hold has no pages for type 2, so this tab gets a failure, and the row of the first tab must
  // not linger in it.
  expect(screen.queryByText(/bị từ chối/)).toBeNull();
});

test('a tap on a notification opens them in whatever sub-app is open', async () => {
  const user = userEvent.setup();
  openScreen('DrawerHRMNavigation');
  await screen.findByRole('tab', { name: 'Chấm công' });
  act(tapNotification);
  expect(await screen.findByRole('tab', { name: 'Công nợ' })).toBeVisible();
  // One step back has to end in the sub-app that was open before the tap.
  await user.press(screen.getByRole('button', { name: 'Quay lại' }));
  expect(await screen.findByRole('tab', { name: 'Chấm công' })).toBeVisible();
});

test('a tap on a notification ends nothing that was opened from the notices', async () => {
  openScreen('NotiIndex');
  await screen.findByRole('tab', { name: 'Công nợ' });
  act(() => navigate('ReportBill'));
  await screen.findByText('Báo cáo sự cố');
  act(tapNotification);
  await waitFor(() => expect(currentRoute()?.name).toBe('NotiIndex'));
  // This second tap comes while the notices are already in front.
  act(tapNotification);
  // Waiting for one timer turn gives a surplus screen time to open, so that the step back below
  // would reveal it.
  await act(() => new Promise((opened) => setTimeout(opened)));
  act(navigationGoBack);
  // A single step back reaches the report, which shows that the first tap kept it underneath and
  // the second added nothing on top.
  await waitFor(() => expect(currentRoute()?.name).toBe('ReportBill'));
});

test('a notice from outside runs nothing and opens only what people open', async () => {
  const user = userEvent.setup();
  // The spy resolves without opening anything, so its calls are the full record of what was handed
  // to the platform.
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  hold({
    '3,9': [
      {
        NoticeContent:
          '<script>alert(1)</script><a href="javascript:alert(2)">Mã</a> <a href="intent://x">App</a> <a href="tel:19001234">Gọi</a>',
      },
    ],
  });
  openScreen('NotiIndex');
  await user.press(await screen.findByText('Mã'));
  await user.press(screen.getByText('App'));
  await user.press(screen.getByText('Gọi'));
  // Three links were pressed, but only the tel: address is passed on. The javascript: and intent:
  // addresses lead to no call.
  expect(open.mock.calls).toEqual([['tel:19001234']]);
  // The content of the script element must not turn up as readable text either.
  expect(screen.queryByText(/alert/)).toBeNull();
});
