/*
 * Shows the empty state slightly narrower than the screen, leaving room beside it.
 */
import { deviceWidth, responsiveWidth } from '@/constants/tokens';
import { EmptyState } from './EmptyState';

export function EmptyDataView({ title }: { title?: string }) {
  return <EmptyState title={title} width={deviceWidth() - responsiveWidth(20)} />;
}
