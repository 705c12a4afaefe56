import { goHome, navigationGoBack } from '@/navigation/ref';
import { HeaderBase } from './HeaderBase';
import { HeaderButton } from './HeaderButton';

/** A way back, a title in the middle and a way home. */
export function HeaderStyle2({ title }: { title?: string }) {
  return (
    <HeaderBase
      look="card"
      height={50}
      title={title}
      left={<HeaderButton icon="arrow-left" onPress={navigationGoBack} />}
      right={<HeaderButton icon="home" onPress={goHome} />}
    />
  );
}
