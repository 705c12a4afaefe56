/*
 * Checks that a document attached to a leave request can still be read after the app has ended and
 * the picked file is gone. The order counts: the file is deleted only after `endApp`, and the
 * draft is read last.
 */
import { File } from 'expo-file-system';
import { Platform } from 'react-native';

import { endApp } from '@test/kept';
import { openScreen } from '@test/openScreen';
import { press } from '@test/user';
import { screen } from '@testing-library/react-native';
import type { FilePart } from '@/api/client/form';
import { readDraft } from '@/platform/outbox/drafts';

// The picker answers with the very path that the test writes to, so deleting that file takes away
// the original.
jest.mock('expo-document-picker', () => ({
  getDocumentAsync: async () => ({ assets: [{ uri: 'file:///mock/cache/don.pdf', name: 'don.pdf' }] }),
}));

// The text is read through the path in the draft. Since the picked file no longer exists, the
// expectation can hold only if the draft points to a copy elsewhere.
test('an iPhone that has emptied its cache still has the document of an unfinished request', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const picked = new File('file:///mock/cache/don.pdf');
  picked.write('Đơn');
  openScreen('LeaveNotice');
  await press('Chọn file đính kèm', 'combobox');
  await screen.findByText('don.pdf');
  endApp();
  picked.delete();
  const found = await readDraft('HRM leave, beside its fields');
  expect(new File((found!.document as FilePart).uri).textSync()).toBe('Đơn');
});
