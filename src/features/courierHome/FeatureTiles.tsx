/*
 * Fills a courier's home with boxes of tiles: the favourites first, with a link to the screen
 * where they are changed, then one box for each `type` in the brand's catalogue. Both kinds of box
 * build their tiles with `tileOf`, so a feature looks and is guarded alike in either place.
 */
import { CustomiseIcon } from '@/components/icons/CustomiseIcon';
import { GuardedMenuTile } from '@/components/rows/GuardedMenuTile';
import { HomeLink } from '@/components/rows/HomeLink';
import { TileBox } from '@/components/rows/TileBox';
import { dataALLAPPQOV, dataALLAPPQOX, type MenuItem } from '@/constants/menus';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useFavourites, type Brand } from '@/store/favourites';
import { groupedBy } from '@/utils/groupedBy';
import { localize } from '@/utils/localize';

const catalogues = { QOV: dataALLAPPQOV, QOX: dataALLAPPQOX };

/**
 * `key` is taken out and passed by itself, since React does not hand it on as a prop and warns
 * when it is spread.
 */
const tileOf = ({ key, ...feature }: MenuItem & { bg?: string }) => <GuardedMenuTile key={key} {...feature} />;

/** The features that the courier has chosen, and then all of the brand's, by their kind. */
export function FeatureTiles({ brand }: { brand: Brand }) {
  const favourites = useFavourites(brand);
  // The colour goes to the box of favourites and to each tile in it. The boxes of the catalogue
  // are given none here.
  const bg = brand === 'QOX' ? ColorPalette.Accent_5_4 : undefined;

  return (
    <>
      <TileBox
        title="Tính năng sử dụng nhiều"
        background={bg}
        right={
          <HomeLink
            title={localize('tuychinh')}
            icon={<CustomiseIcon />}
            event="OptionApp"
            onPress={() => navigate('OptionApp', { listactive: favourites, screen: brand })}
          />
        }
      >
        {favourites.map((item) => tileOf({ ...item, bg }))}
      </TileBox>
      {groupedBy(catalogues[brand], ({ type }) => type).map(([type, features]) => (
        <TileBox key={type} title={type}>
          {features.map(tileOf)}
        </TileBox>
      ))}
    </>
  );
}
