import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import type { Id } from '@/api/client/engine';
import { Feather } from '@/components/icons/Feather';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { TicketDetailStyles } from './TicketDetailStyles';

type Props = {
  id?: Id;
  busy: boolean;
  /** While the record has not come, and can be asked for again. */
  retry?: () => void;
  onCopyLink: () => void;
  onMore?: () => void;
  /** An `ActionBar`. */
  footer?: ReactNode;
  children: ReactNode;
};

/** A ticket or a task: its number and its link above, its cards, and what can be done with it below. */
export function DetailFrame({ id, retry, onCopyLink, onMore, children, ...screen }: Props) {
  const actions = (
    <>
      <IconPress label="Sao chép đường dẫn" disabled={!id} onPress={onCopyLink}>
        <CopyLinkIcon />
      </IconPress>
      {onMore && (
        <IconPress label="Tùy chọn" onPress={onMore}>
          <Feather name="more-vertical" size={24} color={ColorPalette.black} />
        </IconPress>
      )}
    </>
  );

  return (
    <FormScreen {...screen} title={`#${id || ''}`} right={actions} background={ColorPalette.background}>
      {retry ? <NoAnswerView onRetry={retry} /> : children}
    </FormScreen>
  );
}

const CopyLinkIcon = () => <Feather name="copy" size={22} color={ColorPalette.black} />;

export const ActionBar = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={[TicketDetailStyles.row, TicketDetailStyles.wide]}>
    <Text style={[TicketDetailStyles.title, TicketDetailStyles.wide]}>{label}</Text>
    {children}
  </View>
);

type ButtonProps = { label: string; background: string; onPress?: () => void; children: ReactNode };

/** A square with an icon. Without an action it is pale. */
export const SquareButton = ({ background, ...press }: ButtonProps) => (
  <IconPress {...press} style={[styles.square, { backgroundColor: background }, !press.onPress && styles.pale]} />
);

const styles = StyleSheet.create({
  square: { width: 45, height: 45, borderRadius: 9 },
  pale: { opacity: 0.4 },
});
