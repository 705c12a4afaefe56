/*
 * Shows the shared money bag list under the QOX brand.
 */
import { MoneyBags } from '@/features/bags/MoneyBags';

export default function ListBagsQOX() {
  return <MoneyBags brand="QOX" />;
}
