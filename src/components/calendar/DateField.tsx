import type { ComponentProps } from 'react';

import { SheetField } from '@/components/sheets/SheetField';

/** A field with the calendar that it opens: `{(sheet) => <DaySheet {...sheet} value={day} onPick={setDay} />}`. */
export function DateField(field: ComponentProps<typeof SheetField>) {
  return <SheetField iconRight="calendar" {...field} />;
}
