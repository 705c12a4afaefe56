import type { Org } from '@/api/transport/masterData';
import { PickField } from '@/components/sheets/PickField';
import { useOrgs } from '@/store/useMasterData';

type Props = { org?: Org; onPick: (org: Org) => void; onClear?: () => void };

/** The branches are loaded when the field is first shown. */
export function BranchField({ org, ...field }: Props) {
  return (
    <PickField
      {...field}
      label="Chi nhánh"
      title="Chọn chi nhánh"
      search="Nhập để tìm kiếm"
      value={org?.name}
      options={useOrgs()}
      textOf={({ name }) => name}
      isChosen={({ value }) => value === org?.value}
    />
  );
}
