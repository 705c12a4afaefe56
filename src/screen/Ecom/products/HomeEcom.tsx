/*
 * Lists the shop's products in two columns, with a name search, two filters and a sort order.
 * Filter, sort and the keyboard's search meet in one request object, and a change to it is what
 * brings a new list. There are two ways of asking: the filter together with the sort, or the name
 * alone. Choosing a filter or a sort, or coming back to the screen, returns to the first way.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';

import { fetchInfoOrgCode, type Organisation } from '@/api/common/organisations';
import { getCaseProductKNDB, ListProductItem } from '@/api/courier/shopProducts';
import { PagedList } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { useOptions, type Options } from '@/components/data/useOptions';
import { PressableTextField } from '@/components/fields/PressableTextField';
import { Screen } from '@/components/screen/Screen';
import { OptionList } from '@/components/sheets/OptionList';
import { ColorPalette } from '@/constants/tokens';
import { inAppMessages } from '@/platform/firebase';
import { isDeclined } from '@/utils/refusal';
import { FilterRow } from '../shared/FilterRow';
import { HeaderEcom } from '../shared/HeaderEcom';
import { looks } from '../shared/looks';
import { ProductCard } from './ProductCard';
import { SortMenu, sorts, type Sort } from './SortMenu';
import { useLoginReminder } from './useLoginReminder';

/**
 * Taken from the service call itself, so the filter can only hold fields that the request knows.
 */
type Filter = Parameters<typeof ListProductItem>[0];

/** What the branches offer. */
export default function HomeEcom() {
  const [text, setText] = useState('');
  const [filter, setFilter] = useState<Filter>({});
  // Must be one of the objects in sorts, not a copy, because the menu marks the chosen row by
  // identity.
  const [sort, setSort] = useState<Sort>(sorts[0]);
  /** The keyboard's search looks for the name alone, until the next filter or visit. */
  const [nameOnly, setNameOnly] = useState<string>();

  // The test is against undefined because an empty name is a search of its own. With the branch
  // 'A' and the first sort this gives orgCode 'A' and dateOrder '02'; after the keyboard's search
  // for 'abc' it gives productName 'abc' and nothing else.
  const asked = nameOnly === undefined ? { ...filter, ...sort.sent } : { productName: nameOnly };
  const { data, hasNone, ...list } = useLoad(ListProductItem, [asked], {
    silent: nameOnly !== undefined,
    isAnswer: isDeclined,
  });
  // The two services spell the field with their rows differently, Data here and data below, so
  // each needs its own picker.
  const branches = useOptions(fetchInfoOrgCode, [], ({ Data }) => Data);
  const categories = useOptions(getCaseProductKNDB, [], ({ data }) => data);

  useLoginReminder();
  // The callback has to stay the same between renders; a new one each time would run the effect
  // again and end a name search as soon as it began.
  useFocusEffect(
    useCallback(() => {
      setNameOnly(undefined);
      // A failure is dropped on purpose: the shop works without this, and an unhandled rejection
      // would help nobody.
      inAppMessages.suppress(true).catch(() => {});
    }, []),
  );

  // Fields given as undefined overwrite the old ones, which is how a choice is taken back: orgCode
  // undefined with an empty orgName clears the branch but leaves the category. The name search has
  // to end too, or the request would go on ignoring the filter.
  function narrow(changes: Filter) {
    setFilter({ ...filter, ...changes });
    setNameOnly(undefined);
  }

  // Asking for the same thing twice changes no state and so would fetch nothing, which is why the
  // header's handlers call reload when the text is already the one asked for. Leaving the field
  // searches only if its text differs from the name in the current request.
  return (
    <Screen
      background={ColorPalette.background}
      header={
        <HeaderEcom
          placeholder="Nhập tên sản phẩm"
          value={text}
          onChangeText={setText}
          onSubmit={() => (text === nameOnly ? list.reload() : setNameOnly(text))}
          onEndEditing={() => text !== (asked.productName ?? '') && setNameOnly(text)}
          onSearch={() =>
            nameOnly === undefined && text === filter.productName ? list.reload() : narrow({ productName: text })
          }
        />
      }
    >
      <FilterRow>
        <Choice
          label="Chi nhánh"
          title="Chọn chi nhánh"
          options={branches}
          code={filter.orgCode}
          onPick={(row) => narrow({ orgCode: row?.value, orgName: row?.name ?? '' })}
        />
        <Choice
          label="Danh mục"
          title="Chọn danh mục"
          options={categories}
          code={filter.productType}
          onPick={(row) => narrow({ productType: row?.value, productTypeName: row?.name ?? '' })}
        />
      </FilterRow>
      <PagedList
        list={{ ...list, items: (!hasNone && data?.Data?.listdata) || [] }}
        empty="Không tìm thấy sản phẩm"
        numColumns={2}
        initialNumToRender={4}
        columnWrapperStyle={styles.pair}
        contentContainerStyle={styles.grid}
        keyExtractor={({ value }) => value}
        renderItem={(product) => <ProductCard product={product} showsViews />}
      />
      <SortMenu
        value={sort}
        onPick={(picked) => {
          setSort(picked);
          // Without this a sort picked during a name search would show as chosen but have no
          // effect, since that request carries no order.
          setNameOnly(undefined);
        }}
      />
    </Screen>
  );
}

type ChoiceProps = {
  label: string;
  title: string;
  options: Options<Organisation>;
  code?: string;
  /** Without a row when the choice is taken back. */
  onPick: (row?: Organisation) => void;
};

/**
 * One filter field with the list that it opens. The parent keeps the chosen code; only whether the
 * list is open is kept here, so the two filters open independently.
 */
function Choice({ label, title, options, code, onPick }: ChoiceProps) {
  const [isOpen, setOpen] = useState(false);
  // Serves both the field, to find the name to show, and the list, to mark the row. Until the
  // options are there no name is found, even when a code is set.
  const isChosen = ({ value }: Organisation) => value === code;

  return (
    <>
      <PressableTextField
        label={label}
        placeholder={label}
        value={options.items.find(isChosen)?.name}
        numberOfLines={2}
        outlineColor={ColorPalette.black}
        style={looks.wide}
        onPress={() => setOpen(true)}
        onClear={() => onPick()}
      />
      <OptionList
        visible={isOpen}
        title={title}
        options={options}
        textOf={({ name }) => name}
        isChosen={isChosen}
        onPick={onPick}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

/**
 * The 84 at the bottom lets the last cards scroll clear of the sort button, which takes 16 + 56 =
 * 72 points from the lower edge.
 */
const styles = StyleSheet.create({
  grid: { flexGrow: 1, gap: 10, padding: 12, paddingBottom: 84 },
  pair: { gap: 10 },
});
