/*
 * Offers the types of support request in one list and, once a type is picked, its kinds in a
 * second one. The picked type is held in state only to open that second list; the choice itself
 * belongs to the caller, who receives it through the callbacks.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { getTicketsRequestType, type SupportRequestKind, type SupportRequestType } from '@/api/tickets/supportRequests';
import { fixed, useOptions } from '@/components/data/useOptions';
import { OptionList, type OptionListProps } from '@/components/sheets/OptionList';
import { PickField } from '@/components/sheets/PickField';
import type { SheetFieldProps } from '@/components/sheets/SheetField';

/**
 * Falls back from the name to the value, also when the name is an empty string, and to empty text
 * without a type.
 */
export const nameOf = (type?: SupportRequestType) => type?.name || type?.value || '';

export const useRequestTypes = () => useOptions(getTicketsRequestType, [{ source: 'ORVI' }], ({ data }) => data);

type Props = SheetFieldProps &
  Pick<OptionListProps<never>, 'searchState'> & {
    /**
     * Taken from the hook, so the prop follows whatever useRequestTypes returns.
     */
    types: ReturnType<typeof useRequestTypes>;
    typeId?: Id;
    kindId?: Id;
    onType?: (type: SupportRequestType) => void;
    onKind: (kind: SupportRequestKind) => void;
  };

/** What a support request is about, in two steps: a type, then one of its kinds. */
export function RequestTypeField({ types, typeId, kindId, onType, onKind, searchState, ...field }: Props) {
  // Both the switch and the content of the second list: it is visible while a type is held, and
  // closing it clears the type.
  const [opened, setOpened] = useState<SupportRequestType>();
  // Both lists get the same searchState, so a caller who passes one shares its text between types
  // and kinds.
  const list = { title: 'Chọn loại', search: 'Nhập để tìm kiếm', searchState, textOf: nameOf };

  return (
    <>
      <PickField
        {...field}
        {...list}
        options={types}
        isChosen={({ id }) => id === typeId}
        onPick={(type) => {
          // Optional: a caller who needs only the kind leaves it out, and the second list opens
          // all the same.
          onType?.(type);
          setOpened(type);
        }}
      />
      <OptionList<SupportRequestKind>
        {...list}
        visible={!!opened}
        options={fixed(opened?.details ?? [])}
        isChosen={({ id }) => id === kindId}
        onPick={onKind}
        onClose={() => setOpened(undefined)}
      />
    </>
  );
}
