/*
 * Shows the shared partial delivery list for QOX, opened at the tab that the route names, if any.
 */
import { PartialDeliveryList } from '@/features/partialDelivery/PartialDeliveryList';
import type { ScreenProps } from '@/navigation/params';

export default function GH1PIndexQOX({ route: { params } }: ScreenProps<'GH1PIndexQOX'>) {
  return <PartialDeliveryList brand="QOX" firstTab={params?.tab} />;
}
