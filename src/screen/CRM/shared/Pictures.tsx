/*
 * Loads a lead's pictures once and sorts them into two blocks, premises and contract, by the type
 * of each picture. Each block shows its pictures or, once an answer is there, a text saying that
 * there are none.
 */
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/api/client/engine';
import { getImageByLeadId } from '@/api/crm/leads';
import { MissingFigures } from '@/components/data/figures';
import { useLoad } from '@/components/data/useLoad';
import { ImageCustom } from '@/components/photos/ImageCustom';
import { baseUrls } from '@/constants/settings';
import { deviceWidth } from '@/constants/tokens';
import { Block, Paragraph } from './Block';

type Props = { leadId?: Id; withoutContract?: string };

/** The pictures of a lead's premises and of its contract. */
export function Pictures({ leadId, withoutContract = 'Không có mô tả về hợp đồng' }: Props) {
  // Without a lead id there are no arguments to load with.
  const load = useLoad(getImageByLeadId, leadId ? [{ object_id: leadId }] : undefined, { silent: true });
  const pictures = load.data?.data ?? [];
  // Keeps "there are no pictures" from being said while loading or when a retry is on offer, since
  // then it is not known.
  const hasAnswer = !load.isLoading && !load.retry;

  return [
    { kind: 'ADDRESS_CLIENT', title: 'Hình ảnh công ty', missing: 'Không có hình ảnh về công ty' },
    { kind: 'CONTRACT_CLIENT', title: 'Hình ảnh hợp đồng', missing: withoutContract },
  ].map(({ kind, title, missing }, index) => {
    // The type needs only to contain the kind, and a picture without a type lands in neither
    // block. Both blocks share one load, so the retry notice stands only in the first.
    const shown = pictures.filter(({ object_type }) => object_type?.includes(kind));
    return (
      <Block key={kind} title={title}>
        {index === 0 && load.retry && <MissingFigures loads={[load]} />}
        {shown.length === 0 && hasAnswer && <Paragraph missing={missing} />}
        <View style={styles.row}>
          {shown.map(({ path }, n) => (
            <View key={n} style={styles.box}>
              <ImageCustom url={baseUrls.baseUrlCDN2 + path} editable={false} imageStyle={styles.picture} />
            </View>
          ))}
        </View>
      </Block>
    );
  });
}

/**
 * Three boxes fit in a row: at a device width of 390 each is 110, which with two gaps of 10 makes
 * 350, within the 360 that the block's padding leaves. The width is worked out once, when the
 * module loads.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  box: { width: deviceWidth() / 3 - 20, height: 80 },
  picture: { height: 70 },
});
