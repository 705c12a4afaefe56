import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { PressBase, type PressProps } from '@/components/buttons/PressBase';
import { Appear } from '@/components/motion';
import { ColorPalette } from '@/constants/tokens';
import { GlobalStyles } from '@/constants/tokens/GlobalStyles';
import { Overlay } from './Overlay';

type Props = {
  /** What is pressed to open the bubble. */
  anchor: ReactNode;
  /** Its name, where no text in it gives one. */
  label?: string;
  anchorStyle?: PressProps['style'];
  /** The style of the bubble. */
  style?: StyleProp<ViewStyle>;
  /** What leads elsewhere closes the bubble first. */
  children: ReactNode | ((close: () => void) => ReactNode);
};

/** A bubble on the side of something pressed where there is more room. A press beside it, or Back, closes it. */
export function Popover({ anchor, label, anchorStyle, style, children }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const [corner, setCorner] = useState<ViewStyle>({});
  const window = useRef<View>(null);
  const anchored = useRef<View>(null);
  const close = () => setIsOpen(false);

  function putBesideAnchor() {
    window.current?.measureInWindow((left, top, width, height) =>
      anchored.current?.measureInWindow((x, y, anchorWidth, anchorHeight) => {
        const before = x - left;
        const above = y - top;
        setCorner({
          ...(before < width / 2 ? { left: before } : { right: width - before - anchorWidth }),
          ...(above < height / 2 ? { top: above + anchorHeight } : { bottom: height - above }),
        });
      }),
    );
  }

  return (
    <View ref={anchored} style={styles.anchor}>
      <PressBase label={label} style={anchorStyle} onPress={() => setIsOpen(true)}>
        {anchor}
      </PressBase>
      {isOpen && (
        <Overlay level="sheet" onClose={close}>
          <View ref={window} style={styles.window} onLayout={putBesideAnchor}>
            <PressBase label="Đóng" style={styles.veil} onPress={close} />
            <Appear by="fading" after={50} style={[styles.bubble, corner]}>
              <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={style}>
                {typeof children === 'function' ? children(close) : children}
              </ScrollView>
            </Appear>
          </View>
        </Overlay>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  anchor: { flexShrink: 1, flexGrow: 1 },
  window: { flex: 1 },
  // Sets the bubble off from white rows.
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  bubble: {
    ...GlobalStyles.shadow8,
    position: 'absolute',
    maxHeight: '60%',
    marginVertical: 4,
    borderRadius: 8,
    backgroundColor: ColorPalette.white,
  },
});
