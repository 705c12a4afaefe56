import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';

import { BrandColors } from '@/constants/tokens';

type Props = { checked: boolean; size?: number };

/** The box of a choice, in the blue of the brand. */
export function CheckMark({ checked, size = 20 }: Props) {
  const name = checked ? 'checkbox-marked' : 'checkbox-blank-outline';
  return <MaterialCommunityIcons name={name} size={size} color={BrandColors.qox} />;
}
