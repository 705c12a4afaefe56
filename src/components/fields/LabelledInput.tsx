import type { ReactNode } from 'react';

import { FieldBase, type FieldProps } from './FieldBase';

type Props = FieldProps & { leading?: ReactNode; trailing?: ReactNode; clearMark?: ReactNode };

/** An error without a text does not show here. */
export function LabelledInput({ isError, ...field }: Props) {
  return <FieldBase look="form" isError={isError && !!field.textError} {...field} />;
}
