/*
 * Pieces shared by the pages and lists of stored records: a small heading, a box telling who made
 * the record and when, rows that hold its switch, and a sheet of further actions. They keep no
 * state; values, switches and handlers come from the caller, including whether the sheet is
 * visible.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { IconArrowRight } from '@/components/icons/IconArrowRight';
import { InfoRows } from '@/components/rows/InfoRows';
import { ModalizeBottom } from '@/components/sheets/ModalizeBottom';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { Section } from './Section';

export const Subtitle = ({ children }: { children: string }) => <Text style={styles.subtitle}>{children}</Text>;

type Made = { created_by?: string; createdAt?: string; updatedAt?: string };

const moment = 'DD/MM/YYYY HH:mm:ss';

/**
 * Without a record it works on an empty object, so the box and its three labels still appear while
 * nothing has loaded. `nobody` is handed on as the `missing` text of the creator's row alone.
 */
export const CreatorBox = ({ record = {}, nobody }: { record?: Made; nobody?: string }) => (
  <Section title="Thông tin người tạo">
    <InfoRows
      item={record}
      rows={[
        { label: 'Người tạo: ', value: (one) => one.created_by, missing: nobody },
        { label: 'Ngày tạo: ', value: (one) => dayText(one.createdAt, moment) },
        { label: 'Ngày cập nhật: ', value: (one) => dayText(one.updatedAt, moment) },
      ]}
    />
  </Section>
);

/** The last line of a box, with the record's switch. */
export const StatusLine = ({ children }: { children: ReactNode }) => (
  <View style={[styles.line, styles.parted]}>
    <Text>Trạng thái hoạt động</Text>
    {children}
  </View>
);

/** The last line of a list's card: the record's switch, and the way to its details. */
export const DetailsLine = ({ onOpen, children }: { onOpen: () => void; children: ReactNode }) => (
  <View style={styles.line}>
    {children}
    <PressBase style={styles.line} onPress={onOpen}>
      <Text style={styles.subtitle}>Chi tiết</Text>
      <IconArrowRight />
    </PressBase>
  </View>
);

/**
 * The keys of `actions` are the titles shown, so no two entries can share one. Entries appear in
 * the order they were written, as long as no title is a whole number, which JavaScript would put
 * first.
 */
type MenuProps = { visible: boolean; onClose: () => void; actions: Record<string, () => void> };

/**
 * `visible` and `onClose` pass straight on to the sheet. A press runs only the entry's own
 * function and doesn't call `onClose`, so an action that should end the sheet has to see to
 * `visible` itself.
 */
export const MoreSheet = ({ actions, ...sheet }: MenuProps) => (
  <ModalizeBottom {...sheet} label="Tác vụ khác" style={styles.menu}>
    {Object.entries(actions).map(([title, act]) => (
      <PressBase key={title} style={styles.action} onPress={act}>
        <Text style={styles.subtitle}>{title}</Text>
      </PressBase>
    ))}
  </ModalizeBottom>
);

/**
 * `line` styles both the outer row and the press area inside `DetailsLine`, so the minimum height
 * of 44 holds for each. `parted` adds just the dashed border and relies on `line` for the layout.
 */
const styles = StyleSheet.create({
  subtitle: textStyle(14, 'semibold', 600, ColorPalette.black),
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8, minHeight: 44 },
  parted: { borderTopWidth: 1, borderStyle: 'dashed', borderColor: ColorPalette.Neutral_2_4 },
  menu: { minHeight: 0, paddingBottom: 16 },
  action: { minHeight: 52, alignItems: 'center', justifyContent: 'center' },
});
