import { limits } from './limits';
import { PhotoTiles, type PhotoTilesProps } from './PhotoTiles';

/** One photo as a file, for uploads that take no base64 text. */
export function ButtonCameraFile(props: PhotoTilesProps) {
  return <PhotoTiles {...props} {...limits.buttonCameraFile} />;
}
