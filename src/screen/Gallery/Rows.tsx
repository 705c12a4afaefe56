/*
 * Lays out sample cards, label rows, badges, tabs, tiles, place fields, a timeline, charts and
 * empty views in titled sections on one scrolling page. The data is fixed, either in the constants
 * above the component or inline in its markup. Only the selected tab, the chosen places and the
 * selected donut slice are state, and each goes to a single component that reports changes back
 * through its setter.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { PlaceFields, type Places } from '@/components/fields/PlaceFields';
import { IconCalendarSmall } from '@/components/icons/IconCalendarSmall';
import { IconSearchYellow } from '@/components/icons/IconSearchYellow';
import { IconWarning } from '@/components/icons/IconWarning';
import { ActualAgainstPlan } from '@/components/rows/ActualAgainstPlan';
import { BarChart } from '@/components/rows/BarChart';
import { Card } from '@/components/rows/Card';
import { CountTile } from '@/components/rows/CountTile';
import { DonutWithLegend } from '@/components/rows/DonutWithLegend';
import { EmptyDataView } from '@/components/rows/EmptyDataView';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { GuardedMenuTile } from '@/components/rows/GuardedMenuTile';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { LabelValueRow } from '@/components/rows/LabelValueRow';
import { MenuTile } from '@/components/rows/MenuTile';
import { RowContent } from '@/components/rows/RowContent';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { TabsWithCounts } from '@/components/rows/TabsWithCounts';
import { Tag } from '@/components/rows/Tag';
import { Timeline } from '@/components/rows/Timeline';
import { Text } from '@/components/text';
import { STATUS_DETAIL_DIARY, STATUS_PAYMENT } from '@/constants/fleet';
import { ColorPalette, responsiveHeight } from '@/constants/tokens';
import { showSuccessMessage } from '@/utils/messages';
import { Section } from './Section';

/**
 * One object feeds both the badge at the top of the card and the InfoRows under it. The status
 * code is looked up in STATUS_DETAIL_DIARY and the payment code in STATUS_PAYMENT, two separate
 * tables, so a code from one must not be used for the other. The distance is the number 0, a real
 * reading that a plain truthiness test would take for a missing value.
 */
const diary = {
  plate: '51C-123.45',
  route: 'TP. Hồ Chí Minh - Đà Nẵng - Hà Nội',
  km: 0,
  note: '',
  repair: '',
  status: 'R',
  payment: 'W',
};

/**
 * Each row reads its value from the item through a function, so the same list can describe another
 * object of this shape. A value may be text, a number or an element, as the payment badge shows.
 * The condition on the repair row returns the text itself instead of a boolean, so an empty text
 * counts as false. The array order is the order in which the rows are handed over.
 */
const diaryRows: InfoRow<typeof diary>[] = [
  { label: 'Biển số xe:', value: ({ plate }) => plate, style: { fontWeight: '700' } },
  { label: 'Tuyến:', value: ({ route }) => route },
  { label: 'Số km:', value: ({ km }) => km },
  { label: 'Ghi chú:', value: ({ note }) => note },
  { label: 'Nơi sửa chữa:', value: ({ repair }) => repair, when: ({ repair }) => repair },
  { label: 'Thanh toán:', value: ({ payment }) => <StatusBadge statuses={STATUS_PAYMENT} code={payment} /> },
];

/**
 * The shares and the total are typed, not calculated. The values add up to 820 + 310 + 152 = 1282,
 * which the donut shows as "1.282", and 820 / 1282 gives the 64% of the first slice. After
 * changing a value, update the three texts and that total as well.
 */
const divisions = [
  { name: 'Trực tiếp', value: 820, color: ColorPalette.linkBlue, text: '64%' },
  { name: 'Gián tiếp', value: 310, color: ColorPalette.pendingTicket, text: '24%' },
  { name: 'Kinh doanh', value: 152, color: '#27AE60', text: '12%' },
];

/**
 * The bar chart derives its categories from seven counts and their positions: position 2 holds 0
 * and becomes the label 03/03 with the values [0, 18], since the second value is 9 * day. Values
 * match the series by position, so the count belongs to the first series. The zero in the label is
 * fixed text, which suits days 1 to 9 only. The badges in the tag section come from the keys of
 * STATUS_DETAIL_DIARY, so a code added there shows up here too.
 */
export default function Rows() {
  // An index into the three tabs, from 0 to 2. Nothing else on the page depends on it. The first
  // count is the sum of the other two: 125 + 3 = 128.
  const [tab, setTab] = useState(0);
  // Starts with no place chosen. The error flag and its text are passed as constants, so they stay
  // set whatever is picked here.
  const [places, setPlaces] = useState<Places>({});
  // The slice is selected by its name, not its index, so this first value must be spelled exactly
  // as in divisions.
  const [division, setDivision] = useState('Trực tiếp');

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Section title="Thẻ và bảng thông tin">
        <Card onPress={() => showSuccessMessage('Đã mở nhật ký xe')}>
          <StatusBadge statuses={STATUS_DETAIL_DIARY} code={diary.status} />
          <InfoRows item={diary} rows={diaryRows} />
        </Card>
      </Section>

      <Section title="Dòng nhãn và giá trị">
        <Card>
          <RowContent
            iconleft={<IconCalendarSmall style={styles.icon} />}
            leftValue="Hạn đăng kiểm:"
            iconRight={<IconWarning style={styles.icon} />}
            rightValue="01/12/2026"
            rightTextStyle={{ color: ColorPalette.red }}
          />
          <RowContent leftValue="Thanh toán:" rightValue="Đã thanh toán" rightTextStyle={styles.pill} />
          <HorizontalSeparator wrapperStyle={{ marginVertical: responsiveHeight(4) }} />
          <LabelValueRow title="Mã đơn hàng" value="DH250001234" />
          <LabelValueRow title="Km" value={12} />
          <LabelValueRow
            title="Địa chỉ"
            value="Số 12, đường Nguyễn Thị Minh Khai, phường Đa Kao, quận 1, thành phố Hồ Chí Minh"
          />
        </Card>
      </Section>

      <Section title="Nhãn và trạng thái">
        <View style={styles.line}>
          <Tag value="Xe tải" bg={ColorPalette.border} />
          <Tag value="Còn 12" bg={ColorPalette.gray} leftTextStyle={styles.plainTag} />
          {Object.keys(STATUS_DETAIL_DIARY).map((code) => (
            <StatusBadge key={code} statuses={STATUS_DETAIL_DIARY} code={code} />
          ))}
        </View>
      </Section>

      <Section title="Thẻ chọn có số đếm">
        <TabsWithCounts
          tabs={[
            { name: 'Tất cả', count: 128 },
            { name: 'Mã vận đơn', count: 125 },
            { name: 'Mã tem kiện', count: 3 },
          ]}
          active={tab}
          onChange={setTab}
        />
      </Section>

      <Section title="Ô đếm">
        <View style={styles.tiles}>
          <CountTile title="Cần lấy" count={8} />
          <CountTile title="Cần giao trong hôm nay" count={46} />
        </View>
      </Section>

      <Section title="Ô chức năng">
        <View style={styles.menu}>
          <GuardedMenuTile screen="FindBill" title="Tra cứu" image="tracuu" />
          <GuardedMenuTile screen="CalculatorIndex" title="Nhập liên trắng" image="nhaplientrang" permissions={false} />
          <MenuTile screen="FindBill" title="Tìm kiếm chức năng khác" url={<IconSearchYellow />} />
        </View>
      </Section>

      <Section title="Tỉnh, huyện, xã">
        <PlaceFields value={places} onChange={setPlaces} required isError textError="Không được để trống" />
      </Section>

      <Section title="Dòng thời gian">
        <Timeline
          entries={[
            { time: '26/12 08:10', content: <Text>Đang giao hàng - Quận 1</Text> },
            { time: '26/12 05:42', content: <Text>Đến bưu cục Bến Nghé, chờ phân công cho nhân viên giao nhận</Text> },
            { time: '25/12 21:00', colour: ColorPalette.border, content: <Text>Lấy hàng thành công</Text> },
          ]}
        />
      </Section>

      <Section title="Thực hiện so với kế hoạch">
        <Card>
          <ActualAgainstPlan title="Doanh thu tháng" actual="12.450.000.000" plan="15.000.000.000" rate={83} />
        </Card>
      </Section>

      <Section title="Biểu đồ tròn">
        <Card>
          <DonutWithLegend
            slices={divisions}
            total="1.282"
            unit="Nhân viên"
            selected={division}
            onSelect={setDivision}
          />
        </Card>
      </Section>

      <Section title="Biểu đồ cột">
        <Card>
          <BarChart
            series={[
              { name: 'Trả', color: ColorPalette.salesBlue },
              { name: 'Nhận', color: ColorPalette.good },
            ]}
            categories={[42, 118, 0, 57, 63, 35, 71].map((count, day) => ({
              label: `0${day + 1}/03`,
              values: [count, 9 * day],
            }))}
          />
        </Card>
      </Section>

      <Section title="Không có dữ liệu">
        <View style={styles.wholeWidth}>
          <EmptyListView title="Không tìm thấy chuyến xe" isLoading={false} />
          <EmptyDataView title="Không có dữ liệu" />
        </View>
      </Section>
    </ScrollView>
  );
}

/**
 * The negative margin of wholeWidth cancels the page padding of 16, letting the empty views reach
 * both screen edges; change the two together. The pill style is given to a text, not a view, which
 * is why it carries the text colour as well as the background.
 */
const styles = StyleSheet.create({
  page: { padding: 16, gap: 20 },
  icon: { marginRight: 6 },
  wholeWidth: { marginHorizontal: -16, alignItems: 'center' },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  tiles: { flexDirection: 'row', gap: 12 },
  menu: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  pill: { color: ColorPalette.white, backgroundColor: ColorPalette.Accent_1_2, borderRadius: 5, paddingHorizontal: 4 },
  plainTag: { color: ColorPalette.black, fontWeight: '400' },
});
