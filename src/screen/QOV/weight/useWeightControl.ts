/*
 * Carries a weight control from the entered code to the sent photos. A lookup admits the bill,
 * measured lines gather in a state kept by its code, and sending creates the record before any
 * photo is uploaded. The form and the list of lines work on that state through the functions
 * returned at the end.
 */
import { scanDOBILL } from '@/api/courier/bills';
import { weightControlCheck, weightcontrolexchangeinfo } from '@/api/courier/weightControl';
import { useAction, useAsk } from '@/components/data/useAction';
import { useLookup } from '@/components/data/useLookup';
import { useOfCode } from '@/components/data/useOfCode';
import { useCourier } from '@/store/useCourier';
import { showSuccessMessage, showWarningMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { useUploadRun } from '../shared/UploadRun';
import {
  canBeAdded,
  emptyMeasures,
  lineOf,
  type BoxPhoto,
  type Measures,
  type WeightControlBoxLine,
} from './measuring';
import { photosOf, submitControl } from './submission';

/** A bill whose packages are measured again. What has been measured belongs to this bill alone. */
export function useWeightControl() {
  const courier = useCourier();
  const [upload, uploaded] = useUploadRun();

  // The check comes first, so when it throws the bill is not even requested. An order without a
  // Service is refused too, and the order goes along with the refusal.
  const bill = useLookup(async (code, isRead) => {
    await weightControlCheck({ Docode: code });
    const order = await scanDOBILL({
      Bill: code,
      ...(isRead && { IsInfo: 'Y' }),
      androidKey: courier?.androidKey,
    });
    if (!order.Service) throw new Refusal('Vận đơn chưa được nhập liệu, không thể kiếm soát', order);
    return order;
  });
  const code = bill.code.trim();

  // The count starts as the one the bill declares, or empty while there is no record.
  const own = useOfCode(
    code,
    {
      measures: { ...emptyMeasures, noPacks: String(bill.record?.noPacks ?? '') },
      isTried: false,
      /** Nothing has been typed since the last line was added. */
      isAdded: false,
      lines: [] as WeightControlBoxLine[],
    },
    false,
    'QOV weight control',
  );
  const { measures, lines } = own;

  const [addLine, adding] = useAsk(async () => {
    // The count stays filled in after a line is added, so `canBeAdded` would accept the emptied
    // form again. `isAdded` prevents that second line until something is typed.
    if (own.isAdded || !canBeAdded(measures)) return own.change({ isTried: true });
    const { packageLong, wide, high, noPacks } = measures;
    const { Dimension_Weight } = await weightcontrolexchangeinfo({
      Docode: code,
      length: packageLong || 0,
      wide: wide || 0,
      high: high || 0,
    });
    // Takes the lines from the state as it is now, because photos or lines may have changed during
    // the request. The new id is worked out from the same list.
    own.change(({ lines }) => ({
      measures: { ...emptyMeasures, noPacks },
      isTried: false,
      isAdded: true,
      lines: [...lines, lineOf(measures, Dimension_Weight, lines)],
    }));
  });

  const [send, sending] = useAction(async (_, close: () => void) => {
    if (!courier) return;
    close();
    // Built before the lines are cleared, since the photos live in them.
    const photos = photosOf(lines, code, courier);
    const { reply, says, changed } = await submitControl({ bill: code, lines, photos, androidKey: courier.androidKey });
    // Reached only once `submitControl` has returned. If it throws, the lines and their photos
    // stay for another try.
    own.change({ lines: [] }); // those of other bills are still to be sent
    const stored = await upload(photos, 1000);

    bill.clear();
    // One flag comes back for each photo. A single false adds "Còn 1 ảnh chưa gửi" with the code;
    // with none left, the 0 is filtered out of the message.
    const left = stored.filter((isStored) => !isStored).length;
    const text = [reply ? 'Gửi thành công' : changed || says, left && `Còn ${left} ảnh chưa gửi: ${code}`]
      .filter(Boolean)
      .join('\n');
    if (reply) showSuccessMessage(text);
    else showWarningMessage(text);
  });

  return {
    bill,
    measures,
    isTried: own.isTried,
    lines,
    isBusy: bill.isLoading || adding || (sending && !uploaded),
    uploaded,

    // Typing permits the next add, but leaves `isTried` alone, so errors on empty fields stay
    // until a line is added.
    type: (typed: Partial<Measures>) =>
      own.change(({ measures }) => ({ measures: { ...measures, ...typed }, isAdded: false })),
    addLine,
    removeLine: (id: number) => own.change(({ lines }) => ({ lines: lines.filter((line) => line.id !== id) })),
    changePhotos: (id: number, change: (photos: BoxPhoto[]) => BoxPhoto[]) =>
      own.change(({ lines }) => ({
        lines: lines.map((line) => (line.id === id ? { ...line, imagedata: change(line.imagedata) } : line)),
      })),
    send,
  };
}

export type WeightControl = ReturnType<typeof useWeightControl>;
