import dayjs from 'dayjs';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SupportRequestFilter } from '@/api/tickets/supportRequests';
import { RangeSheet } from '@/components/calendar/RangeSheet';
import { ModalizeBottom } from '@/components/sheets/ModalizeBottom';
import { SheetField } from '@/components/sheets/SheetField';
import { Text } from '@/components/text';
import { DD_MM_YYYY_FORMAT, dayText } from '@/utils/dateTexts';
import { dayEnd } from '@/utils/days';
import { nameOf, RequestTypeField } from './RequestTypeField';
import { YellowButton } from './YellowButton';

export type Choices = Partial<SupportRequestFilter>;

type Props = Pick<ComponentProps<typeof RequestTypeField>, 'types' | 'searchState'> & {
  visible: boolean;
  choices: Choices;
  change: (part: Choices) => void;
  onSearch: () => void;
  onClose: () => void;
};

const noKind = { request_type_id: '', request_type_child: '' };

/** The type and the days of creation. What is chosen stays when the sheet is closed, and goes out with the next load. */
export function SupportFilterSheet({ visible, choices, change, onSearch, onClose, ...typeField }: Props) {
  const range = [choices.from_date, choices.to_date];

  return (
    <ModalizeBottom visible={visible} label="Bộ lọc" style={styles.sheet} onClose={onClose}>
      <RequestTypeField
        {...typeField}
        label="Chọn loại yêu cầu"
        value={choices.request_type_child || choices.requestType}
        typeId={choices.requestId}
        kindId={choices.request_type_id}
        onType={(type) =>
          change({
            requestId: type.id,
            requestType: nameOf(type),
            ...(!!choices.request_type_id && type.id !== choices.requestId && noKind),
          })
        }
        onKind={(kind) => change({ request_type_id: kind.id, request_type_child: nameOf(kind) })}
        onClear={() => change({ requestId: '', requestType: '', ...noKind })}
      />
      <Text>Ngày tạo</Text>
      <View style={styles.days}>
        {['Từ ngày', 'Đến ngày'].map((label, end) => (
          <SheetField
            key={label}
            label={label}
            iconRight="calendar"
            style={styles.day}
            value={dayText(range[end], DD_MM_YYYY_FORMAT)}
            onClear={() => change({ from_date: '', to_date: '' })}
          >
            {(sheet) => (
              <RangeSheet
                {...sheet}
                value={range}
                onPick={(first, last) => change({ from_date: `${first} 00:00:00`, to_date: dayEnd(last ?? dayjs()) })}
              />
            )}
          </SheetField>
        ))}
      </View>
      <YellowButton title="Tìm kiếm" onPress={onSearch} />
    </ModalizeBottom>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: 12, paddingTop: 20, paddingBottom: 24 },
  days: { flexDirection: 'row', gap: 10 },
  day: { flex: 1 },
});
