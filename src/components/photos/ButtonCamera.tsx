import { limits } from './limits';
import { PhotoTiles, type PhotoTilesProps } from './PhotoTiles';

const { library, camera } = limits.buttonCamera;

/** One photo, with its base64 text unless `includeBase64` is off. */
export function ButtonCamera({ includeBase64 = true, ...tiles }: PhotoTilesProps) {
  return (
    <PhotoTiles
      {...tiles}
      includeBase64={includeBase64}
      library={library}
      camera={{ ...camera, base64: includeBase64 }}
    />
  );
}
