/*
 * Fits the shared picker to a list of reasons: the name is what people read and search, and the id
 * is what tells one reason from another, so a reason that was loaded anew as another object is
 * still marked as chosen.
 */
import { type Options } from '@/components/data/useOptions';
import { PickField } from '@/components/sheets/PickField';

type Reason = { id: number | string; name: string };

type Props<Item> = {
  label: string;
  options: Options<Item>;
  value?: Item;
  onPick: (reason: Item) => void;
  searchState: [text: string, setText: (text: string) => void];
  searchAs?: (text: string) => string;
  isError: boolean;
  textError?: string;
};

/** Chooses from a list that the service has. */
export function ReasonField<Item extends Reason>({ value, ...field }: Props<Item>) {
  return (
    <PickField
      look="form"
      value={value?.name}
      numberOfLines={2}
      textOf={({ name }) => name}
      isChosen={({ id }) => id === value?.id}
      search="Nhập lý do để tìm kiếm"
      {...field}
    />
  );
}
