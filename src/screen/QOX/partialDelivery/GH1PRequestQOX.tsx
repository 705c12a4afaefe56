/*
 * Shows one partial delivery request through its stages: being written, waiting for the sender,
 * agreed, and completed. useRequest holds the bill, the fields and the photos, and RequestScreen
 * draws the common part. What this screen adds depends on the status of the sent request and on
 * the one action that is still open.
 */
import { StyleSheet } from 'react-native';

import type { BillAmounts } from '@/api/courier/deliveries';
import { PhotoCard } from '@/components/photos/PhotoCard';
import { Card } from '@/components/rows/Card';
import { RowContent } from '@/components/rows/RowContent';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import { money, payAmount } from '@/features/delivery/atTheDoor';
import { RequestScreen } from '@/features/partialDelivery/RequestScreen';
import { useRequest } from '@/features/partialDelivery/useRequest';
import type { Routes, ScreenProps } from '@/navigation/params';
import { localize } from '@/utils/localize';
import { formatCurrency } from '@/utils/numbers';
import { MultiSelectCamera } from './MultiSelectCamera';

export default function GH1PRequestQOX({ route: { params } }: ScreenProps<'GH1PRequestQOX'>) {
  // The key remounts the screen when the route turns to another request, so that fields and photos
  // of the former one are not carried over. A request that has been sent goes by its own key, a
  // new one by the code of its bill.
  return <Request key={params?.data?.request_key ?? params?.databill?.docode} {...params} />;
}

/** Takes photos with the request, and one with its completion. */
function Request({ databill, data }: NonNullable<Routes['GH1PRequestQOX']>) {
  const request = useRequest('QOX', { databill, data });
  const { bill, sent, photos, addPhotos, removePhoto } = request;
  const status = sent?.status;
  // A request that is not sent yet can be sent, and an agreed one ('A') can be completed once. In
  // any other state, such as waiting ('P'), there is no action, and the screen is for reading.
  const action = !sent ? 'send' : status === 'A' && !request.isCompleted ? 'complete' : undefined;

  // The photo card appears while there is something to do or something to look at. Without an
  // action it loses its remove handler and its camera, so photos that are there can only be
  // viewed. A single shot is wrapped in an array because addPhotos takes a list.
  return (
    <RequestScreen request={request} base={data?.cod_base} action={action}>
      {status === 'P' && (
        <Card style={styles.waiting}>
          <RowContent leftValue="Thời gian chờ phản hồi từ người gửi:" rightValue={`${sent?.timer ?? 0}s`} />
          <Text>Kết quả có trong mục “{localize('xulyvandongh1p')}”.</Text>
        </Card>
      )}
      {status === 'A' && <AmountsDue cod={request.fields.form.amount} bill={bill.record} />}
      {(action || photos.length > 0) && (
        <PhotoCard
          title="Hình ảnh"
          size={90}
          photos={photos.map(({ uri }) => uri)}
          onRemove={action && removePhoto}
          button={
            action && <MultiSelectCamera multi setImageUrl={(photo) => addPhotos([photo])} setImageArrUrl={addPhotos} />
          }
        />
      )}
    </RequestScreen>
  );
}

/** What the courier collects now that the sender has agreed. Without the bill, its fees would be missing. */
const AmountsDue = ({ cod, bill }: { cod: string; bill?: BillAmounts }) => (
  <Card style={styles.approved}>
    <RowContent leftValue={`${localize('sotiencodduyet')}:`} rightValue={formatCurrency(cod)} />
    <RowContent
      leftValue="Cần thu:"
      rightValue={bill ? formatCurrency(money(cod) + payAmount(bill)) : '-'}
      rightTextStyle={FONTS.h5}
    />
  </Card>
);

const styles = StyleSheet.create({
  waiting: { backgroundColor: ColorPalette.Accent_5_4 },
  approved: { backgroundColor: '#BDFFD9' },
});
