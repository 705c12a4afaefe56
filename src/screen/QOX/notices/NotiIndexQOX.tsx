/*
 * Lists the express notices of the logged-in courier page by page. Pressing a notice opens its
 * bills from the codes it already carries, so the detail screen needs no request of its own.
 */
import { StyleSheet, View } from 'react-native';

import { expressNoticePages, type NoticeRecord } from '@/api/courier/notices';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { MyHeader } from '@/components/headers/MyHeader';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';

export default function NotiIndexQOX() {
  const courier = useUser('Ecom');
  // Without a courier the request is undefined, rather than a query that lacks an employee.
  const notices = usePagedList(
    expressNoticePages,
    courier && { NoticeType: '3', PageQuery: 1, EmployeeValue: courier.partnerId },
    { silent: true },
  );

  return (
    <Screen header={<MyHeader title={localize('thongbao')} />} background={ColorPalette.background}>
      <PagedList list={notices} renderItem={(notice) => <Notice {...notice} />} />
    </Screen>
  );
}

/**
 * The content goes into a Text as it is, so markup such as <b> shows as characters and is not
 * interpreted. ListBill may be missing; it is passed on unchanged, and the screen it leads to
 * shows its empty view then.
 */
function Notice({ DateExp, NoticeContent, ListBill }: NoticeRecord) {
  return (
    <Card onPress={() => navigate('DetailsNotQox', { data: ListBill })}>
      <View style={styles.dates}>
        <Text style={styles.date}>Thực hiện: {dayText(DateExp)}</Text>
        <Text style={styles.date}>Hiệu lực: {dayText(DateExp)}</Text>
      </View>
      <Text style={styles.content}>{NoticeContent}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  dates: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
  date: { ...FONTS.fontSm, color: ColorPalette.secondaryText },
  content: { ...FONTS.font, color: ColorPalette.black },
});
