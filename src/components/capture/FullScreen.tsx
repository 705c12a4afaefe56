import { StyleSheet } from 'react-native';

import { Sheet, type SheetProps } from '@/components/sheets/Sheet';

/** The box of a camera: slides up and covers everything until a button in it, or Back, closes it. */
export function FullScreen(props: Pick<SheetProps, 'visible' | 'onClose' | 'label' | 'children'>) {
  return <Sheet {...props} place="full" drags={false} scrolls={false} style={styles.content} />;
}

const styles = StyleSheet.create({ content: { flex: 1, paddingBottom: 0 } });
