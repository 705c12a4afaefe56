/*
 * Draws the checkout and leaves the ordering itself to `useCheckout`. The exported screen only
 * turns the route's lines into a React key; the inner component holds the payment method and
 * whether the success sheet is open, and gives both to the hook. The hook returns the lines as
 * they now stand, the default address and the texts for each line, so what is drawn here follows
 * its state and not the route. The footer starts the ordering, and the hook opens or closes the
 * sheet through `setDone`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { MyHeader } from '@/components/headers/MyHeader';
import { IconRadioOff } from '@/components/icons/IconRadioOff';
import { IconRadioOn } from '@/components/icons/IconRadioOn';
import { Picture } from '@/components/Picture';
import { Card } from '@/components/rows/Card';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate, navigationRef } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { showErrorMessage } from '@/utils/messages';
import { looks } from '../shared/looks';
import { Link, ProductLine, Stepper, SuccessSheet, TotalFooter } from '../shared/parts';
import { loginFirst } from '../products/useLoginReminder';
import { areaOf, nameOf, SHOP_PAY_METHODS, totalOf, type CheckoutParams, type PayMethod } from './order';
import { useCheckout } from './useCheckout';

/** The address book hands the same lines back, and all stays as it was. Other lines begin anew. */
export default function CheckoutEcom({ route }: ScreenProps<'CheckoutEcom'>) {
  // The route's parameters hold one field that is itself called `params`. The address book
  // receives this same object and passes it back.
  const { params } = route.params;
  // React keeps the state below as long as the key is the same. One line with value 10002,
  // quantity 1 and price 50000 gives "10002,1,50000"; another quantity in the route gives another
  // key, and so a new `Checkout` with nothing lowered, ordered or marked. Lowering a quantity on
  // the screen changes only the hook's state, so it does not touch the key.
  return (
    <Checkout key={params.OrderItems.map(({ value, qty, price }) => [value, qty, price]).join()} params={params} />
  );
}

/** What is ordered, where it goes and how it is paid. */
function Checkout({ params }: { params: CheckoutParams }) {
  const courier = useCourier();
  // This is the first entry of `SHOP_PAY_METHODS`. As one method is chosen from the start, an
  // order can be sent without a check that the user has picked one.
  const [payMethod, setPayMethod] = useState<PayMethod>('04');
  const [isDone, setDone] = useState(false);
  // `lines` starts as the route's items, but then carries lowered quantities, new prices and what
  // was really ordered. Draw and add up these, not `params.OrderItems`.
  const { lines, lower, address, retryAddress, isBusy, placeOrders, orderedText, markOf } = useCheckout(
    params.OrderItems,
    payMethod,
    setDone,
  );

  // The route's own `params` go along, not the lowered lines. On the way back they give the same
  // key, and the lowered quantities are still in the state of the mounted checkout.
  const openAddresses = () =>
    courier ? navigate('ListAddressEcom', { codeUser: courier.androidKey, params }) : showErrorMessage(loginFirst);

  // The total covers all lines, those already ordered included: 2 at 50000 and 1 at 30000 show
  // 130000, also after the first has been placed. Once `orderedText` has words for a line, they
  // replace its stepper, so its quantity can no longer be lowered.
  return (
    <FormScreen
      header={<MyHeader title="Thông tin đặt hàng" />}
      background={ColorPalette.background}
      busy={isBusy}
      footer={<TotalFooter total={totalOf(lines)} title="Hoàn tất" onPress={placeOrders} />}
    >
      <Card style={looks.card}>
        <Text role="heading" style={looks.title}>
          Thông tin sản phẩm
        </Text>
        {lines.map((line) => (
          <View key={line.value} style={styles.line}>
            <ProductLine isBold productName={nameOf(line)} quantity={line.qty} price={line.price} img={line.img}>
              {orderedText(line) ? (
                <Text style={looks.note}>{orderedText(line)}</Text>
              ) : (
                <Stepper
                  value={line.qty}
                  onLower={() => lower(line)}
                  onRaise={() => showErrorMessage('Không được phép tăng số lượng')}
                />
              )}
            </ProductLine>
            {!!markOf(line) && <Text style={styles.refusal}>{markOf(line)}</Text>}
          </View>
        ))}
      </Card>

      <Card>
        <View style={looks.row}>
          <Text role="heading" style={[looks.title, looks.wide]}>
            Địa chỉ nhận hàng
          </Text>
          <Link title={address?.addressName ? 'Thay đổi địa chỉ' : 'Thêm mới địa chỉ'} onPress={openAddresses} />
        </View>
        {!!address?.addressName && (
          <>
            <Text style={looks.bold}>
              {address.addressName} | {address.contactPhone}
            </Text>
            <Text>{address.fullAddress}</Text>
            <Text style={looks.note}>{areaOf(address)}</Text>
          </>
        )}
        {retryAddress && <Link title="Thử lại" onPress={retryAddress} />}
      </Card>

      <Card style={looks.card}>
        <Text role="heading" style={looks.title}>
          Hình thức thanh toán
        </Text>
        {SHOP_PAY_METHODS.map(({ code, title, subtitle, picture }) => (
          <PressBase
            key={code}
            role="radio"
            label={title}
            checked={code === payMethod}
            style={[looks.row, looks.pressable]}
            onPress={() => setPayMethod(code)}
          >
            <Picture name={picture} size={36} />
            <View style={looks.wide}>
              <Text>{title}</Text>
              <Text style={looks.note}>{subtitle}</Text>
            </View>
            {code === payMethod ? <IconRadioOn /> : <IconRadioOff />}
          </PressBase>
        ))}
      </Card>

      <SuccessSheet
        visible={isDone}
        text="Đặt hàng thành công. Theo dõi đơn hàng trong danh sách đơn hàng"
        title="Về trang chủ"
        onPress={goHome}
        onClose={() => setDone(false)}
      />
    </FormScreen>
  );
}

/** A product that a link has opened stands above the shop, any other inside it. */
function goHome() {
  // The last root route is the one on top. If the root state is not there yet, the comparison is
  // false and the shop's drawer is opened as a whole.
  const isInside = navigationRef.getRootState()?.routes.at(-1)?.name === 'DrawerEcomNavigation';
  if (isInside) navigate('MainTabEcom', { screen: 'Home' });
  else navigate('DrawerEcomNavigation', {});
}

const styles = StyleSheet.create({
  line: { gap: 8, padding: 8, borderRadius: 8, backgroundColor: ColorPalette.background },
  refusal: { padding: 8, borderRadius: 6, fontSize: 13, backgroundColor: ColorPalette.errorBackground },
});
