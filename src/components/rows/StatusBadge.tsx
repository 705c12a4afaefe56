import { StyleSheet } from 'react-native';

import { ColorPalette } from '@/constants/tokens';
import { Tag } from './Tag';

/** The tables of the services call a state's text `name` or `value`. */
export type Status = {
  name?: string;
  value?: string;
  color?: string;
  backgroundColor?: string;
  borderColor?: string;
};

type Props = { statuses: Record<string, Status>; code?: string | number | null } | { status: Status | undefined };

/** The state of a record, from its own table. A code that the table lacks shows nothing. */
export function StatusBadge(props: Props) {
  const status = 'status' in props ? props.status : props.statuses[props.code ?? ''];
  if (!status) return null;

  const { name, value = name, color = ColorPalette.white, backgroundColor, borderColor } = status;
  return (
    <Tag
      value={value}
      bg={backgroundColor}
      containerStyle={[styles.box, borderColor ? { borderColor, borderWidth: 1 } : undefined]}
      leftTextStyle={[styles.text, { color }]}
    />
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'flex-start', borderRadius: 5 },
  text: { fontSize: 12, fontWeight: '700' },
});
