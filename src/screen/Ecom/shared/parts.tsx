/*
 * Holds the pieces that the shop's screens share: product lines, a quantity stepper, links,
 * buttons, a footer with the sum and a sheet for success. None of them keeps state; values come in
 * as props and presses go out through callbacks, so the screen above decides what changes. Amounts
 * pass through the currency formatter on their way to the text. Buttons that stretch do so with
 * flex, which gives them width only inside a row.
 */
import { Image, type ImageStyle } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import success from '@/assets/animations/approve.json';
import { ImageAssets } from '@/assets/ImageAssets';
import { IconPress } from '@/components/buttons/IconPress';
import { PressBase } from '@/components/buttons/PressBase';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/Picture';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text, TextInput } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { Animation } from '@/platform/lottie';
import { formatCurrency, type Amount } from '@/utils/numbers';
import { looks } from './looks';

/**
 * Only the first entry is used. A missing list, an empty list and an empty link all lead to the
 * placeholder, which is fitted whole while a real picture may be cropped.
 */
export type Pictures = { linkimg: string }[];

/** The first picture of a product. */
export const Thumbnail = ({ img, style = styles.thumbnail }: { img?: Pictures; style?: ImageStyle }) => (
  <Image
    accessibilityLabel=""
    source={img?.[0]?.linkimg || ImageAssets.Noimage}
    contentFit={img?.[0]?.linkimg ? 'cover' : 'contain'}
    style={style}
  />
);

type LineProps = {
  productName?: string;
  quantity?: Amount;
  price?: Amount;
  img?: Pictures;
  /**
   * Thickens the line with quantity and price, not the name.
   */
  isBold?: boolean;
  children?: ReactNode;
};

/** One product of an order. */
export const ProductLine = ({ productName, quantity, price, img, isBold, children }: LineProps) => (
  <View style={looks.row}>
    <Thumbnail img={img} />
    <View style={styles.texts}>
      <Text>{productName}</Text>
      <Text style={isBold && looks.bold}>
        SL: {quantity} | {formatCurrency(price)}
      </Text>
      {children}
    </View>
  </View>
);

/**
 * The stepper knows no bounds: both buttons stay live at any value, so the caller has to stop at
 * its lowest and highest quantity.
 */
type StepperProps = {
  /**
   * A string, so that the field can show text that is not yet a number while somebody types.
   */
  value: string;
  onLower: () => void;
  onRaise: () => void;
  /** Without it the quantity cannot be typed. */
  onType?: (text: string) => void;
};

export const Stepper = ({ value, onLower, onRaise, onType }: StepperProps) => (
  <View style={styles.stepper}>
    <IconPress label="Giảm số lượng" onPress={onLower}>
      <Picture name="minusIcon" size={22} />
    </IconPress>
    {onType ? (
      <TextInput
        aria-label="Nhập số lượng"
        placeholder="Nhập số lượng"
        keyboardType="numeric"
        value={value}
        onChangeText={onType}
        style={[styles.quantity, styles.typed]}
      />
    ) : (
      <Text style={styles.quantity}>{value}</Text>
    )}
    <IconPress label="Tăng số lượng" onPress={onRaise}>
      <Picture name="plusIcon" size={22} />
    </IconPress>
  </View>
);

type ActionProps = { title: string; onPress: () => void };

/**
 * The minimum height and width of 44 keep a very short title easy to hit.
 */
export const Link = ({ title, onPress }: ActionProps) => (
  <PressBase style={[looks.pressable, styles.link]} onPress={onPress}>
    <Text style={looks.link}>{title}</Text>
  </PressBase>
);

/** As wide as its row lets it be. */
export const YellowButton = (action: ActionProps) => (
  <PrimaryButton {...action} style={[looks.button, looks.yellow]} textStyle={looks.onLight} />
);

/**
 * Returns a fragment, so the parent must be a row. There the sum takes 1.5 parts and the button 1:
 * of 250 free points, 150 and 100.
 */
export const TotalFooter = ({ total, ...action }: ActionProps & { total: number }) => (
  <>
    <View style={styles.total}>
      <Text style={looks.note}>Tổng tiền:</Text>
      <Text style={styles.sum}>{formatCurrency(total)}</Text>
    </View>
    <PrimaryButton {...action} style={[looks.button, styles.dark]} />
  </>
);

/**
 * `onPress` belongs to the button and `onClose` to the sheet. Pressing the button does not call
 * `onClose`, so a caller that wants both must do both in `onPress`.
 */
type SuccessProps = ActionProps & { visible: boolean; text: string; onClose: () => void };

export const SuccessSheet = ({ visible, text, onClose, ...action }: SuccessProps) => (
  <ModalListLocation visible={visible} onClose={onClose} style={looks.sheet}>
    <View style={looks.middle}>
      <Animation source={success} size={120} loop={false} />
    </View>
    <Text style={styles.success}>{text}</Text>
    <View style={looks.row}>
      <YellowButton {...action} />
    </View>
  </ModalListLocation>
);

/**
 * May stand below the components because they read it only when they render, and so does the
 * default style of the thumbnail.
 */
const styles = StyleSheet.create({
  thumbnail: { width: 50, height: 50, borderRadius: 6 },
  texts: { flex: 1, gap: 2 },
  stepper: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: ColorPalette.borderColor,
    backgroundColor: ColorPalette.white,
  },
  quantity: { minWidth: 36, fontSize: 15, fontWeight: '600', textAlign: 'center' },
  typed: { width: 130, height: 44 },
  link: { minWidth: 44, alignItems: 'center' },
  total: { flex: 1.5, justifyContent: 'center' },
  sum: { fontSize: 18, fontWeight: '700', color: ColorPalette.secondary2 },
  dark: { backgroundColor: ColorPalette.Neutral_2_1 },
  success: { fontSize: 16, textAlign: 'center' },
});
