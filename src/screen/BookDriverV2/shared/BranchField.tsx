import type { Org } from '@/api/transport/masterData';
import type { OptionListProps } from '@/components/sheets/OptionList';
import { PickField } from '@/components/sheets/PickField';
import { useOrgs } from './masterData';

type Props = {
  org?: Org;
  onPick: (org: Org) => void;
  onClear?: () => void;
  title?: string;
  isError?: boolean;
  editable?: boolean;
  /** Also those that the user does not belong to. */ isAll?: true;
} & Pick<OptionListProps<Org>, 'search' | 'searchState'>;

/** The branches are loaded when the field is first shown. */
export function BranchField({ org, title = 'Chọn chi nhánh', isAll, ...field }: Props) {
  return (
    <PickField
      label="Chi nhánh"
      title={title}
      search="Nhập để tìm kiếm"
      {...field}
      value={org?.name}
      options={useOrgs(isAll && { isAll })}
      textOf={({ name }) => name}
      isChosen={({ value }) => value === org?.value}
    />
  );
}
