/*
 * Builds a header whose search text is held by the caller: the value and its handlers are spread
 * into the field as they come. The magnifier's handler is split off first and goes to the button
 * inside the field, so that a press there and a submit from the keyboard reach the caller
 * separately. The menu and the notices need no props, because both go through the navigation ref.
 * The cart button reads the cart itself.
 */
import { StyleSheet } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { FieldBase, type FieldProps } from '@/components/fields/FieldBase';
import { CountBadge } from '@/components/headers/CountBadge';
import { HeaderBase } from '@/components/headers/HeaderBase';
import { IconSearch } from '@/components/icons/IconSearch';
import { NotificationBellIcon } from '@/components/icons/NotificationBellIcon';
import { ColorPalette } from '@/constants/tokens';
import { navigate, openDrawer } from '@/navigation/ref';
import { useCart } from '../cart/cart';
import { CartIcon } from './CartIcon';
import { MenuBarsIcon } from './MenuBarsIcon';

type Props = Pick<FieldProps, 'value' | 'placeholder' | 'onChangeText' | 'onEndEditing' | 'onSubmit'> & {
  /** A press on the magnifier. */
  onSearch: () => void;
};

/** The top of both tabs: the menu, a search, the notices and the cart. */
export function HeaderEcom({ onSearch, ...field }: Props) {
  return (
    <HeaderBase
      look="white"
      height={60}
      style={styles.bar}
      left={
        <IconPress label="Menu" onPress={openDrawer}>
          <MenuBarsIcon />
        </IconPress>
      }
      middle={
        <FieldBase
          {...field}
          look="narrow"
          style={styles.search}
          returnKeyType="search"
          trailing={
            <IconPress label="Tìm kiếm" onPress={onSearch}>
              <IconSearch fill="black" />
            </IconPress>
          }
        />
      }
      right={
        <>
          <IconPress label="Thông báo" onPress={() => navigate('NotiIndex')}>
            <NotificationBellIcon />
          </IconPress>
          <CartButton />
        </>
      }
    />
  );
}

/** Counts the cart's lines, not their quantities. */
export function CartButton() {
  // One product with quantity 5 counts as 1. At 0 the badge is left out by a comparison, since a
  // bare `count &&` would hand React Native the number 0 to render.
  const count = useCart().length;
  return (
    <IconPress label="Giỏ hàng" value={String(count)} onPress={() => navigate('CartEcom', {})}>
      <CartIcon />
      {count > 0 && <CountBadge>{count}</CountBadge>}
    </IconPress>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: ColorPalette.Accent_3_4 },
  search: { flex: 1, marginHorizontal: 4 },
});
