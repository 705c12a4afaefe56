/*
 * Asks for a time range and lists the positions a vehicle had in it. `HistoryForm` keeps the range
 * as its own state, takes a preset or two free ends, and hands a finished window to `onAsk`;
 * fetching the journey is left to the caller. `JourneyList` shows the result and copies the array
 * before reversing it, because `reverse` would otherwise turn round the caller's own.
 */
import { useState } from 'react';
import type { Dayjs } from 'dayjs';

import type { VehiclePositionRecord } from '@/api/transport/vehiclePositions';
import { PagedList } from '@/components/data/PagedList';
import { fixed } from '@/components/data/useOptions';
import { Card } from '@/components/rows/Card';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { showErrorMessage } from '@/utils/messages';
import { MomentField } from '../shared/MomentField';
import { FieldsSheet } from './FieldsSheet';
import { ends, HISTORY_RANGE_PRESETS, isReversed, OTHER, presetOf, windowOf, type HistoryRange } from './historyRange';

/**
 * Exported so that other places can use the same words as the empty list.
 */
export const noJourney = 'Không tìm thấy dữ liệu';
const title = 'Lịch sử hành trình xe';

type SheetProps = { visible: boolean; onClose: () => void };
/**
 * `onAsk` gets the start and the end of the window as a pair.
 */
type FormProps = SheetProps & { search?: string; onAsk: (window: [Dayjs, Dayjs]) => void };

/** The range outlives the sheet, and its two ends outlive a cleared preset. */
export function HistoryForm({ search, onAsk, ...sheet }: FormProps) {
  // It starts without a preset, so no choice is shown and the two end fields stay hidden.
  const [range, setRange] = useState<HistoryRange>({});

  // `windowOf` returns either a window or, as a string, the reason why there is none. With a
  // reason the sheet stays as it is, and `onAsk` is not called.
  function ask() {
    const window = windowOf(range);
    if (typeof window === 'string') showErrorMessage(window);
    else onAsk(window);
  }

  // Choosing or clearing a preset changes `value` alone, so ends picked earlier are back when the
  // free range is chosen again.
  return (
    <FieldsSheet {...sheet} title={title} onDone={ask}>
      <PickField
        label="Khoảng thời gian"
        title="Chọn khoảng thời gian"
        search={search}
        value={presetOf(range)?.label}
        options={fixed(HISTORY_RANGE_PRESETS)}
        textOf={({ label }) => label}
        isChosen={({ value }) => value === range.value}
        onPick={({ value }) => setRange({ ...range, value })}
        onClear={() => setRange({ ...range, value: undefined })}
      />
      {range.value === OTHER &&
        ends.map(({ key, label, reversed }) => (
          <MomentField
            key={key}
            label={label}
            value={range[key]}
            format="DD/MM/YYYY HH:mm"
            minuteStep={5}
            onPick={(moment) => {
              // The changed range is tried before it is stored. An end that would put the two in
              // the wrong order brings the message of that field, and the earlier value stays.
              const changed = { ...range, [key]: moment.getTime() };
              if (isReversed(changed)) showErrorMessage(reversed);
              else setRange(changed);
            }}
          />
        ))}
    </FieldsSheet>
  );
}

/** The last position first. */
export const JourneyList = ({ journey, ...sheet }: SheetProps & { journey: VehiclePositionRecord[] }) => (
  <ModalListLocation {...sheet} title={title} height="80%" scrolls={false}>
    <PagedList
      list={{ items: [...journey].reverse(), isLoading: false }}
      empty={noJourney}
      renderItem={({ OperateDate, Address }) => (
        <Card>
          <Text style={textStyle(14, 'medium', 500, ColorPalette.black)}>{OperateDate}</Text>
          <Text style={textStyle(16, 'medium', 500, ColorPalette.black)}>{Address}</Text>
        </Card>
      )}
    />
  </ModalListLocation>
);
