/*
 * Lists the warehouse codes of the logged-in employee under one tab per kind, page by page. The
 * active tab's letters and the employee's id form the question for the list, so changing the tab
 * asks anew. From a card the code can be opened for scanning, or its details shown from the record
 * already loaded.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { warehouseCodePages, type XnkCode } from '@/api/courier/warehouseCodes';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { TabsWithCounts } from '@/components/rows/TabsWithCounts';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { useUser } from '@/store/users';
import { dateFormatDMY, dayText } from '@/utils/dateTexts';
import { joined } from '@/utils/joined';
import { ifRefused, telling, warnInText } from '../shared/feedback';
import { WarehouseIcon } from '../shared/icons';
import { ScanButton } from '../shared/ScanButton';
import { ScanFact } from '../shared/ScanInput';
import { ScanScreen } from '../shared/ScanScreen';
import { ScanText } from '../shared/ScanText';
import { useOpenCode } from './useOpenCode';
import { isYes, XNK_OPERATION_TYPES } from './xnk';

const loadCodes = telling(warehouseCodePages, ifRefused(warnInText));
/**
 * Keeps the order of XNK_OPERATION_TYPES, because the index of a tab is used to look up its kind
 * there.
 */
const tabs = XNK_OPERATION_TYPES.map(({ tab }) => ({ name: tab }));

/** The places and people that a code may name, each by a code and a name. */
const parties = [
  ['Từ kho', 'olb_warehousefrom'],
  ['Đến kho', 'olb_warehouseto'],
  ['Kho đối tác', 'c_bpartnerservice'],
  ['Nhân viên giao', 'c_bpartnerhandle'],
  ['Nhân viên nhận', 'c_bpartnerreceive'],
] as const;

/**
 * Each party is a prefix of two fields: 'olb_warehousefrom' leads to 'olb_warehousefrom_value' and
 * 'olb_warehousefrom_name'. The `as const` above keeps the prefixes literal, so that the compiler
 * can check the joined keys against XnkCode.
 */
const rows = parties.map(([label, party]): InfoRow<XnkCode> => ({
  label: `${label}:`,
  // The code decides, not the name: a party without a code gets no row.
  when: (code) => code[`${party}_value`],
  value: (code) => joined(code[`${party}_value`], code[`${party}_name`]),
}));

/** The employee's codes, one kind at a time. */
export default function ListingCodeWarehouse() {
  const BPartnerValue = useUser('Scan')?.partner_id;
  const [tab, setTab] = useState(0);
  // Holds the record itself, not an id, so the details need no request of their own. Undefined
  // means that no sheet is mounted.
  const [detail, setDetail] = useState<XnkCode>();
  // The assertion holds because the index comes from `tabs`, which has one entry for each kind.
  const OperationType = XNK_OPERATION_TYPES[tab]!.letters;
  // Without an employee id there is no question, so undefined is passed instead of a request with
  // a gap in it.
  const codes = usePagedList(loadCodes, BPartnerValue ? { BPartnerValue, OperationType } : undefined, {
    silent: true,
  });
  const [open, isOpening] = useOpenCode();

  // Pressing the active tab reloads it, while another tab changes the question. During loading the
  // list is given no items, so the codes of the former tab do not stand under the new one. A code
  // without a warehouse it leaves from is opened with ''.
  return (
    <ScanScreen title="Danh sách mã xuất nhập kho" busy={isOpening}>
      <TabsWithCounts tabs={tabs} active={tab} onChange={(index) => (index === tab ? codes.reload() : setTab(index))} />
      <PagedList
        list={codes.isLoading ? { ...codes, items: [] } : codes}
        empty="Trống"
        renderItem={(code) => (
          <Card>
            <ScanText look="heading">{code.value}</ScanText>
            <InfoRows item={code} rows={rows} />
            <View style={[styles.row, styles.buttons]}>
              <ScanButton inRow look="navyOutline" title="Chi tiết" onPress={() => setDetail(code)} />
              <ScanButton inRow title="XNK ngay" onPress={() => open(code.value, code.olb_warehousefrom_value ?? '')} />
            </View>
          </Card>
        )}
      />
      {detail && <ModalDetailXNK code={detail} onClose={() => setDetail(undefined)} />}
    </ScanScreen>
  );
}

/**
 * Parties are chosen by their code, as in the cards, but shown by name alone. Whether bills are
 * attached is told just for codes with a partner warehouse; without one, the time has that row to
 * itself.
 */
function ModalDetailXNK({ code, onClose }: { code: XnkCode; onClose: () => void }) {
  return (
    <ModalListLocation visible title="Thông tin XNK" style={styles.facts} onClose={onClose}>
      {parties
        .filter(([, party]) => code[`${party}_value`])
        .map(([label, party]) => (
          <ScanFact key={party} label={label} icon={WarehouseIcon} value={code[`${party}_name`]} />
        ))}
      <ScanFact label="Ghi chú" value={code.description} />
      <View style={styles.row}>
        {!!code.c_bpartnerservice_value && (
          <ScanFact label="Đính kèm vận đơn" value={isYes(code.is_bill_attach) ? 'Có' : 'Không'} style={styles.half} />
        )}
        <ScanFact label="Thời gian" value={dayText(code.operate_time, dateFormatDMY)} style={styles.half} />
      </View>
    </ModalListLocation>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  buttons: { marginTop: 6 },
  facts: { gap: 12, padding: 16, paddingTop: 0 },
  half: { flex: 1 },
});
