/*
 * Lists refused photos for a range of days and, if given, a bill code, and opens a sheet to deal
 * with one of them. The range and the code are state here and go into the arguments of the load.
 * The opened photo and the courier's answer live here too, so the sheet can come and go without
 * losing the answer. When the sheet reports a photo as done, the sheet closes and the list loads
 * again.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { getImgQCReject, type RejectedImageRecord } from '@/api/courier/rejectedPhotos';
import { CustomButton } from '@/components/buttons/CustomButton';
import { RangeSheet } from '@/components/calendar/RangeSheet';
import { listOf } from '@/components/data/listOf';
import { PagedList } from '@/components/data/PagedList';
import { useFromToday } from '@/components/data/useDay';
import { useLoad } from '@/components/data/useLoad';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Screen } from '@/components/screen/Screen';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { ColorPalette, SpacingsRW } from '@/constants/tokens';
import { useCourier } from '@/store/useCourier';
import { dayText } from '@/utils/dateTexts';
import { dataFilterlast7day } from '@/utils/days';
import { PhotoSheet } from './PhotoSheet';
import { emptyAnswer } from './replacement';

const rows: InfoRow<RejectedImageRecord>[] = [
  { label: 'Số vận đơn:', value: ({ bill }) => bill },
  { label: 'Mã DO:', value: ({ docode }) => docode },
  { label: 'Loại vận đơn:', value: ({ typename }) => typename },
  { label: 'Trạng thái:', value: ({ statuspoint }) => statuspoint },
];

/**
 * Takes the first entry of the helper's list and turns it into the [start, end] pair that the
 * range state and the range sheet work with.
 */
function lastDays() {
  const { fromdate, todate } = dataFilterlast7day()[0]!;
  return [fromdate, todate];
}

/** The photos that quality control has refused, to be taken again or explained. */
export default function ImageNotCorrect() {
  const courier = useCourier();
  const [days, setDays] = useFromToday(lastDays);
  const [bill, setBill] = useState('');
  // One state for both sheets, so the filter and the calendar can't be open together.
  const [sheet, setSheet] = useState<'filter' | 'days'>();
  // Holds the record itself and not its place in the list, so a reload that drops or moves the row
  // leaves the open sheet as it is.
  const [opened, setOpened] = useState<RejectedImageRecord>();
  // It has to live here, because the sheet is unmounted whenever it closes.
  const [answer, setAnswer] = useState(emptyAnswer); // stays for the next photo

  // There are no arguments until the courier is known. The bill code is trimmed, so ' KV2 ' asks
  // for 'KV2', and a blank field becomes undefined, which leaves the list unfiltered.
  const photos = useLoad(
    getImgQCReject,
    courier && [
      {
        value: courier.partnerId,
        startdate: dayText(days[0]),
        enddate: dayText(days[1]),
        bill: bill.trim() || undefined,
      },
    ],
    { silent: true, asksOnReturn: 'toApp' },
  );

  const close = () => setSheet(undefined);

  // The field writes straight into `bill`, so the code is already in the arguments and a reload is
  // all that remains to do.
  function filter() {
    close();
    photos.reload();
  }

  // The sending may end after another photo has been opened. If KV1 is done while KV2 is open, the
  // comparison keeps KV2's sheet; clearing without it would close the wrong one. The list is
  // reloaded in both cases.
  function finish(photo: RejectedImageRecord) {
    setOpened((current) => (current === photo ? undefined : current));
    photos.reload();
  }

  // A picked range counts only once it has an end, so a start alone changes nothing. The photo
  // sheet is mounted only with a courier and an opened photo, and it gets a way to fetch the
  // present list, by which it can check what became of a record.
  return (
    <Screen
      header={
        <HeaderStyle1
          title="DS ảnh không hợp lệ"
          actions={[
            { icon: 'filter', onPress: () => setSheet('filter') },
            { icon: 'calendar-check', onPress: () => setSheet('days') },
          ]}
        />
      }
      background={ColorPalette.background}
    >
      <PagedList
        list={listOf(photos)}
        renderItem={(photo) => (
          <Card onPress={() => setOpened(photo)}>
            <InfoRows item={photo} rows={rows} />
          </Card>
        )}
      />

      <ModalListLocation visible={sheet === 'filter'} title="Bộ lọc" onClose={close} style={styles.filter}>
        <OutlinedTextField
          label="Mã vận đơn"
          placeholder="Mã vận đơn"
          autoCapitalize="characters"
          autoCorrect={false}
          value={bill}
          onChangeText={setBill}
        />
        <CustomButton title="Lọc" onPress={filter} />
      </ModalListLocation>
      <RangeSheet
        visible={sheet === 'days'}
        value={days}
        closesAfter={1000}
        onPick={(start, end) => end && setDays([start, end])}
        onClose={close}
      />
      {courier && opened && (
        <PhotoSheet
          photo={opened}
          current={async () => (await photos.current())?.data}
          employee={courier.partnerId}
          answer={answer}
          onChange={setAnswer}
          onDone={finish}
          onClose={() => setOpened(undefined)}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  filter: { gap: 12, paddingTop: 8, paddingHorizontal: SpacingsRW.x16, paddingBottom: 16 },
});
