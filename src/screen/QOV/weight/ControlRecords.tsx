import { weightControlPages, type WeightControlRecord } from '@/api/courier/weightControl';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { controlStatuses, controlTypes, known, summaryRows } from './records';

const rows: InfoRow<WeightControlRecord>[] = [
  { label: 'Mã Bill', value: ({ bill }) => bill },
  { label: 'Mã DO', value: ({ docode }) => docode },
  { label: 'Ngày tạo', value: ({ dateTrx }) => dayText(dateTrx, 'DD/MM/YY HH:mm') },
  {
    label: 'Tình trạng',
    value: ({ controlType }) => <StatusBadge statuses={controlTypes} code={known(controlTypes, controlType)} />,
  },
  {
    label: 'Trạng thái',
    value: ({ controlStatus }) => (
      <StatusBadge statuses={controlStatuses} code={known(controlStatuses, controlStatus)} />
    ),
  },
];

/** The courier's earlier controls, below what they come to. */
export function ControlRecords() {
  const courier = useCourier();
  const records = usePagedList(weightControlPages, courier && { AndroidKey: courier.androidKey }, {
    silent: true,
  });

  const hasCome = records.items.length > 0 || !(records.isLoading || records.error);

  return (
    <PagedList
      list={records}
      empty={localize('khongtimthayvandon')}
      ListHeaderComponent={
        hasCome ? (
          <Card>
            <InfoRows item={records.items} rows={summaryRows} />
          </Card>
        ) : null
      }
      renderItem={(record) => (
        <Card onPress={() => navigate('DetailsCorectWeight', { data: record })}>
          <InfoRows item={record} rows={rows} />
        </Card>
      )}
    />
  );
}
