/*
 * Lists the addresses saved for one user and lets one be picked, edited or added. The key of the
 * user and the checkout's parameters both come with the route; the latter are only carried, so
 * that the checkout can be opened again as it was. Picking goes through `useChange` with the
 * helpers from `addresses`, editing through `useOpenFresh`, and both look an entry up by its
 * `addressCode`. While the list loads or either of them runs, the form is busy.
 */
import { StyleSheet, View } from 'react-native';

import {
  CreatAddressBooksForEmployee,
  GetListAddressByAndroidKey,
  type AddressBookEntry,
} from '@/api/courier/shopOrders';
import { CheckMark } from '@/components/buttons/CheckMark';
import { PressBase } from '@/components/buttons/PressBase';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { useOpenFresh } from '@/components/data/useOpenFresh';
import { MyHeader } from '@/components/headers/MyHeader';
import { Card } from '@/components/rows/Card';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { showFailure } from '@/utils/messages';
import { isDeclined } from '@/utils/refusal';
import { looks } from '../shared/looks';
import { Link, YellowButton } from '../shared/parts';
import { entriesOf, sentAs } from './addresses';
import { areaOf } from './order';

/** The user's addresses. A press makes one the default, and returns to the checkout. */
export default function ListAddressEcom({ route }: ScreenProps<'ListAddressEcom'>) {
  const { codeUser, params } = route.params;
  const book = useLoad(GetListAddressByAndroidKey, [{ AndroidKey: codeUser }]);

  // `entriesOf` is given the same user key as the list above, so a change is checked against that
  // user's entries.
  const { change } = useChange<AddressBookEntry>(entriesOf(codeUser));
  // The list marks the default in `addressDefault`, while the request says it in `default`, which
  // `sentAs` fills in. That is why `chosen` and the request name the same choice differently. The
  // request is built from the `now` that `change` hands over, not from the pressed `entry`.
  const [pick, isPicking] = useAction(async ({ leave }, entry: AddressBookEntry) => {
    const chosen = { addressDefault: 'Y' };
    // Only a refusal is caught and shown, after which the screen still returns to the checkout.
    // Any other error is thrown on, so the navigation below is not reached and the user stays on
    // the list.
    await change(CreatAddressBooksForEmployee, (now) => [sentAs(codeUser, now)], entry, chosen).catch((error) => {
      if (!isDeclined(error)) throw error;
      showFailure(error); // the checkout shows the address that still holds
    });
    // The parameters must go back untouched: the checkout builds its key from them and would lose
    // its state if a line differed.
    leave(() => navigate('CheckoutEcom', { params }));
  });

  // The form opens with the entry that this hook passes to the last function, so do not hand it
  // the pressed one directly.
  const [edit, isOpening] = useOpenFresh(
    async () => (await book.current())?.data,
    ({ addressCode }) => addressCode,
    (entry) => navigate('AddressEcom', { codeUser, isEdit: true, id: 1, entry }),
  );

  // The edit link stands beside the pressable area and not in it, so editing does not also pick
  // the address. Without data no entry is drawn, and the retry link appears whenever the load
  // offers one.
  return (
    <FormScreen
      header={<MyHeader title="Thông tin địa chỉ" />}
      background={ColorPalette.background}
      busy={book.isLoading || isOpening || isPicking}
      footerBackground={ColorPalette.Neutral_2_1}
      footer={<YellowButton title="Thêm địa chỉ mới" onPress={() => navigate('AddressEcom', { codeUser })} />}
    >
      <Card style={looks.card}>
        <Text role="heading" style={looks.title}>
          Danh sách địa chỉ
        </Text>
        {book.data?.data?.map((entry, index) => (
          <View key={index} style={styles.entry}>
            <View style={styles.mark}>
              <CheckMark checked={entry.addressDefault === 'Y'} />
            </View>
            <PressBase
              role="radio"
              checked={entry.addressDefault === 'Y'}
              style={styles.choice}
              onPress={() => pick(entry)}
            >
              <Text style={looks.bold}>
                {entry.contactName} | {entry.contactPhone}
              </Text>
              <Text>{entry.fullAddress}</Text>
              <Text style={looks.note}>{areaOf(entry)}</Text>
            </PressBase>
            <Link title="Sửa" onPress={() => edit(entry)} />
          </View>
        ))}
        {book.retry && <Link title="Thử lại" onPress={book.retry} />}
      </Card>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  entry: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: ColorPalette.borderColor,
  },
  mark: { paddingTop: 12, paddingLeft: 12 },
  choice: { flex: 1, paddingVertical: 12, paddingLeft: 8 },
});
