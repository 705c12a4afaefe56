import { CustomiseIcon } from '@/components/icons/CustomiseIcon';
import { GuardedMenuTile } from '@/components/rows/GuardedMenuTile';
import { HomeLink } from '@/components/rows/HomeLink';
import { TileBox } from '@/components/rows/TileBox';
import { dataALLAPPQOV, dataALLAPPQOX, type MenuItem } from '@/constants/menus';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useFavourites, type Brand } from '@/store/favourites';
import { localize } from '@/utils/localize';

const catalogues = { QOV: dataALLAPPQOV, QOX: dataALLAPPQOX };

const tileOf = ({ key, ...feature }: MenuItem & { bg?: string }) => <GuardedMenuTile key={key} {...feature} />;

/** The features that the courier has chosen, and then all of the brand's, by their kind. */
export function FeatureTiles({ brand }: { brand: Brand }) {
  const favourites = useFavourites(brand);
  const catalogue = catalogues[brand];
  const bg = brand === 'QOX' ? ColorPalette.Accent_5_4 : undefined;
  const groups = [...new Set(catalogue.map(({ type }) => type))];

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
      {groups.map((group) => (
        <TileBox key={group} title={group}>
          {catalogue.filter(({ type }) => type === group).map(tileOf)}
        </TileBox>
      ))}
    </>
  );
}
