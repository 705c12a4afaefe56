/*
 * Shows a page with two tabs of sample content: stops that can be dragged into another order, and
 * a mix of formatted text, progress, popover, link and no-answer view. The tab index held by the
 * page decides which of the two is rendered, so going to the other tab unmounts the first, and its
 * order or count starts afresh on return.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';

import { IconArrowRight } from '@/components/icons/IconArrowRight';
import { Popover } from '@/components/overlay/Popover';
import { HomeLink } from '@/components/rows/HomeLink';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { ProgressBar } from '@/components/rows/ProgressBar';
import { SortableRows } from '@/components/rows/SortableRows';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { Text } from '@/components/text';
import { HtmlText } from '@/components/text/HtmlText';
import { ColorPalette, deviceWidth } from '@/constants/tokens';
import { showSuccessMessage } from '@/utils/messages';
import { Section } from './Section';

/**
 * The position in this array is the index that Lists compares with 0. The count is typed by hand
 * and matches the five stops below.
 */
const tabs = [{ name: 'Sắp xếp', count: 5 }, { name: 'Nội dung' }];

const notice = '<p>Từ <b>01/01</b>, mọi vận đơn cần <a href="https://example.com">ảnh liên hồng</a>.</p>';

export default function Lists() {
  const [tab, setTab] = useState(0);
  return (
    <SwipeTabs tabs={tabs} active={tab} onChange={setTab}>
      {tab === 0 ? <Stops /> : <Content />}
    </SwipeTabs>
  );
}

function Stops() {
  // One ref serves both the scroll view and SortableRows, so the rows work with the very view that
  // contains them.
  const scroller = useAnimatedRef<Animated.ScrollView>();
  // Each name is also its row's id through idOf, so names must stay distinct.
  const [stops, setStops] = useState(['Hà Nội', 'Hải Phòng', 'Vinh', 'Đà Nẵng', 'TP. Hồ Chí Minh']);
  return (
    <Animated.ScrollView ref={scroller} contentContainerStyle={styles.page}>
      <Text>Nhấn giữ một dòng rồi kéo đến chỗ mới.</Text>
      <SortableRows
        rows={stops}
        idOf={(stop) => stop}
        renderRow={(stop) => <Text style={styles.row}>{stop}</Text>}
        onSort={setStops}
        scroller={scroller}
      />
    </Animated.ScrollView>
  );
}

function Content() {
  // Retrying moves the progress bar: 3 becomes 4, and 10 becomes 11 % 11 = 0, so it stays within 0
  // to 10.
  const [sent, setSent] = useState(3);
  return (
    <View style={styles.page}>
      <Section title="Văn bản định dạng">
        <HtmlText html={notice} width={deviceWidth() - 32} />
      </Section>
      <Section title="Tiến độ">
        <ProgressBar done={sent} total={10} label="Đã gửi" />
      </Section>
      <Section title="Chú thích">
        <Popover anchor={<Text style={styles.link}>GH1P là gì?</Text>} style={styles.page}>
          <Text>Người nhận chỉ lấy một phần hàng.</Text>
        </Popover>
        <HomeLink
          title="Xem chi tiết"
          icon={<IconArrowRight />}
          event="Gallery"
          onPress={() => showSuccessMessage('Đã mở')}
        />
      </Section>
      <Section title="Không có phản hồi">
        <NoAnswerView onRetry={() => setSent((sent + 1) % 11)} />
      </Section>
    </View>
  );
}

/**
 * The 16 of padding on both sides of page is the 32 that Content takes off the device width for
 * HtmlText; change them together.
 */
const styles = StyleSheet.create({
  page: { gap: 16, padding: 16 },
  row: { minHeight: 44, padding: 12, borderBottomWidth: 1, borderColor: ColorPalette.divider },
  link: { paddingVertical: 12, color: ColorPalette.blueText },
});
