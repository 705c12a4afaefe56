/*
 * Shows the header variants, one mounted as the Screen's own header and the others stacked in a
 * scrolling list. The search hook feeds the mounted header, and its text is echoed at the top of
 * the list, so typing can be followed. A separate boolean drives the search bar of HeaderFilter.
 * The other handlers passed here only show a message.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { HeaderBar } from '@/components/headers/HeaderBar';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { HeaderFilter } from '@/components/headers/HeaderFilter';
import { HeaderFilterDriver } from '@/components/headers/HeaderFilterDriver';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { HeaderStyle2 } from '@/components/headers/HeaderStyle2';
import { MyHeader } from '@/components/headers/MyHeader';
import { useHeaderSearch } from '@/components/headers/useHeaderSearch';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { HeaderStyle3 } from '@/features/courierHome/HeaderStyle3';
import { showSuccessMessage } from '@/utils/messages';

/**
 * Returns a handler instead of showing the message at once. Calls such as says('In') run while
 * rendering, so without the inner function the message would appear on render and not on press.
 */
const says = (text: string) => () => showSuccessMessage(text);

/** The first header belongs to the screen itself; the others lie below one another. */
export default function Headers() {
  const search = useHeaderSearch('Tìm theo biển số xe');
  // HeaderFilter is told whether to show its search bar, so its search button must flip this
  // value: the first press opens the bar, the next closes it.
  const [isSearching, setIsSearching] = useState(false);

  return (
    <Screen
      background={ColorPalette.background}
      header={<HeaderFilterDriver title="Thanh tiêu đề" {...search.header} />}
    >
      <ScrollView contentContainerStyle={styles.list}>
        <Text style={styles.text}>Đang tìm: {search.text || 'chưa nhập gì'}</Text>
        <HeaderFilterDriver
          title="Danh sách phương tiện trung chuyển miền Bắc"
          onPressSearch={says('Tìm kiếm')}
          right={<HeaderButton icon="filter" onPress={says('Lọc')} />}
        />
        <HeaderFilterDriver
          left={<></>}
          title="Không có nút quay lại"
          right={<HeaderButton icon="bell" onPress={says('Thông báo')} />}
        />
        <MyHeader title="Chi tiết khách hàng" />
        <MyHeader title="In tem kiện" rightIcon="printer" onPressRight={says('In')} />
        <HeaderFilter
          title="Túi kiện"
          haveSearchBar={isSearching}
          onPressSearch={() => setIsSearching(!isSearching)}
          onPressDay={says('Chọn ngày')}
          onPressScan={says('Quét')}
          onPressFilter={says('Lọc')}
        />
        <HeaderBar title="Tạo QR thanh toán" />
        <HeaderStyle1
          title="Bảng kê vận đơn"
          actions={[
            { icon: 'filter', onPress: says('Lọc') },
            { icon: 'calendar', onPress: says('Chọn ngày') },
          ]}
        />
        <HeaderStyle2 title="Nhập DO" />
        <HeaderStyle3 />
      </ScrollView>
    </Screen>
  );
}

/**
 * The list has no side padding, so the headers reach both edges. text sets its bottom padding to
 * 0, leaving 16 from the gap below it and not 32.
 */
const styles = StyleSheet.create({
  list: { gap: 16, paddingBottom: 16 },
  text: { padding: 16, paddingBottom: 0 },
});
