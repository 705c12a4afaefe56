import { RetryButton } from '@/components/buttons/RetryButton';
import type { useLoad } from '@/components/data/useLoad';
import { PickField } from '@/components/sheets/PickField';

type Reason = { id: number | string; name: string };

type Props<Item> = {
  label: string;
  /** What `useLoad` has brought. */
  list: ReturnType<typeof useLoad<never, { data?: Item[] }>>;
  value?: Item;
  onPick: (reason: Item) => void;
  searchState: [text: string, setText: (text: string) => void];
  searchAs?: (text: string) => string;
  isError: boolean;
  textError?: string;
};

/** Chooses from a list that the service has. One that did not come can be asked for again. */
export function ReasonField<Item extends Reason>({ list, value, ...field }: Props<Item>) {
  const { data, error, isLoading, reload } = list;
  return (
    <PickField
      look="form"
      value={value?.name}
      numberOfLines={2}
      options={data?.data ?? []}
      textOf={({ name }) => name}
      isChosen={({ id }) => id === value?.id}
      search="Nhập lý do để tìm kiếm"
      isLoading={isLoading}
      footer={error && <RetryButton onPress={reload} />}
      {...field}
    />
  );
}
