/*
 * Draws the small icon button of a card for viewing, editing or removing, with its icon, label and
 * usual colour taken from one table.
 */
import { IconPress } from '@/components/buttons/IconPress';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { ColorPalette } from '@/constants/tokens';
import { navy } from './ActionButton';

const kinds = {
  view: { label: 'Xem', icon: 'clipboard-text-search-outline', color: navy },
  edit: { label: 'Sửa', icon: 'pencil', color: navy },
  remove: { label: 'Xoá', icon: 'trash-can-outline', color: ColorPalette.bad },
} as const;

type Props = { kind: keyof typeof kinds; /** What it acts on. */ of?: string; color?: string; onPress: () => void };

export function CardButton({ kind, of, color, onPress }: Props) {
  const { label, icon, color: usual } = kinds[kind];
  // The label names the thing acted on when it is known: `edit` with `of` "A" reads "Sửa A", and
  // without it just "Sửa".
  return (
    <IconPress label={of ? `${label} ${of}` : label} onPress={onPress}>
      <MaterialCommunityIcons name={icon} size={24} color={color ?? usual} />
    </IconPress>
  );
}
