import type { StyleProp, ViewStyle } from 'react-native';

import { IconClearSearch } from '@/components/icons/IconClearSearch';
import { IconSearch } from '@/components/icons/IconSearch';
import { responsiveHeight } from '@/constants/tokens';
import { FieldBase } from './FieldBase';

type Props = {
  value: string;
  setValue: (text: string) => void;
  /** For a search that the service makes, once the text is complete. */
  onEndEditing?: () => void;
  placeholder?: string;
  autoFocus?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The search row above a list, which follows every letter. */
export function SearchBox({ setValue, placeholder = 'Tìm kiếm', style, ...field }: Props) {
  return (
    <FieldBase
      look="search"
      placeholder={placeholder}
      returnKeyType="search"
      onChangeText={setValue}
      leading={<IconSearch fill="black" />}
      clearMark={field.value.trim() !== '' && <IconClearSearch />}
      style={[{ marginTop: responsiveHeight(12) }, style]}
      {...field}
    />
  );
}
