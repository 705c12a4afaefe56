import { StyleSheet } from 'react-native';

import { PressBase, type PressProps } from './PressBase';

type Props = PressProps & { label: string };

/** An icon that can be pressed. It takes the place that a thumb needs, and has a name for those who don't see it. */
export function IconPress({ style, ...press }: Props) {
  return <PressBase style={[styles.place, style]} {...press} />;
}

const styles = StyleSheet.create({
  place: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
