/*
 * Shows two buttons that share one quantity sheet, and takes the chosen number either into the
 * cart or to the checkout. The sheet state holds which button was pressed, so that one "Tiếp tục"
 * can tell the two ways apart. The typed text and the stepper both write the same quantity, and it
 * is checked again before it is used. A third value of that state shows the success sheet in place
 * of the quantity sheet.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ShopProductRecord } from '@/api/courier/shopProducts';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { useAsk } from '@/components/data/useAction';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { showErrorMessage } from '@/utils/messages';
import { numberWithCommasChangeWithDot } from '@/utils/numbers';
import { cart } from '../cart/cart';
import { checkoutOf, lineOf } from '../checkout/order';
import { looks } from '../shared/looks';
import { Stepper, SuccessSheet, YellowButton } from '../shared/parts';
import { quantityFault } from './quantity';

/** The foot of a product's page: into the cart, or straight to the checkout. Both ask how many. */
export function BuyBar({ product }: { product?: ShopProductRecord }) {
  const [sheet, setSheet] = useState<'add' | 'buy' | 'added'>();
  // Kept as text, not as a number, so that the field can stand empty while a new number is typed.
  const [quantity, setQuantity] = useState('1');
  const available = product?.available ?? 0;
  const count = Number(quantity);
  const close = () => setSheet(undefined);

  function ask(purpose: 'add' | 'buy') {
    if (!product) return;
    // With nothing in stock the sheet stays shut, as even the starting quantity of 1 would be too
    // many.
    if (available > 0) setSheet(purpose);
    else showErrorMessage('Sản phẩm đã hết hàng');
  }

  function type(text: string) {
    const digits = numberWithCommasChangeWithDot(text);
    const fault = quantityFault(digits, available);
    // A refused text leaves the old quantity in place. Going through Number drops leading zeros,
    // so '007' becomes '7', while an empty text stays empty instead of turning into '0'.
    if (fault) showErrorMessage(fault);
    else setQuantity(digits && String(Number(digits)));
  }

  const [goOn] = useAsk(async ({ leave }) => {
    if (!product) return;
    // quantityFault lets an empty text pass for the sake of typing, so emptiness needs its own
    // message here. The limit is tested again because the stock may have changed since the number
    // was typed: 5 typed while 8 were left is refused once only 3 are.
    const fault = quantity ? quantityFault(quantity, available) : 'Vui lòng nhập số lượng sản phẩm';
    if (fault) return showErrorMessage(fault);
    if (cart.has(product.value)) return showErrorMessage('Sản phẩm đã tồn tại trong giỏ hàng');
    if (sheet === 'buy')
      return navigate('CheckoutEcom', { params: checkoutOf([lineOf(product, quantity, 'productName')]) });
    cart.add(product.value, quantity);
    leave(() => setSheet('added'), 1000);
  });

  return (
    <>
      <PrimaryButton
        title="Thêm vào giỏ hàng"
        style={[looks.button, styles.white]}
        textStyle={looks.onLight}
        onPress={() => ask('add')}
      />
      <YellowButton title="Mua ngay" onPress={() => ask('buy')} />
      <ModalListLocation
        visible={sheet === 'add' || sheet === 'buy'}
        title="Chọn số lượng"
        style={looks.sheet}
        onClose={close}
      >
        <View style={looks.middle}>
          <Stepper
            value={quantity}
            onType={type}
            onLower={() => count > 1 && setQuantity(String(count - 1))}
            onRaise={() => count < available && setQuantity(String(count + 1))}
          />
        </View>
        <Text style={[looks.note, looks.middle]}>Tối đa {available}</Text>
        <View style={looks.row}>
          <YellowButton title="Tiếp tục" onPress={goOn} />
        </View>
      </ModalListLocation>
      <SuccessSheet
        visible={sheet === 'added'}
        text="Sản phẩm đã được thêm vào giỏ hàng thành công"
        title="Xem giỏ hàng"
        onPress={() => navigate('CartEcom')}
        onClose={close}
      />
    </>
  );
}

const styles = StyleSheet.create({ white: { backgroundColor: ColorPalette.white } });
