import type { PictureKey } from '@/assets/ImageAssets';
import { Picture } from '@/components/Picture';
import type { RouteName } from '@/constants/ScreenNames';
import { responsiveWidth } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { trackingEventAll } from '@/platform/analytics';
import { showErrorMessage } from '@/utils/messages';
import { TileBase } from './TileBase';

type Props = {
  /** The route, which also names what is counted. */
  screen: RouteName;
  params?: object | string;
  title: string;
  image: PictureKey;
  /** False refuses the feature; without it everybody may use it. */
  permissions?: boolean;
  bg?: string;
};

/** A feature that not everybody may use. Presses are counted, the refused ones too. */
export function GuardedMenuTile({ screen, params, title, image, permissions, bg }: Props) {
  function open() {
    trackingEventAll({ name: screen });
    if (permissions === false) showErrorMessage('Bạn không có quyền truy cập vào chức năng này!');
    else navigate(screen, { params });
  }

  return (
    <TileBase
      title={title}
      picture={<Picture name={image} size={responsiveWidth(40)} />}
      background={bg}
      onPress={open}
    />
  );
}
