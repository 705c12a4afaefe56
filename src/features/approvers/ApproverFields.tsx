/*
 * Draws two linked pickers, one for an approval level and one for an employee, both driven by the
 * `ApproverChoice` object that the caller passes in. Each gives its options, texts and pick
 * handler to the common `Field`, which places an option list inside a sheet field. Picking a level
 * also empties the employee, so the second field then shows no value.
 */
import type { ApprovalLevel } from '@/api/tickets/tickets';
import { type Options } from '@/components/data/useOptions';
import { OptionList, type OptionListProps } from '@/components/sheets/OptionList';
import { SheetField, type SheetFieldProps } from '@/components/sheets/SheetField';
import { joined } from '@/utils/joined';
import { localize } from '@/utils/localize';
import type { ApproverChoice } from './useApproverChoice';

type LevelProps = { levels: Options<ApprovalLevel>; choice: ApproverChoice };

/**
 * The chosen row is found by id and not by object identity, so it stays marked when a reload
 * brings new objects.
 */
export const LevelField = ({ levels, choice }: LevelProps) => (
  <Field
    searchState={choice.searchState}
    label={localize('cappheduyet')}
    value={choice.level?.approval_level}
    {...choice.errorOf('level')}
    options={levels}
    textOf={(one) => one.approval_level}
    isChosen={(one) => one.approval_level_id === choice.level?.approval_level_id}
    onPick={choice.pickLevel}
  />
);

/**
 * A row joins the code with the name, while the closed field shows the name alone.
 */
export const ApproverField = ({ choice }: { choice: ApproverChoice }) => (
  <Field
    searchState={choice.searchState}
    label={localize('nhanvienpheduyet')}
    value={choice.employee?.full_name}
    {...choice.errorOf('employee')}
    options={choice.employees}
    textOf={(one) => joined(one.user_erp_code, one.full_name)}
    isChosen={(one) => one.id === choice.employee?.id}
    onPick={choice.setEmployee}
  />
);

/**
 * `onClose` is left out because `Field` supplies its own, made from the sheet's.
 */
type Props<Option> = Omit<OptionListProps<Option>, 'onClose'> &
  Pick<SheetFieldProps, 'label' | 'value' | 'isError' | 'textError'>;

/** Both lists share one search text. It outlasts a pick, and ends when a list is dismissed. */
const Field = <Option,>({ label, value, isError, textError, onPick, ...list }: Props<Option>) => (
  <SheetField look="bordered" {...{ label, value, isError, textError }}>
    {({ visible, onClose }) => (
      <OptionList
        {...list}
        visible={visible}
        title={label}
        search="Tìm kiếm"
        staysOpen
        onPick={(option) => {
          onPick(option);
          onClose();
        }}
        onClose={() => {
          // `searchState` is a pair from `useState`, so index 1 is its setter. The optional
          // chaining covers a list that was given no shared search.
          list.searchState?.[1]('');
          onClose();
        }}
      />
    )}
  </SheetField>
);
