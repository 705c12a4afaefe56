/*
 * Card for one of the employee's own requests, with its facts, its state and the actions open to
 * it. The caller supplies the rows and handles opening and cancelling; the card only decides which
 * buttons are offered. The two rows exported here are shared by the leave, duty and overtime
 * lists.
 */
import { StyleSheet, View } from 'react-native';

import type { HrRequest } from '@/api/hr/hrRequests';
import { PressBase } from '@/components/buttons/PressBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { HRM_REQUEST_STATUS } from '@/constants/hr';
import { BrandColors, ColorPalette, textStyle } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';

export const createdRow: InfoRow<HrRequest> = { label: 'Ngày tạo:', value: ({ created_at }) => dayText(created_at) };

/**
 * Serves as a base as well: the leave and duty lists spread it and replace the value, keeping the
 * condition below.
 */
export const rejectionRow: InfoRow<HrRequest> = {
  label: 'Lý do từ chối:',
  value: ({ reason_reject_name }) => reason_reject_name,
  // Leaves the row out unless the request was rejected, so other requests show no empty reason.
  when: ({ status }) => status === HRM_REQUEST_STATUS.rejected,
};

const approved = { text: 'Đã duyệt', color: BrandColors.checkinxanh };
/**
 * Keyed by the status code as the service sends it. Codes not listed here fall back to `approved`.
 */
const otherStates: Record<string, { text: string; color: string }> = {
  P: { text: 'Chờ duyệt', color: '#F2AE00' },
  R: { text: 'Từ chối', color: BrandColors.cam },
};

/**
 * `rows` must be written for the same request type as `request`, which the shared type parameter
 * enforces.
 */
type Props<Request> = {
  request: Request;
  rows: InfoRow<Request>[];
  /**
   * "edit" comes only from the button on pending requests; the facts, the state and the eye all
   * ask for "show".
   */
  onOpen: (action: 'edit' | 'show') => void;
  /**
   * Called straight from the button press, so any question to the user beforehand is up to the
   * caller.
   */
  onCancel: () => void;
};

export function OwnRequestCard<Request extends HrRequest>({ request, rows, onOpen, onCancel }: Props<Request>) {
  // "P" gives the waiting text and "R" the rejected one; a missing status becomes '', finds no
  // entry and reads as approved. A new status needs its own entry to be told apart.
  const { text, color } = otherStates[request.status ?? ''] ?? approved;

  // Editing and cancelling are offered only while the request is pending. The eye button has no
  // text of its own, so it carries a label.
  return (
    <Card>
      <PressBase style={styles.facts} onPress={() => onOpen('show')}>
        <InfoRows item={request} rows={rows} missing="" />
      </PressBase>
      <View style={styles.row}>
        <PressBase style={styles.state} onPress={() => onOpen('show')}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <Text style={styles.text}>{text}</Text>
        </PressBase>
        {request.status === HRM_REQUEST_STATUS.pending && (
          <>
            <PressBase style={styles.button} onPress={() => onOpen('edit')}>
              <MaterialCommunityIcons name="circle-edit-outline" size={18} color={ColorPalette.black} />
              <Text style={styles.text}>Sửa</Text>
            </PressBase>
            <PressBase style={[styles.button, styles.cancel]} onPress={onCancel}>
              <MaterialCommunityIcons name="trash-can-outline" size={18} color={BrandColors.accent_4_2} />
              <Text style={styles.text}>Huỷ</Text>
            </PressBase>
          </>
        )}
        <PressBase label="Xem" style={styles.button} onPress={() => onOpen('show')}>
          <MaterialCommunityIcons name="eye-outline" size={20} color={ColorPalette.black} />
        </PressBase>
      </View>
    </Card>
  );
}

/**
 * `state` takes the spare width of the row and so pushes the buttons to the right edge. `cancel`
 * follows `button` in its array to replace the grey background.
 */
const styles = StyleSheet.create({
  facts: { gap: 4, paddingBottom: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  text: textStyle(14, 'medium', 500, ColorPalette.black),
  state: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: ColorPalette.grayLight,
  },
  cancel: { backgroundColor: ColorPalette.errorBackground },
});
