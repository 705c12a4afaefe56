import { StyleSheet } from 'react-native';

import { ButtonRow } from '@/components/buttons/ButtonRow';
import { PressBase } from '@/components/buttons/PressBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { TicketDetailStyles } from './TicketDetailStyles';

type Props = { text: string; onPress: () => void };

/** At the foot of a block: leads to a screen that tells more. */
export const LinkRow = ({ text, onPress }: Props) => (
  <ButtonRow
    title={text}
    color="#B3E4FF"
    textStyle={TicketDetailStyles.link}
    style={styles.bar}
    rightIcon={<MaterialCommunityIcons name="chevron-right" size={20} color={ColorPalette.linkBlue} />}
    onPress={onPress}
  />
);

/** A line of a card that opens a longer text. */
export const TextButton = ({ text, onPress }: Props) => (
  <PressBase label={text} style={styles.line} onPress={onPress}>
    <Text style={TicketDetailStyles.link}>{text}</Text>
    <MaterialCommunityIcons name="file-search-outline" size={18} color={ColorPalette.linkBlue} />
  </PressBase>
);

/** The value of a row that can be pressed. */
export const ValueLink = ({ text, onPress }: Props) => (
  <PressBase label={text} hitSlop={12} style={styles.value} onPress={onPress}>
    <Text style={TicketDetailStyles.link}>{text}</Text>
    <MaterialCommunityIcons name="chevron-right" size={20} color={ColorPalette.linkBlue} />
  </PressBase>
);

const styles = StyleSheet.create({
  bar: { flex: undefined },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  value: { flexDirection: 'row', alignItems: 'center' },
});
