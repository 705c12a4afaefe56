/*
 * Shows the bills of one bag under the QOV brand, with the bag taken from the route parameters.
 */
import { MoneyBagBills } from '@/features/bags/MoneyBags';
import type { ScreenProps } from '@/navigation/params';

export default function DetailsListBags({ route }: ScreenProps<'DetailsListBags'>) {
  return <MoneyBagBills brand="QOV" bag={route.params.data} />;
}
