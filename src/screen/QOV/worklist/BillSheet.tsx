/*
 * Shows one bill in a modal: its rows, its issues, a phone number to press and three buttons that
 * lead to other screens. Each of those buttons closes the sheet first and then hands the whole
 * bill over as databill. The list of issues is a second sheet beside the modal, opened and closed
 * by local state. The modal is visible for as long as this component is mounted, so the parent has
 * to stop drawing it when onClose is called.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DeliveryWorkItem } from '@/api/courier/deliveries';
import { CustomButton } from '@/components/buttons/CustomButton';
import { PressBase } from '@/components/buttons/PressBase';
import { PhoneIcon } from '@/components/icons/PhoneIcon';
import { Picture } from '@/components/Picture';
import { InfoRows } from '@/components/rows/InfoRows';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { ColorPalette, SpacingsRW } from '@/constants/tokens';
import { IssueSheet } from '@/features/issues/IssueSheet';
import { navigate } from '@/navigation/ref';
import { call } from '@/platform/links';
import { localize } from '@/utils/localize';
import { billRow, sheetRows } from './billRows';
import { DeliveryListStyles as common } from './DeliveryListStyles';

type Props = { bill: DeliveryWorkItem; onClose: () => void };

/** All about one bill, and what the courier can do with it. */
export function BillSheet({ bill, onClose }: Props) {
  // IssueSheet stays mounted and is steered by its code alone: undefined while this is false, the
  // code of the bill once it is true.
  const [showsIssues, setShowsIssues] = useState(false);
  // The defaults replace only undefined. A docode that is there but empty passes through, which is
  // why the code for IssueSheet falls back with || and not with ??: docode '' and sobill 'KV1' ask
  // for KV1.
  const { docode = '', sdt = '', suco = 0 } = bill;

  // Builds a press handler and runs nothing yet. The parent is told to close before the new screen
  // opens; otherwise it would still hold the bill, and the sheet would be open for whoever comes
  // back.
  const goTo = (open: () => void) => () => {
    onClose();
    open();
  };
  const deliver = goTo(() => navigate('PinkBillIndex', { databill: bill }));
  const deliverPart = goTo(() => navigate('GH1PRequest', { databill: bill }));
  // The only one of the three that sends a type as well, the same '02' that IssueSheet gets below.
  const report = goTo(() => navigate('ReportBill', { databill: bill, type: '02' }));

  return (
    <>
      <ModalListLocation visible title={docode} style={styles.content} onClose={onClose}>
        <InfoRows item={bill} rows={[billRow]} missing="" />
        {suco > 0 && (
          <View style={styles.row}>
            <View style={common.row}>
              <Text style={common.label}>{localize('sosuco')}:</Text>
              <Text style={styles.issues}>{suco}</Text>
            </View>
            <PressBase style={styles.press} onPress={() => setShowsIssues(true)}>
              <Text style={common.link}>{localize('chitiet')}</Text>
            </PressBase>
          </View>
        )}
        <InfoRows item={bill} rows={sheetRows} missing="" />
        <View style={styles.row}>
          <Text style={common.label}>{localize('phone')}:</Text>
          <PressBase label={`Gọi ${sdt}`} style={styles.press} onPress={() => call(sdt)}>
            <PhoneIcon />
            <Text style={common.link}>{sdt}</Text>
          </PressBase>
        </View>
        <View style={styles.row}>
          <Text style={common.label}>{localize('chiduong')}:</Text>
          <Picture name="direction" size={32} />
        </View>
        <View style={styles.buttons}>
          <CustomButton title={localize('trahang')} style={styles.button} onPress={deliver} />
          <CustomButton
            title={localize('baocaosuco')}
            color={ColorPalette.red}
            style={styles.button}
            onPress={report}
          />
        </View>
        <CustomButton isSmall title={localize('gh1p')} color={ColorPalette.Accent_1_2} onPress={deliverPart} />
      </ModalListLocation>
      <IssueSheet
        code={showsIssues ? docode || (bill.sobill ?? '') : undefined}
        type="02"
        onClose={() => setShowsIssues(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: 6, paddingHorizontal: SpacingsRW.x16, paddingBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  issues: { fontWeight: '700', color: ColorPalette.red },
  press: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minWidth: 44,
    minHeight: 44,
    justifyContent: 'flex-end',
  },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 8 },
  button: { flex: 1 },
});
