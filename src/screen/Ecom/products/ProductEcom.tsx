/*
 * Loads one product by its value and lays out its pictures, facts, comments and similar products,
 * with the buy bar as the footer. The second request depends on the first, since the product's
 * type decides what counts as similar. The parts are drawn while the product is still missing and
 * fill in when it arrives, so they have to cope with empty data. If the product cannot be loaded,
 * the body gives way to a view that offers another try.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

import { ListProductItem, ProductItemDetail, type ShopProductRecord } from '@/api/courier/shopProducts';
import { IconPress } from '@/components/buttons/IconPress';
import { useLoad } from '@/components/data/useLoad';
import { MyHeader } from '@/components/headers/MyHeader';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { Tag } from '@/components/rows/Tag';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ZALO_CHAT_URL } from '@/constants/settings';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { call, openWebPage } from '@/platform/links';
import { dayText } from '@/utils/dateTexts';
import { formatCurrency } from '@/utils/numbers';
import { isDeclined } from '@/utils/refusal';
import { CartButton } from '../shared/HeaderEcom';
import { looks } from '../shared/looks';
import { BuyBar } from './BuyBar';
import { Comments } from './Comments';
import { ImageBannerCarousel } from './ImageBannerCarousel';
import { ProductCard } from './ProductCard';
import { useLoginReminder } from './useLoginReminder';

/** Another product begins anew: at the top, with a quantity of one. */
export default function ProductEcom({ route }: ScreenProps<'ProductEcom'>) {
  // Stands outside Page, so that a change of product on the same screen does not bring the
  // reminder up again.
  useLoginReminder();
  // The key makes React drop the old Page with all its state when the value changes. Without it,
  // half-written comments and an open quantity sheet would carry over to the next product.
  return <Page key={route.params.value} value={route.params.value} />;
}

function Page({ value }: { value: string }) {
  const { data, isLoading, retry } = useLoad(ProductItemDetail, value ? [{ value }] : undefined, {
    silent: true,
    asksOnReturn: 'toApp',
    isAnswer: isDeclined,
  });
  // The service answers with a list even for one product. An empty or absent list leaves product
  // undefined, which the code below allows for.
  const product = data?.Data?.listdata?.[0];
  // Has no arguments until the product is there. An empty type is sent as undefined, and '02' is
  // the same order that the sort menu uses for newest first.
  const alike = useLoad(
    ListProductItem,
    product && [{ dateOrder: '02', productType: product.productType || undefined }],
    { asksOnReturn: 'toApp', isAnswer: isDeclined },
  );
  // The product on the page is of its own type and may come back in the answer, so it is taken
  // out: with P1 open, P1, P2, P3 leaves P2 and P3.
  const others = alike.data?.Data?.listdata?.filter((other) => other.value !== product?.value) ?? [];

  // The footer stays even without a product; its buttons then do nothing. The empty view below
  // counts both requests as loading, because the second cannot begin before the first has ended.
  // The phone number is cut down to digits and plus signs for the contact buttons, so '012 345-67'
  // becomes '01234567'.
  return (
    <Screen
      header={<MyHeader title="Chi tiết sản phẩm" right={<CartButton />} />}
      busy={isLoading}
      footerBackground={ColorPalette.Neutral_2_1}
      footer={<BuyBar product={product} />}
    >
      {retry ? (
        <NoAnswerView onRetry={retry} />
      ) : (
        <KeyboardAwareScrollView
          tabIndex={0}
          bottomOffset={24}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.page}
        >
          <ImageBannerCarousel img={product?.products ?? []} />
          <View style={styles.body}>
            <Facts {...product} />
            <Heading title="Bình luận" />
            {product && <Comments product={product} />}
            <Heading title="Sản phẩm khác" />
          </View>
          {others.length > 0 ? (
            <ScrollView horizontal contentContainerStyle={styles.strip}>
              {others.map((other) => (
                <ProductCard key={other.value} product={other} />
              ))}
            </ScrollView>
          ) : (
            <EmptyListView
              title="Không tìm thấy sản phẩm"
              isLoading={isLoading || alike.isLoading}
              retry={alike.retry}
            />
          )}
        </KeyboardAwareScrollView>
      )}
      {!!product?.uploaderphone && <Contact phone={product.uploaderphone.replace(/[^\d+]/g, '')} />}
    </Screen>
  );
}

/**
 * All fields are optional because the product is spread into the props, and spreading undefined
 * gives none. The labels then stand alone until the values come. The texts of the tags are also
 * their keys, and a missing branch gets no tag.
 */
const Facts = (product: Partial<ShopProductRecord>) => (
  <>
    <Text role="heading" style={styles.name}>
      {product.productname}
    </Text>
    <View style={looks.tags}>
      {[
        `Số lượng: ${product.available ?? ''}`,
        `Ngày đăng: ${dayText(product.uploadtime) || '-'}`,
        product.chinhanh,
      ].map(
        (text) => !!text && <Tag key={text} value={text} bg={ColorPalette.background} leftTextStyle={looks.note} />,
      )}
    </View>
    <Text style={styles.price}>Giá: {formatCurrency(product.giathanhly)}</Text>
    <Text>Giá gốc: {formatCurrency(product.giagoc)}</Text>
    <Text style={looks.title}>Mô tả sản phẩm:</Text>
    <Text>{product.description}</Text>
    <Text style={looks.title}>Thông tin liên hệ</Text>
    <Text>{product.uploader}</Text>
  </>
);

const Heading = ({ title }: { title: string }) => (
  <>
    <HorizontalSeparator />
    <Text role="heading" style={looks.title}>
      {title}
    </Text>
  </>
);

/**
 * Expects a number already stripped of spaces and signs, as it is appended to the chat address as
 * it stands as well as called.
 */
const Contact = ({ phone }: { phone: string }) => (
  <View style={styles.contact}>
    <IconPress label="Nhắn tin Zalo" style={styles.round} onPress={() => openWebPage(ZALO_CHAT_URL + phone)}>
      <MaterialCommunityIcons name="chat-sleep" size={24} color={ColorPalette.kavora} />
    </IconPress>
    <IconPress label="Gọi điện" style={styles.round} onPress={() => call(phone)}>
      <MaterialCommunityIcons name="phone" size={24} color={ColorPalette.kavora} />
    </IconPress>
  </View>
);

/**
 * The contact buttons lie over the page in its lower right corner, so the page has 110 points of
 * padding at its end to scroll what is last up from under them. Comments keeps its field clear of
 * the same buttons with a right margin of its own.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 110 },
  body: { gap: 8, padding: 12 },
  name: { fontSize: 18, fontWeight: '700' },
  price: { fontSize: 24, fontWeight: '700', color: ColorPalette.secondary2 },
  strip: { gap: 10, paddingHorizontal: 12, paddingVertical: 4 },
  contact: { position: 'absolute', right: 12, bottom: 12, gap: 8 },
  round: { borderRadius: 24, backgroundColor: ColorPalette.Neutral_2_1 },
});
