/*
 * Makes four tolls over a line that loses requests and answers, and checks that each is stored
 * once and that its photo reaches one toll of its own. The sandbox handlers play the service and
 * fill `stored` and `photos`, which the last checks read. Each wish is pressed until its message
 * settles it; then the line is mended and the outbox must drain down to the photos in `unsure`.
 */
import { breakLine } from '@test/line';
import { logInAs } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { renderHook, waitFor } from '@testing-library/react-native';
import { File } from 'expo-file-system';

import { making } from '@/api/client/engine';
import { startOutbox } from '@/api/client/outbox';
import { openTransport } from '@/api/client/services';
import { sectionUpload, UploadImageBill } from '@/api/common/uploads';
import { outbox } from '@/platform/outbox';
import { recordKind } from './kinds';
import { followUp, settleUploads, useMake } from './make';
import { recordId } from './uploads';

type Toll = { trip: number; amount: number };
type StoredToll = Toll & { id: number; created_at: string };

const listTolls = openTransport<[query: { trip: number }], { data: StoredToll[] }>('GET v1/tolls');
const addToll = making(openTransport<[toll: Toll]>('POST v1/tolls'));
const kinds = (['time', 'list'] as const).map((newBy) =>
  recordKind(
    { name: 'tripCost', subApp: 'Driver', make: addToll, about: ({ trip }) => trip },
    async ({ trip }) => (await listTolls({ trip })).data,
    {
      newBy: newBy === 'time' ? ({ created_at }: StoredToll) => created_at : newBy,
      // Three of the four wishes have the amount 50, so what is shown cannot tell their tolls
      // apart by itself.
      shown: ({ amount }: StoredToll) => ({ amount }),
    },
  ),
);

/** The same numbers for the same seed. */
function randomFrom(seed: number) {
  // The 1 keeps seed 0 from starting at state 0, which multiplying would never leave. Seed 0 gives
  // 16807 / 2147483647, about 0.000008, then about 0.13.
  let state = seed * 7919 + 1;
  return () => (state = (state * 16807) % 2147483647) / 2147483647;
}

// Users press again until they know, also from a new form. Who reads that a record may be stored looks before.
test.each(Array.from({ length: 24 }, (_, seed) => seed))(
  'run %i: nothing is stored twice, nothing is missing',
  async (seed) => {
    const random = randomFrom(seed);
    const kind = kinds[seed % 2]!;
    const stored: StoredToll[] = [];
    const photos = new Map<string, unknown[]>(); // by what they show, the tolls at which they have arrived
    sandbox.answer(addToll, (one) => {
      const record = { ...one, id: stored.length + 1, created_at: new Date().toISOString() };
      stored.push(record);
      return { success: true, data: record };
    });
    sandbox.answer(listTolls, () => ({ success: true, data: stored }));
    sandbox.answer(UploadImageBill, ({ data }) => {
      const text = atob(String(data.img_base64));
      photos.set(text, [...(photos.get(text) ?? []), data.object_id]);
      return { success: true };
    });
    jest.spyOn(console, 'warn').mockImplementation();
    logInAs();
    startOutbox();
    let sent = 0; // the first answer gets lost in any case
    // After the first, a draw below 0.4 loses something, half the time the request and half the
    // time the answer; otherwise `false` lets both through.
    const mend = breakLine(() => (sent++ === 0 ? 'answer' : random() < 0.4 && (random() < 0.5 ? 'request' : 'answer')));

    const openForm = () => renderHook(() => useMake(kind)).result.current;
    const wishes = [50, 50, 70, 50].map((amount, index) => ({ amount, photo: `photo ${index}` }));
    /** Their users have seen that they are stored, and the app has not: their photos stay with them. */
    const unsure: string[] = [];
    for (const [index, { amount, photo }] of wishes.entries()) {
      const uri = `file:///mock/cache/${seed}-${index}.jpg`;
      new File(uri).write(photo);
      // The placeholder stays in the fields until `releaseUploads` puts the toll's id in its
      // place.
      const data = { object_id: recordId, img_type: 'trips', object_type: 'TOLL' } as const;
      const uploads = [
        sectionUpload('Driver', { section: 'section_img_driver_app', data, photo: { uri }, code: 'Phí' }),
      ];
      let make = openForm();
      for (let isDone = false; !isDone;) {
        const says = await make([{ trip: 1, amount }], { uploads }).then(
          () => 'stored',
          ({ message }: Error) => message,
        );
        // Wishes are made in order, so the one at index 2 has arrived once three tolls are stored.
        // Being told to check is not enough: if the toll is not there, the user presses again.
        const hasLooked = /hãy kiểm tra/.test(says) && stored.length > index;
        if (hasLooked) unsure.push(photo);
        isDone = says === 'stored' || /đã được ghi nhận/.test(says) || hasLooked;
        if (hasLooked || random() < 0.3) make = openForm();
      }
    }

    mend();
    await waitFor(async () => {
      // Repeated by `waitFor`, since settling a doubt and sending its photos may take several
      // rounds.
      await settleUploads({ tripCost: (doubt) => followUp(kind, doubt) });
      outbox.retry();
      expect(outbox.all()).toHaveLength(unsure.length);
    });
    expect(stored.map(({ amount }) => amount)).toEqual([50, 50, 70, 50]);
    const ids = wishes.filter(({ photo }) => !unsure.includes(photo)).map(({ photo }) => new Set(photos.get(photo)));
    // A set per photo: arriving again at the same toll is allowed, arriving at a second toll or at
    // none is not.
    expect(ids.map(({ size }) => size)).toEqual(ids.map(() => 1));
    // Fewer distinct ids than photos would mean that two photos share a toll.
    expect(new Set(ids.flatMap((own) => [...own])).size).toBe(ids.length);
  },
);
