/*
 * A labelled arrow for an end of a header, which goes back in the navigation unless it is given
 * onPress.
 */
import { IconPress } from '@/components/buttons/IconPress';
import { IconBack } from '@/components/icons/IconBack';
import { navigationGoBack } from '@/navigation/ref';

type Props = { onPress?: () => void };

export function BackButton({ onPress = navigationGoBack }: Props) {
  return (
    <IconPress label="Quay lại" onPress={onPress}>
      <IconBack />
    </IconPress>
  );
}
