/*
 * Draws one product as a pressable card with picture, badges, stock, prices and date, for use in
 * the grid of the shop and in the strip of other products. It keeps no state. A press hands on
 * only the product's value, and the product page loads the details by it.
 */
import { StyleSheet, View } from 'react-native';

import type { ShopProductRecord } from '@/api/courier/shopProducts';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette, deviceWidth } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { formatCurrency } from '@/utils/numbers';
import { looks } from '../shared/looks';
import { Thumbnail } from '../shared/parts';

/** Two of them stand side by side. */
export function ProductCard({ product, showsViews }: { product: ShopProductRecord; showsViews?: boolean }) {
  // The branch is turned into a boolean first, because a bare empty string outside a Text makes
  // React Native fail. The branch and the view count are drawn over the picture. A product without
  // a view count shows 0 when views are asked for, and a missing upload date shows a dash.
  return (
    <Card style={styles.card} onPress={() => navigate('ProductEcom', { value: product.value })}>
      <Thumbnail img={product.products} style={styles.picture} />
      <View style={styles.badges}>
        {!!product.chinhanh && (
          <View style={[styles.badge, styles.branch]}>
            <Text numberOfLines={2} style={[styles.onBadge, styles.branch]}>
              {product.chinhanh}
            </Text>
          </View>
        )}
        {showsViews && (
          <View style={styles.badge}>
            <MaterialCommunityIcons name="eye-outline" size={18} color={ColorPalette.white} />
            <Text style={styles.onBadge}>{product.view ?? 0}</Text>
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {product.productname}
        </Text>
        <Text style={looks.note}>Số lượng: {product.available}</Text>
        <Text style={styles.price}>Giá: {formatCurrency(product.giathanhly)}</Text>
        <Text style={styles.small}>
          Giá gốc: <Text style={styles.black}>{formatCurrency(product.giagoc)}</Text>
        </Text>
        <Text style={[styles.small, styles.date]}>Ngày đăng: {dayText(product.uploadtime) || '-'}</Text>
      </View>
    </Card>
  );
}

/**
 * The width follows from the grid in HomeEcom: two paddings of 12 and a gap of 10 make 34, half of
 * which is 17. On a screen 360 wide each card gets 163, and 163 + 10 + 163 + 24 is 360 again, so a
 * change to the padding or gap there needs one here. The name keeps a height of 40, two lines of
 * 20, so that short and long names leave the prices of neighbouring cards level. A long branch
 * name may shrink and wrap, which leaves the view count its room.
 */
const styles = StyleSheet.create({
  card: { width: deviceWidth() / 2 - 17, padding: 0 },
  picture: { height: 164, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  badges: {
    position: 'absolute',
    top: 2,
    left: 2,
    right: 2,
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: 4,
  },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  branch: { flexShrink: 1 },
  onBadge: { fontSize: 12, fontWeight: '700', color: ColorPalette.white },
  texts: { gap: 2, padding: 8, paddingTop: 2 },
  name: { minHeight: 40, lineHeight: 20, fontWeight: '500' },
  price: { fontSize: 15, fontWeight: '700', color: ColorPalette.secondary2 },
  small: { fontSize: 12, color: ColorPalette.Neutral_2_2 },
  black: { color: ColorPalette.black },
  date: { fontSize: 10, color: ColorPalette.Neutral_2_3 },
});
