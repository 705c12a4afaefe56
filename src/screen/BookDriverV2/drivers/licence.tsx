import type { FilePart } from '@/api/client/form';
import type { DriverRecord } from '@/api/transport/drivers';
import { SideBySide } from '@/components/rows/SideBySide';
import type { Photo } from '@/platform/images';
import { storedFile } from '@/utils/storedFile';
import { photoPart } from '../shared/photoPart';
import { PhotoSlot } from '../shared/PhotoSlot';

const sides = [
  { side: 'DRIVER_LICENSE_FRONT', title: 'Ảnh mặt trước GPLX' },
  { side: 'DRIVER_LICENSE_BACK', title: 'Ảnh mặt sau GPLX' },
] as const;

/** New photos of a driving licence. */
export type LicencePhotos = Partial<Record<(typeof sides)[number]['side'], Photo>>;

/** The service tells the sides by the names of the files. */
export const licenceParts = (photos: LicencePhotos) =>
  sides.flatMap(({ side }): FilePart[] => {
    const photo = photos[side];
    return photo ? [photoPart(side, photo)] : [];
  });

type Props = { driver?: DriverRecord; photos?: LicencePhotos; onChange?: (photos: LicencePhotos) => void };

/** Both sides. A new photo stands in the place of the stored one. */
export const Licence = ({ driver, photos, onChange }: Props) => (
  <SideBySide>
    {sides.map(({ side, title }) => {
      const stored = driver?.img?.find(({ object_type }) => object_type === side)?.image_url;
      return (
        <PhotoSlot
          key={side}
          staysOpen
          title={title}
          url={photos?.[side]?.uri ?? (stored && storedFile(stored))}
          onPhoto={onChange && ((photo) => onChange({ ...photos, [side]: photo }))}
        />
      );
    })}
  </SideBySide>
);
