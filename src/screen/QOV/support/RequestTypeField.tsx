import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { getTicketsRequestType, type SupportRequestKind, type SupportRequestType } from '@/api/tickets/supportRequests';
import { RetryButton } from '@/components/buttons/RetryButton';
import { useLoad } from '@/components/data/useLoad';
import { OptionList, type OptionListProps } from '@/components/sheets/OptionList';
import { PickField } from '@/components/sheets/PickField';
import type { SheetFieldProps } from '@/components/sheets/SheetField';

export const nameOf = (type?: SupportRequestType) => type?.name || type?.value || '';

export const useRequestTypes = () => useLoad(getTicketsRequestType, [{ source: 'ORVI' }], { silent: true });

type Props = SheetFieldProps &
  Pick<OptionListProps<never>, 'searchState'> & {
    types: ReturnType<typeof useRequestTypes>;
    typeId?: Id;
    kindId?: Id;
    onType?: (type: SupportRequestType) => void;
    onKind: (kind: SupportRequestKind) => void;
  };

/** What a support request is about, in two steps: a type, then one of its kinds. */
export function RequestTypeField({ types, typeId, kindId, onType, onKind, searchState, ...field }: Props) {
  const [opened, setOpened] = useState<SupportRequestType>();
  const list = { title: 'Chọn loại', search: 'Nhập để tìm kiếm', searchState, textOf: nameOf };

  return (
    <>
      <PickField
        {...field}
        {...list}
        options={types.data?.data ?? []}
        isLoading={types.isLoading}
        footer={types.retry && <RetryButton onPress={types.retry} />}
        isChosen={({ id }) => id === typeId}
        onPick={(type) => {
          onType?.(type);
          setOpened(type);
        }}
      />
      <OptionList<SupportRequestKind>
        {...list}
        visible={!!opened}
        options={opened?.details ?? []}
        isChosen={({ id }) => id === kindId}
        onPick={onKind}
        onClose={() => setOpened(undefined)}
      />
    </>
  );
}
