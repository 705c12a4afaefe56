/*
 * Shows a handover to its receiver, with the sender's photos and the vehicle's data, and takes the
 * answer. Until the handover is loaded, both footer buttons load it again instead of answering.
 * Accepting leads on to the receiver's photos, while rejecting asks for a reason in a sheet and
 * then goes back.
 */
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/api/client/engine';
import { getVehicleHandoverId } from '@/api/transport/vehicleHandovers';
import { useLoad } from '@/components/data/useLoad';
import { ImageCustom } from '@/components/photos/ImageCustom';
import { Card } from '@/components/rows/Card';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigationGoBack } from '@/navigation/ref';
import { storedFile } from '@/utils/storedFile';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { WhyMissing } from '../shared/WhyMissing';
import { useAcceptance, useRefusal } from './answers';
import { VehicleCard } from './VehicleCard';

/** A vehicle that was sent to the user, to be compared with the one in front of them. */
export default function DetailsVehicleHandover({ route: { params } }: ScreenProps<'DetailsVehicleHandover'>) {
  // The key gives each handover a fresh component, so an accepted id or a half-written reason
  // cannot carry over to the next one.
  return <Handover key={params.id} id={params.id} />;
}

function Handover({ id }: { id: Id }) {
  const load = useLoad(getVehicleHandoverId, [id], { asksOnReturn: 'toApp' });
  const { reload } = load;
  const handover = load.data?.data;
  const { accept, isAccepting, acceptedId } = useAcceptance();
  // Going back is handed over as the last step: it follows only when the refusal was sent without
  // an error.
  const reject = useRefusal('R', id, navigationGoBack);
  // Without the `!!handover` test, two undefined ids could be compared before loading. Once it is
  // true the reject button goes, but the accept button stays, and pressing it only opens the
  // photos again because `accept` skips an id it has already answered.
  const isAccepted = !!handover && handover.id === acceptedId;
  // Type 1 marks the sender's pictures, as it does for due photos. The list is also empty while
  // loading, which is why the text for no photos waits for `handover` as well.
  const sendersPhotos = handover?.imgs?.filter(({ type }) => type === 1) ?? [];

  return (
    <FormScreen
      title="Thông tin bàn giao xe"
      busy={isAccepting}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={
        <>
          {!isAccepted && (
            <ActionButton title="Từ chối" icon="close" tone="danger" onPress={handover ? reject.ask : reload} />
          )}
          <ActionButton title="Đồng ý" icon="check" onPress={() => (handover ? accept(handover) : reload())} />
        </>
      }
    >
      <WhyMissing load={load} />
      <Card>
        <CardHead title="Hình ảnh xe" />
        {handover && sendersPhotos.length === 0 && <Text>Chưa có ảnh</Text>}
        <View style={styles.photos}>
          {sendersPhotos.map(({ image_url }, index) => (
            <View key={index} style={styles.cell}>
              <ImageCustom
                editable={false}
                url={image_url && storedFile(image_url)}
                titleNoImage={image_url ? `${index + 1}` : 'No Photo'}
                imageStyle={styles.photo}
              />
            </View>
          ))}
        </View>
      </Card>
      <VehicleCard vehicle={handover?.vehicle} showsGaps />
      {reject.sheet}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  photos: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%', flexDirection: 'row', padding: 4 },
  photo: { width: '100%', height: 110 },
});
