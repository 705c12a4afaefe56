/*
 * Draws the coloured pills of one bill: one that reads GH1P if isdeliveryApart is exactly 'Y', and
 * one with the number of issues if suco is above zero. The second becomes a button only when the
 * caller passes onIssues.
 */
import { View } from 'react-native';

import type { DeliveryWorkItem } from '@/api/courier/deliveries';
import { IconPress } from '@/components/buttons/IconPress';
import { IssueAlertIcon } from '@/components/icons/IssueAlertIcon';
import { Text } from '@/components/text';
import { DeliveryListStyles as styles } from './DeliveryListStyles';

type Props = { bill: DeliveryWorkItem; onIssues?: () => void };

/** What is special about a bill: the receiver keeps part of it, or something went wrong with it. */
export function BillMarks({ bill: { isdeliveryApart, suco = 0 }, onIssues }: Props) {
  // A bill without suco counts as 0, which makes this false and draws nothing; suco 2 gives a pill
  // that shows 2.
  const issues = suco > 0 && (
    <View style={[styles.pill, styles.issues]}>
      <IssueAlertIcon />
      <Text style={styles.pillText}>{suco}</Text>
    </View>
  );

  return (
    <>
      {isdeliveryApart === 'Y' && (
        <View style={[styles.pill, styles.partial]}>
          <Text style={styles.pillText}>GH1P</Text>
        </View>
      )}
      {issues && onIssues ? (
        <IconPress label={`Xem ${suco} sự cố`} style={styles.inRow} onPress={onIssues}>
          {issues}
        </IconPress>
      ) : (
        issues
      )}
    </>
  );
}
