/*
 * Shows one load report for reading: a card for the report itself and one for each of its lines.
 * The answer to a single request feeds the whole screen, and the edit button depends on what
 * `isEditable` makes of it. Changes are made on another screen, which gets the same `id`.
 */
import { getTransportBookingsByID } from '@/api/transport/loadReports';
import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { InfoRows } from '@/components/rows/InfoRows';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { CardButton } from '../shared/CardButton';
import { CardHead } from '../shared/CardHead';
import { TripBadge } from '../shared/TripBadge';
import { WhyMissing } from '../shared/WhyMissing';
import { detailRows, isEditable, lineRows } from './reportRows';

export default function WaitingBookDetial({ route }: ScreenProps<'WaitingBookDetial'>) {
  const { id } = route.params;
  const load = useLoad(getTransportBookingsByID, [id], { asksOnReturn: 'toApp' });
  // The outer `data` is the load's, the inner one the answer's. Until it arrives this is
  // undefined, which `isEditable` has to accept as well.
  const report = load.data?.data;
  // With `isEdit` the editor locks the head fields, so the line weights are what can be changed
  // there.
  const edit = () => navigate('UpdateWaitingBook', { id, isEdit: true });

  // The note about missing warehouses waits for a report, so it cannot appear while loading or
  // after a first load that failed. Absent `details` and an empty list both bring it up.
  return (
    <FormScreen
      title="Chi tiết"
      right={isEditable(report) && <CardButton kind="edit" onPress={edit} />}
      background={ColorPalette.background}
    >
      {report && (
        <Card>
          <CardHead title={report.warehouse?.warehouse_name}>
            <TripBadge trip={report} />
          </CardHead>
          <InfoRows item={report} rows={detailRows} missing="" />
        </Card>
      )}
      <CardHead title="Danh sách báo tải" />
      {report?.details?.map((line, index) => (
        <Card key={index}>
          <CardHead title={line.warehouse?.warehouse_name}>
            <TripBadge trip={line} />
          </CardHead>
          <InfoRows item={line} rows={lineRows} />
        </Card>
      ))}
      <WhyMissing load={load} />
      {report && !report.details?.length && <EmptyListView title="Không tìm thấy kho báo tải" isLoading={false} />}
    </FormScreen>
  );
}
