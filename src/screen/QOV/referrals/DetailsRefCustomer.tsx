/*
 * Shows one referral for reading only. The record comes whole with the route, so nothing is loaded
 * here and the screen shows what its caller had at that moment. The labelled rows come first, then
 * each survey question with the answers stored for it.
 */
import { StyleSheet, View } from 'react-native';

import type { RefCustomerRecord } from '@/api/crm/referrals';
import { MyHeader } from '@/components/headers/MyHeader';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { dayText } from '@/utils/dateTexts';
import { joined } from '@/utils/joined';
import { localize } from '@/utils/localize';
import { addressRow, codeRow, phoneRow } from './cards';
import { questions } from './referral';

/**
 * The phone, address and code rows are shared with the card of the list, so a change to them shows
 * in both places.
 */
const rows: InfoRow<RefCustomerRecord>[] = [
  { label: `${localize('khachhang')}:`, value: (lead) => lead.last_name },
  phoneRow,
  { label: `${localize('ngaytao')}:`, value: (lead) => dayText(lead.created_at, 'DD/MM/YYYY HH:mm') },
  addressRow,
  { label: `${localize('motakhachhang')}:`, value: (lead) => lead.lead_source_description },
  { label: `${localize('trangthai')}:`, value: (lead) => lead.status_name },
  codeRow,
  {
    label: 'Nhân viên phụ trách:',
    value: (lead) => joined(lead.utm_source_user, lead.utm_source_username),
  },
];

export default function DetailsRefCustomer({ route }: ScreenProps<'DetailsRefCustomer'>) {
  const lead = route.params.data;
  // Answers are stored as texts keyed by option id: { "10": "Sách" } prints "- Sách". A question
  // without answers keeps its heading with nothing below. Object.entries puts whole-number keys in
  // rising order, so the order of ticking is not seen here.
  return (
    <FormScreen header={<MyHeader title="Chi tiết khách hàng" />}>
      <InfoRows item={lead} rows={rows} missing="" />
      {questions.map(({ field, title }) => (
        <View key={field}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          {Object.entries(lead[field] ?? {}).map(([id, text]) => (
            <Text key={id}>- {text}</Text>
          ))}
        </View>
      ))}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ title: textStyle(15, 'semibold', 600, ColorPalette.black) });
