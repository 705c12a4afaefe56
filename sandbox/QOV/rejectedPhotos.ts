/*
 * Keeps the list of refused waybill photos and lets a courier replace them. A replacement takes
 * two calls: the upload stores the new file and returns its path, then the second call removes the
 * refused entry from the shared list. The image route serves both kinds, drawing a refused photo
 * on request and returning an uploaded one from memory.
 */
import type { Operation } from '../../src/api/client/engine';
import { photoStore } from '../../src/api/common/uploads';
import { AddImgStandard, getImgQCReject, type RejectedImageRecord } from '../../src/api/courier/rejectedPhotos';
import type { Answers } from '../frame';
import { waybillPhoto, type Fault } from '../pictures';

const day = 86_400_000;

/**
 * The two extra fields drive the sandbox itself: one is compared with the date range, the other
 * chooses how the picture is spoiled.
 */
type RejectedPhoto = RejectedImageRecord & { takenAt: number; fault: Fault };

const signedCopy = { typecode: '400', typename: 'Liên hồng' };
const papers = { typecode: 'doc', typename: 'Chứng từ' };

/**
 * The image path is built from the same number as the bill, so n = 1 gives KV9981237, DO4981237
 * and bill/KV9981237.jpg.
 */
const photo = (n: number, kind: typeof signedCopy, fault: Fault, note_qc: string, daysAgo: number): RejectedPhoto => ({
  ...kind,
  bill: `KV${998_1200 + n * 37}`,
  docode: `DO${498_1200 + n * 37}`,
  statuspoint: 'Chờ bổ sung',
  imgurl: `bill/KV${998_1200 + n * 37}.jpg`,
  note_qc,
  takenAt: Date.now() - daysAgo * day,
  fault,
});

/**
 * A function rather than a constant, so each call gives a fresh array with ages counted from now;
 * 0.1 day is 2.4 hours ago.
 */
export const createRejectedPhotos = () => [
  photo(1, signedCopy, 'blurred', 'Ảnh mờ, không đọc được chữ ký người nhận', 0.1),
  photo(2, signedCopy, 'cut', 'Ảnh chụp thiếu góc, mất mã vận đơn', 1),
  photo(3, papers, 'dark', 'Biên bản giao nhận quá tối, không thấy mộc công ty của bên nhận hàng', 2),
  photo(4, signedCopy, 'dark', 'Ảnh quá tối', 3),
  photo(5, papers, 'blurred', 'Hoá đơn bị mờ số tiền', 6),
  photo(6, signedCopy, 'cut', 'Không thấy tên người nhận', 12),
];

export function answerRejectedPhotos({ answer }: Answers, data: { rejectedPhotos: RejectedPhoto[] }) {
  const files = new Map<string, Blob>();

  // The end date counts in full, hence the added day. A missing bill matches everything, and the
  // joined text lets either code be searched.
  answer(getImgQCReject, ({ startdate, enddate, bill = '' }) => ({
    success: true,
    data: data.rejectedPhotos.filter(
      (one) =>
        one.takenAt >= startOf(startdate) &&
        one.takenAt < startOf(enddate) + day &&
        `${one.bill} ${one.docode}`.includes(bill.toUpperCase()),
    ),
  }));

  answer(photoStore, ({ object_id, files: file }) => {
    // Files are never removed here, so the growing count keeps a second upload for the same object
    // from overwriting the first.
    const path = `bill/${object_id}-${files.size + 1}.jpg`;
    files.set(path, file as unknown as Blob);
    return { data: [path] as [string] };
  });

  answer(AddImgStandard, ({ Bill, UrlImgOld }) => {
    // Both bill and old path must match; a repeated request finds nothing and is refused.
    const handled = data.rejectedPhotos.findIndex((one) => one.bill === Bill && one.imgurl === UrlImgOld);
    if (handled < 0) return { ReturnCode: '1', ReturnMessage: 'Ảnh này đã được xử lý' };
    data.rejectedPhotos.splice(handled, 1);
    return { ReturnCode: '200' };
  });

  // Refused photos are looked up first and sent as SVG despite the .jpg name. Once handled, that
  // path falls through to the uploads and gives 404 unless a file is stored there.
  answer({ address: 'GET baseUrlCDN2/bill/:name' } as Operation, (_, name) => {
    const path = `bill/${name}`;
    const refused = data.rejectedPhotos.find(({ imgurl }) => imgurl === path);
    if (refused) {
      return new Response(waybillPhoto(refused.bill, refused.fault), { headers: { 'Content-Type': 'image/svg+xml' } });
    }
    return new Response(files.get(path), { status: files.has(path) ? 200 : 404 });
  });
}

/** Of a day written DD/MM/YYYY. */
function startOf(text: string) {
  const [date, month, year] = text.split('/').map(Number);
  // Date counts months from zero, so 05/03/2024 becomes (2024, 2, 5), midnight in local time.
  return new Date(year!, month! - 1, date).getTime();
}
