/*
 * Takes the bag from the route's `databill` and shows its bills under the QOX brand.
 */
import { MoneyBagBills } from '@/features/bags/MoneyBags';
import type { ScreenProps } from '@/navigation/params';

export default function DetailsBagQOX({ route }: ScreenProps<'DetailsBagQOX'>) {
  return <MoneyBagBills brand="QOX" bag={route.params.databill} />;
}
