import { useContext, type ReactNode } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { FieldIcon, type FieldIconName } from './FieldIcon';
import { FormLock } from './formLock';
import { Frame, type FrameProps } from './Frame';
import { looks } from './looks';

/** What all named fields take that open something to choose from. */
export type SelectProps = Omit<FrameProps, 'look' | 'edge'> & {
  /** The text of what is chosen. */
  value?: string;
  placeholder?: string;
  iconRight?: FieldIconName;
  onPress?: () => void;
  /** Takes the choice back, with the mark that stands in place of the icon while there is one. */
  onClear?: () => void;
  editable?: boolean;
  numberOfLines?: number;
  testID?: string;
};

/** Every field that is pressed, not typed into. It has no keyboard, and each press counts. */
export function SelectBase({
  value,
  placeholder,
  iconRight = 'chevron-down',
  onPress,
  onClear,
  editable: takesChoice = true,
  numberOfLines = 1,
  testID,
  leading,
  trailing,
  ...frame
}: SelectProps & FrameProps & { leading?: ReactNode; trailing?: ReactNode }) {
  const editable = !useContext(FormLock) && takesChoice;
  const look = looks[frame.look];
  const hint = frame.label && look.labelPlace === 'edge' ? '' : placeholder;
  const canClear = editable && !!onClear && !!value;

  return (
    <Frame isEmpty={!value} isReadOnly={!editable} hasIcon={editable} {...frame}>
      <PressBase
        role="combobox"
        label={frame.label || placeholder}
        value={value}
        disabled={!editable}
        testID={testID}
        style={styles.press}
        onPress={onPress}
      >
        {leading}
        <Text
          numberOfLines={numberOfLines}
          style={[
            look.text,
            styles.text,
            roomAround(look.text),
            !trailing && editable && beforeIcon,
            !value && { color: look.selectPlaceholder ?? look.placeholder },
          ]}
        >
          {value || hint}
        </Text>
        {!canClear && (trailing ?? (editable && <FieldIcon name={iconRight} />))}
      </PressBase>
      {canClear && <FieldIcon name="close-circle" of={frame.label} onPress={onClear} />}
    </Frame>
  );
}

// The icon brings its own room, and a day needs all that half a small screen has. In a browser a style sheet would
// lose to the look's padding.
const beforeIcon = { paddingRight: 0 };

/** In a browser, the line after the last one would show in the padding below it. */
const roomAround = ({ padding, paddingVertical = padding }: TextStyle) => ({
  marginVertical: paddingVertical,
  paddingTop: 0,
  paddingBottom: 0,
});

const styles = StyleSheet.create({
  press: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1 },
});
