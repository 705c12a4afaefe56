import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen } from '@testing-library/react-native';
import { getProductivityQOX } from '@/api/courier/expressProductivity';

test("one period's money does not stand under the label of another, whose load has failed", async () => {
  sandbox.reply(getProductivityQOX, { data: [{ slnhan: 1234, tongtiencod: '1234.6' }] });
  openScreen('ReportProductivitiIndexQOX');
  expect(await screen.findByText('1.234')).toBeVisible();
  expect(screen.getByText('1,235 vnđ')).toBeVisible();

  sandbox.answer(getProductivityQOX, () => new Response('', { status: 502 }));
  await press('Tháng này');
  await press('Tháng trước', 'radio');
  await screen.findByText('Thử lại');
  expect(screen.queryByText('1,235 vnđ')).toBeNull();
});
