/*
 * Centres its content in a PressBase and fixes the wait at 400 ms.
 */
import { PressBase, type PressProps } from './PressBase';
import { GlobalStyles } from '@/constants/tokens/GlobalStyles';

type Props = Pick<PressProps, 'onPress' | 'disabled' | 'style' | 'label' | 'children'>;

/** Whatever stands in it can be pressed. */
export function Button({ style, ...press }: Props) {
  // `wait` is not among the props, so callers cannot change it.
  return <PressBase {...press} wait={400} style={[GlobalStyles.flexCenter, style]} />;
}
