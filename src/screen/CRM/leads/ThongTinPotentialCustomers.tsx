/*
 * Lists the answers of a referred customer under fixed questions, taken from the route parameters
 * without any request.
 */
import { StyleSheet, View } from 'react-native';

import type { ScreenProps } from '@/navigation/params';
import { Block, Paragraph } from '../shared/Block';
import { DetailPage } from '../shared/DetailPage';

/**
 * Pairs a title with the field that holds its answers. `as const` keeps the field names literal,
 * so that they can index the route data with their types checked.
 */
const questions = [
  ['1. Chủng loại hàng hóa', 'cargo_value'],
  ['2. Khu vực trả hàng', 'return_area'],
  ['3. Mong đợi từ khách hàng', 'customer_expectations'],
  ['4. Đơn vị khách gửi hiện tại', 'customer_sending_unit'],
  ['5. Các lỗi thường gặp khi sử dụng dịch vụ hiện tại của khách hàng', 'customer_common_errors'],
  ['6. Dịch vụ khách thường dùng', 'customer_favorite_services'],
  ['7. Doanh thu dự kiến', 'customer_expected_revenue'],
] as const;

/** What a referred customer has told the courier. Keys that are whole numbers come in their order by themselves. */
export default function ThongTinPotentialCustomers({ route }: ScreenProps<'ThongTinPotentialCustomers'>) {
  // A field that is missing or null counts as an empty object: its title still stands, with no
  // answers below. Without that, Object.entries would throw.
  return (
    <DetailPage title="Thông tin thêm">
      {questions.map(([title, field]) => (
        <Block key={field} title={title}>
          <View style={styles.answers}>
            {Object.entries(route.params?.data?.[field] ?? {}).map(([option, text]) => (
              <Paragraph key={option} text={text} />
            ))}
          </View>
        </Block>
      ))}
    </DetailPage>
  );
}

const styles = StyleSheet.create({ answers: { gap: 4, paddingLeft: 18 } });
