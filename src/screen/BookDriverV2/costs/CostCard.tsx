/*
 * Shows one cost as a card of fields and reports each edit to its parent as a part of the draft,
 * without a copy of the values. Its own state is the type picked here, which decides the
 * categories that are asked for. So the type comes before the category: a stored cost shows its
 * type, but its categories need that type to be picked again.
 */
import Trash from 'lucide-react-native/icons/trash-2';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { rowsIn } from '@/api/transport/lists';
import { getCostTypes, getPriceOffCategory } from '@/api/transport/tripCosts';
import { IconPress } from '@/components/buttons/IconPress';
import { useOptions } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { Card } from '@/components/rows/Card';
import { PickField } from '@/components/sheets/PickField';
import { ColorPalette } from '@/constants/tokens';
import { amountField } from '@/utils/numbers';
import { CardHead } from '../shared/CardHead';
import { searchHint } from '../shared/loads';
import { PhotoStrip } from '../shared/PhotoStrip';
import { hasAmount, type TripCostDraft } from './costDraft';

type Props = {
  draft: TripCostDraft;
  showsErrors: boolean;
  /**
   * One search text for both sheets of the card. The form hands the same state to all its cards.
   */
  searchState: [string, (text: string) => void];
  /**
   * Takes only the fields that change; the parent lays them over the draft.
   */
  onChange: (part: Partial<TripCostDraft>) => void;
  /**
   * Goes by the place in draft.img, as a photo that is not stored yet has no id.
   */
  onRemovePhoto: (index: number) => void;
  /** Without it the card stays. */
  onDelete?: () => void;
};

const named = (label: string) => ({ label, placeholder: label });

export function CostCard({ draft, showsErrors, searchState, onChange, onRemovePhoto, onDelete }: Props) {
  // Starts empty even if the draft has a type. The category sheet then shows its hint.
  const [pickedType, setPickedType] = useState<number>();
  const types = useOptions(getCostTypes, [], rowsIn);
  // Without a picked type there are no arguments to ask with.
  const categories = useOptions(getPriceOffCategory, pickedType ? [{ cost_type_id: pickedType }] : undefined, rowsIn);
  const search = { search: searchHint, searchState };

  function pickType({ id, cost_type_name }: { id: number; cost_type_name: string }) {
    // The same type leaves the request as it was, so the categories have to be reloaded
    // explicitly. Picking it again thus serves as another try.
    if (id === pickedType) categories.reload();
    setPickedType(id);
    // Picking the type that the draft already has keeps its category. Another type clears the
    // category, because the list it came from no longer applies, and the 0 keeps the card
    // incomplete until a new one is chosen.
    if (id === draft.cost_type_id) return;
    onChange({ cost_type_id: id, cost_type_name, cost_category_id: 0, cost_category_name: '' });
  }

  return (
    <Card style={styles.card}>
      <CardHead title="Thông tin chi phí">
        {onDelete && (
          <IconPress label="Xoá chi phí" onPress={onDelete}>
            <Trash size={22} color={ColorPalette.bad} />
          </IconPress>
        )}
      </CardHead>
      <PickField
        {...search}
        label="Loại phí"
        title="Chọn loại phí"
        value={draft.cost_type_name}
        isError={showsErrors && !draft.cost_type_id}
        options={types}
        textOf={({ cost_type_name }) => cost_type_name}
        isChosen={({ id }) => id === draft.cost_type_id}
        onPick={pickType}
      />
      <PickField
        {...search}
        label="Nhóm phí"
        title="Chọn nhóm phí"
        value={draft.cost_category_name}
        isError={showsErrors && !draft.cost_category_id}
        options={categories}
        empty={!pickedType && draft.cost_type_id ? 'Vui lòng chọn lại loại phí để xem các nhóm phí' : undefined}
        textOf={({ cost_name }) => cost_name}
        isChosen={({ id }) => id === draft.cost_category_id}
        onPick={({ id, cost_name }) => onChange({ cost_category_id: id, cost_category_name: cost_name })}
      />
      <OutlinedTextField
        {...named('Mã số thuế / Nhà cung cấp')}
        value={draft.tax_code}
        onChangeText={(tax_code) => onChange({ tax_code })}
      />
      <OutlinedTextField
        {...named('Số hóa đơn')}
        value={draft.invoice_number}
        onChangeText={(invoice_number) => onChange({ invoice_number })}
      />
      <OutlinedTextField
        {...named('Chi phí bao gồm VAT (Vnđ)')}
        {...amountField(draft.amount, (amount) => onChange({ amount }))}
        isError={showsErrors && !hasAmount(draft)}
      />
      <PhotoStrip
        title="Ảnh hóa đơn"
        photos={draft.img}
        onAdd={(photo) => onChange({ img: [...draft.img, photo] })}
        onRemove={onRemovePhoto}
      />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 10 } });
