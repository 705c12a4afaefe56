/*
 * Lets the employee tick free assets and passes their ids on to the handover form. The list, the
 * selection and the final choice share one paged list, which useAssetChoice wraps.
 */
import { freeAssetPages } from '@/api/tickets/assets';
import { useAsk } from '@/components/data/useAction';
import { usePagedList } from '@/components/data/usePagedList';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { AssetButton } from '../shared/AssetButton';
import { AssetChoice, useAssetChoice } from './AssetChoice';
import { freeAssetsOf } from './useHandOver';

/** Which of the user's checked assets change hands. */
export default function SelectHandOverAsset() {
  const employeeId = useCourier()?.partnerId;
  // Without an employee id no question is passed, so the list is never asked for an unknown
  // holder.
  const list = usePagedList(freeAssetPages, employeeId ? freeAssetsOf(employeeId) : undefined, {
    silent: true,
    keyOf: ({ id }) => id,
  });
  const { selection, chosen } = useAssetChoice(list);

  // An empty selection is refused before the choice is awaited. If chosen() yields nothing, the
  // screen stays as it is; otherwise only the ids travel on, not the records.
  const [goOn, isChecking] = useAsk(async ({ leave }) => {
    if (selection.selected.length === 0) return showErrorMessage('Vui lòng chọn tài sản cần bàn giao');
    const data = (await chosen())?.map(({ id }) => id);
    if (data) leave(() => navigate('HandOverAssetOdd', { data, type: 'odd' }));
  });

  return (
    <Screen
      title={localize('bangiaotaisan')}
      background={ColorPalette.background}
      busy={list.isLoading || isChecking}
      footer={<AssetButton text={localize('bangiao')} onPress={goOn} />}
      footerBackground={ColorPalette.dark}
    >
      <AssetChoice list={list} selection={selection} />
    </Screen>
  );
}
