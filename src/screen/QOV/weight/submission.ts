import { billPhoto, type UploadFileForm } from '@/api/common/uploads';
import { billPhotoForm } from '@/api/courier/billPhotos';
import { createWeightControl, weightControlCheck } from '@/api/courier/weightControl';
import { takeStep } from '@/features/billPhotos/billSteps';
import type { CourierUserRecord } from '@/store/useCourier';
import { failureText } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import type { WeightControlBoxLine } from './measuring';

/** The photos of all lines. Each says which line it belongs to, as the service counts them. */
export const photosOf = (lines: WeightControlBoxLine[], bill: string, courier: CourierUserRecord) =>
  lines.flatMap(({ imagedata }, index) =>
    imagedata.map((photo) =>
      billPhotoForm('weightControl', photo, courier, { bill, typePackage: `thung_loai_${index + 1}` }),
    ),
  );

/** Nothing has been created when this fails, whatever the reason is. */
async function mayBeControlled(bill: string) {
  try {
    await weightControlCheck({ Docode: bill });
  } catch (error) {
    throw new Refusal(failureText(error));
  }
}

type Control = { bill: string; lines: WeightControlBoxLine[]; photos: UploadFileForm[]; androidKey: string };

/** Creates the record of a control. From then on its photos may be sent; until then they are kept. */
export async function submitControl({ bill, lines, photos, androidKey }: Control) {
  const measured = lines.map(({ imagedata: _, ...line }, index) => ({ ...line, type: `Thùng loại ${index + 1}` }));
  try {
    return await takeStep({
      step: 'weightControl',
      bills: [bill],
      entered: () => measured,
      photos: photos.map(billPhoto),
      sendsPhotos: false,
      before: async () => {
        await mayBeControlled(bill);
        if (lines.some(({ imagedata }) => imagedata.length === 0)) {
          throw new Refusal('Vui lòng thêm ảnh cho tất cả các thùng trước khi gửi');
        }
      },
      submit: () =>
        createWeightControl({
          Docode: bill,
          data: measured,
          AndroidKey: androidKey,
        }),
    });
  } catch (error) {
    throw new Refusal(failureText(error, 'Có lỗi xảy ra khi gửi dữ liệu. Vui lòng thử lại.'));
  }
}
