/*
 * Opens the shared partial delivery list for the QOV brand.
 */
import { PartialDeliveryList } from '@/features/partialDelivery/PartialDeliveryList';

export default function GH1PIndex() {
  return <PartialDeliveryList brand="QOV" />;
}
