import type { FieldProps } from '@/components/fields/FieldBase';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import type { Employee } from './useEmployee';

type Props = FieldProps & {
  employee: Employee;
  /** Stands before the name that was found. */
  nameLabel?: string;
};

/** A field for an employee's code, with their name below it. It asks when the editing ends. */
export function EmployeeField({ employee, nameLabel = localize('tennhanvien'), isError, ...field }: Props) {
  return (
    <>
      <OutlinedTextField
        label={localize('manhanvien')}
        placeholder={localize('nhapmanhanvien')}
        autoCapitalize="characters"
        autoCorrect={false}
        value={employee.code}
        onChangeText={employee.change}
        onEndEditing={() => void employee.look()}
        isError={isError || employee.isUnknown}
        textError={localize('khongtimthaynhanvien')}
        {...field}
      />
      <Text aria-live="polite" style={textStyle(15, 'medium', 500, ColorPalette.black)}>
        {nameLabel}: {employee.isLoading ? '…' : employee.record?.name}
      </Text>
    </>
  );
}
