/*
 * Opens the shared money bag list for the QOV brand.
 */
import { MoneyBags } from '@/features/bags/MoneyBags';

export default function ListBags() {
  return <MoneyBags brand="QOV" />;
}
