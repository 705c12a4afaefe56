/*
 * Follows uploads from their call to the report and to what stays in storage, with the sandbox
 * answering for the services. Before each test a photo is written and the outbox started, since a
 * queued upload travels through the sender that `startOutbox` hands over. Storage is read directly
 * to see which uploads still wait, and starting the outbox again plays the part of a restart.
 */
import { File } from 'expo-file-system';

import { sandbox } from '@test/setup';
import { waitFor } from '@testing-library/react-native';
import { tokenUploadSections } from '@/constants/settings';
import { OUTBOX_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { outbox, type Upload } from '@/platform/outbox';
import {
  imageQueue,
  photoCheck,
  photoStore,
  sectionUpload,
  UploadImageBill,
  uploadFileProcess,
  uploadFileQueue,
  uploadFileRMS,
} from '../common/uploads';
import { startOutbox } from './outbox';

const files = { uri: 'file:///mock/cache/a.jpg', name: 'a1b2.jpg', type: 'image/jpeg' };
const form = {
  files,
  object: 'lien-hong',
  section: 'bill_img_lien_hong_v3',
  object_type: '',
  bill: 'B1',
  upload_type: 'MOBILEAPP',
} as const;

/**
 * Reads what is stored and not what the outbox holds in memory, because only the stored part
 * outlives a restart. No entry counts as an empty queue.
 */
const waiting = () => JSON.parse(storage.getString(OUTBOX_KEY) ?? '[]') as Upload[];

/** What an upload reports. A second report would come right behind the first. */
async function reports<Result>(start: (report: (result?: Result) => void) => void) {
  const results: (Result | undefined)[] = [];
  start((result) => results.push(result));
  await waitFor(() => expect(results).not.toHaveLength(0));
  // Leaves a second report time to arrive; callers compare the whole list, so it would fail them.
  await new Promise((resolve) => setTimeout(resolve, 10));
  return results;
}

/**
 * Status 503 counts as no judgement, so the sender throws `NoAnswer` instead of a refusal.
 */
const trouble = () => Response.json({ message: 'Bảo trì' }, { status: 503 });

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  new File(files.uri).write('photo');
  startOutbox();
});

test('a photo that was cut off goes out again after a restart, under the same name, and once', async () => {
  const received: Record<string, unknown>[] = [];
  const { fetch } = sandbox;
  sandbox.answer(imageQueue, (fields) => {
    received.push(fields);
    return { status: 'success' };
  });
  // The request reaches the service and is recorded before the failure, so the photo has arrived
  // though the app hears nothing. That is why a repeat must carry the same name.
  sandbox.fetch = async (request: Request) => {
    await fetch(request);
    throw new Error('cut off');
  };
  const lost = { status: 'no answer', error: 'no answer' };
  expect(await reports((report) => uploadFileQueue(form, report))).toEqual([lost]);
  expect(waiting()).toMatchObject([{ codes: ['B1'] }]);

  sandbox.fetch = fetch;
  startOutbox();
  await waitFor(() => expect(waiting()).toEqual([]));
  // The queue is empty by now, so this start must send nothing; the pause gives a wrong third
  // request time to show up. The two names below are the lost attempt and its repeat.
  startOutbox();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(received.map((fields) => (fields.files as File).name)).toEqual(['a1b2.jpg', 'a1b2.jpg']);
  expect(received[1]).toMatchObject({ object: 'lien-hong', object_type: '', bill: 'B1' });
});

describe('an upload reports once', () => {
  // The last column is how many uploads still wait afterwards. A refused photo stays just like an
  // unanswered one, while a form that cannot be built leaves nothing behind.
  test.each([
    ['stored', () => ({ status: 'success' }), form, { status: 'success' }, 0],
    ['refused', () => ({ status: 'error', error: 'Sai mã' }), form, { status: 'error', error: 'Sai mã' }, 1],
    ['a service in trouble', trouble, form, { status: 'no answer', error: 'no answer' }, 1],
    ['a form that cannot be built', trouble, { ...form, bill: undefined, billList: '[' }, { status: 'error' }, 0],
  ])('%s', async (_, answer, sent, result, left) => {
    sandbox.answer(imageQueue, answer);
    expect(await reports((report) => uploadFileQueue(sent, report))).toMatchObject([result]);
    expect(waiting()).toHaveLength(left);
  });

  // Without a judgement the report still comes, but with undefined: the expected list is then
  // [undefined], not an empty one.
  test.each([
    ['a good photo', () => ({ success: true }), { success: true }],
    ['a bad photo', () => ({ success: false, message: 'Ảnh mờ' }), { success: false, message: 'Ảnh mờ' }],
    ['no judgement', trouble, undefined],
  ])('%s', async (_, answer, result) => {
    sandbox.answer(photoCheck, answer);
    expect(await reports((report) => uploadFileProcess({ files }, report))).toEqual([result]);
  });

  // A reply can be accepted and still hold no path; that is reported as undefined, too.
  test.each([
    ['a stored path', { data: ['photos/1.jpg'] }, { data: ['photos/1.jpg'] }],
    ['no path', { data: [] }, undefined],
  ])('%s', async (_, reply, result) => {
    sandbox.answer(photoStore, () => Response.json(reply));
    const form = { object: 'chung-tu', object_id: 'B1', files } as const;
    expect(await reports((report) => uploadFileRMS(form, report))).toEqual([result]);
  });
});

test('the key of a section is sent, but not kept with the photo', async () => {
  const received: object[] = [];
  sandbox.answer(UploadImageBill, (record) => {
    received.push(record);
    // A service in trouble keeps the upload in the queue, where its stored form can be looked at.
    return trouble();
  });
  const section = 'section_img_driver_app';
  const data = { object_id: 7, img_type: 'trips', object_type: 'CHECK_OUT_ODO_NUMBER' } as const;
  await outbox.add(sectionUpload('Driver', { section, data, photo: { uri: files.uri }, code: 'T7' }));
  // The photo's base64 text and the key are both added on the way out, so the request has two
  // fields more than the stored `data` below.
  expect(received).toEqual([
    { section, data: { ...data, img_base64: btoa('photo'), authorization: tokenUploadSections } },
  ]);
  expect(waiting()).toMatchObject([{ codes: ['T7'], fields: { section, data } }]);
  // Searches the raw stored text, so the key would be found in whichever field it had slipped
  // into.
  expect(storage.getString(OUTBOX_KEY)).not.toContain(tokenUploadSections);
});
