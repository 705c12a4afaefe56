import { HeaderButton } from '@/components/headers/HeaderButton';
import { HeaderFilterDriver } from '@/components/headers/HeaderFilterDriver';
import { useHeaderSearch } from '@/components/headers/useHeaderSearch';

/** The search shows what is typed; samples are not narrowed by it. */
export function SearchHeader({ title, onFilter }: { title: string; onFilter: () => void }) {
  const { header } = useHeaderSearch('Mã nhân viên, tên tài xế, SĐT');
  return <HeaderFilterDriver {...header} title={title} right={<HeaderButton icon="filter" onPress={onFilter} />} />;
}
