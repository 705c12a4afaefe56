import { StyleSheet, View } from 'react-native';

import type { Id } from '@/api/client/engine';
import { getImageByLeadId } from '@/api/crm/leads';
import { useLoad } from '@/components/data/useLoad';
import { ImageCustom } from '@/components/photos/ImageCustom';
import { baseUrls } from '@/constants/settings';
import { deviceWidth } from '@/constants/tokens';
import { Block, Paragraph } from './Block';

type Props = { leadId?: Id; withoutContract?: string };

/** The pictures of a lead's premises and of its contract. */
export function Pictures({ leadId, withoutContract = 'Không có mô tả về hợp đồng' }: Props) {
  const { data } = useLoad(getImageByLeadId, leadId ? [{ object_id: leadId }] : undefined, { silent: true });
  const pictures = data?.data ?? [];

  return [
    { kind: 'ADDRESS_CLIENT', title: 'Hình ảnh công ty', missing: 'Không có hình ảnh về công ty' },
    { kind: 'CONTRACT_CLIENT', title: 'Hình ảnh hợp đồng', missing: withoutContract },
  ].map(({ kind, title, missing }) => {
    const shown = pictures.filter(({ object_type }) => object_type?.includes(kind));
    return (
      <Block key={kind} title={title}>
        {shown.length === 0 && <Paragraph missing={missing} />}
        <View style={styles.row}>
          {shown.map(({ path }, index) => (
            <View key={index} style={styles.box}>
              <ImageCustom url={baseUrls.baseUrlCDN2 + path} editable={false} imageStyle={styles.picture} />
            </View>
          ))}
        </View>
      </Block>
    );
  });
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  box: { width: deviceWidth() / 3 - 20, height: 80 },
  picture: { height: 70 },
});
