import type { ApprovalLevel } from '@/api/tickets/tickets';
import { PickField } from '@/components/sheets/PickField';
import { joined } from '@/utils/joined';
import { localize } from '@/utils/localize';
import type { ApproverChoice } from './useApproverChoice';

const field = { look: 'bordered', search: 'Tìm kiếm' } as const;

export const LevelField = ({ levels, choice }: { levels: ApprovalLevel[]; choice: ApproverChoice }) => (
  <PickField
    {...field}
    searchState={choice.searchState}
    label={localize('cappheduyet')}
    value={choice.level?.approval_level}
    options={levels}
    textOf={(one) => one.approval_level}
    isChosen={(one) => one.approval_level_id === choice.level?.approval_level_id}
    onPick={choice.pickLevel}
  />
);

export const ApproverField = ({ choice }: { choice: ApproverChoice }) => (
  <PickField
    {...field}
    searchState={choice.searchState}
    label={localize('nhanvienpheduyet')}
    value={choice.employee?.full_name}
    options={choice.employees}
    isLoading={choice.isLoading}
    textOf={(one) => joined(one.user_erp_code, one.full_name)}
    isChosen={(one) => one.id === choice.employee?.id}
    onPick={choice.setEmployee}
  />
);
