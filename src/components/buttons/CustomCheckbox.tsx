import { Picture } from '@/components/Picture';
import { responsiveWidth } from '@/constants/tokens';
import { PressBase, type PressProps } from './PressBase';

type Props = Pick<PressProps, 'onPress' | 'disabled'> & {
  isChecked?: boolean;
  label: string;
  wrapperStyle?: PressProps['style'];
};

const size = responsiveWidth(23);

/** A box alone. Only an explicit false leaves it empty. */
export function CustomCheckbox({ isChecked, wrapperStyle, ...press }: Props) {
  const checked = isChecked !== false;
  return (
    <PressBase {...press} role="checkbox" checked={checked} hitSlop={11} style={[{ width: size }, wrapperStyle]}>
      <Picture name={checked ? 'checked' : 'uncheck'} size={size} />
    </PressBase>
  );
}
