import { StyleSheet, View } from 'react-native';

import { ColorPalette } from '@/constants/tokens';
import { Sheet, type SheetProps } from './Sheet';

type Props = {
  showSheet?: boolean;
  handleClose?: () => void;
  content?: SheetProps['children'];
} & Pick<SheetProps, 'label' | 'height' | 'scrolls'>;

/** A sheet of fixed height with a handle, for a few actions, a list or the code reader. */
export function BottomActionSheet({ showSheet, handleClose, content, height = 288, ...sheet }: Props) {
  return (
    <Sheet {...sheet} visible={showSheet} onClose={handleClose} height={height} header={<View style={styles.handle} />}>
      {content}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  handle: {
    alignSelf: 'center',
    width: 64,
    height: 4,
    marginVertical: 10,
    borderRadius: 2,
    backgroundColor: ColorPalette.blurBorder1,
  },
});
