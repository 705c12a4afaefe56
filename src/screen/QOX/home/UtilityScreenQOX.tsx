/*
 * Lays out the page of tools: a header with buttons for scanning and notifications, in that order,
 * above a box with the calculator's tile. The scan button has to be asked for, since the header
 * shows only notifications by default.
 */
import { GuardedMenuTile } from '@/components/rows/GuardedMenuTile';
import { TileBox } from '@/components/rows/TileBox';
import { HomePage } from '@/features/courierHome/HomePage';
import { localize } from '@/utils/localize';
import { HeaderWithPeopleInfo } from './HeaderWithPeopleInfo';

/** The express courier's tools beside the work of the day. */
export default function UtilityScreenQOX() {
  return (
    <HomePage header={<HeaderWithPeopleInfo buttons={['scan', 'noti']} />} scrollsHeader>
      <TileBox>
        <GuardedMenuTile
          title={localize('calculator')}
          image="calculatorqox"
          screen="CalculatorIndexQox"
          params={{ screen: 'CalculatorIndexQox' }}
        />
      </TileBox>
    </HomePage>
  );
}
