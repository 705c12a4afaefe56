/*
 * Draws one product of the cart with its tick box, price, stepper and remove button. It keeps no
 * state: the tick and the quantity come in as props, and presses go back to the parent through the
 * callbacks.
 */
import { StyleSheet, View } from 'react-native';

import type { ShopProductRecord } from '@/api/courier/shopProducts';
import { IconPress } from '@/components/buttons/IconPress';
import { IconCheckboxOff } from '@/components/icons/IconCheckboxOff';
import { IconCheckboxOn } from '@/components/icons/IconCheckboxOn';
import { Picture } from '@/components/Picture';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { formatCurrency } from '@/utils/numbers';
import { looks } from '../shared/looks';
import { Stepper, Thumbnail } from '../shared/parts';

type Props = {
  product: ShopProductRecord;
  quantity: number;
  isSelected: boolean;
  onToggle: () => void;
  /**
   * Only the direction is reported. The parent adds it to the quantity and checks the limits, so a
   * press may leave the quantity unchanged.
   */
  onStep: (by: 1 | -1) => void;
  onRemove: () => void;
};

/**
 * The stepper is fed the quantity from the props as text, so a new number appears only after the
 * parent has passed it down.
 */
export function CartRow({ product, quantity, isSelected, onToggle, onStep, onRemove }: Props) {
  // The code stands in for a missing name. The result also labels the tick box and the remove
  // button, which tells the rows apart for screen readers.
  const name = product.productname ?? product.value;
  return (
    <Card style={styles.card}>
      <IconPress role="checkbox" label={name} checked={isSelected} onPress={onToggle}>
        {isSelected ? <IconCheckboxOn /> : <IconCheckboxOff />}
      </IconPress>
      <Thumbnail img={product.products} style={styles.picture} />
      <View style={styles.texts}>
        <Text>{name}</Text>
        <Text style={looks.bold}>{formatCurrency(product.giathanhly)}</Text>
        <Stepper value={String(quantity)} onLower={() => onStep(-1)} onRaise={() => onStep(1)} />
      </View>
      <IconPress label={`Xoá ${name}`} onPress={onRemove}>
        <Picture name="trash" size={22} />
      </IconPress>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 0, paddingHorizontal: 0 },
  picture: { width: 72, height: 72, borderRadius: 6 },
  texts: { flex: 1, gap: 4, paddingLeft: 10 },
});
