import { freeAssetPages } from '@/api/tickets/assets';
import { usePagedList } from '@/components/data/usePagedList';
import { useSelection } from '@/components/data/useSelection';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { AssetButton } from '../shared/AssetButton';
import { AssetChoice } from './AssetChoice';

/** Which of the user's checked assets change hands. */
export default function SelectHandOverAsset() {
  const employeeId = useCourier()?.partnerId;
  const list = usePagedList(
    freeAssetPages,
    employeeId ? { employeeId, asset_type: 2, status: 'C', is_not_handedover: true } : undefined,
    { silent: true },
  );
  const selection = useSelection(list.items, ({ id }) => id);

  function goOn() {
    const data = selection.inOrderChosen.map(({ id }) => id);
    if (data.length > 0) navigate('HandOverAssetOdd', { data, type: 'odd' });
    else showErrorMessage('Vui lòng chọn tài sản cần bàn giao');
  }

  return (
    <Screen
      title={localize('bangiaotaisan')}
      background={ColorPalette.background}
      busy={list.isLoading}
      footer={<AssetButton text={localize('bangiao')} onPress={goOn} />}
      footerBackground={ColorPalette.dark}
    >
      <AssetChoice list={list} selection={selection} />
    </Screen>
  );
}
