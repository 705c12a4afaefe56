import type { StyleProp, ViewStyle } from 'react-native';

import { fixed, isEmpty, type Options } from '@/components/data/useOptions';
import type { OptionListProps } from '@/components/sheets/OptionList';
import { PickField } from '@/components/sheets/PickField';
import { districtsOf, wardsOf } from '@/constants/places/lookup';
import { ProvinceAreaCodes } from '@/constants/places/ProvinceAreaCodes';

type Place = { id: string | number; name: string };

export type Places = { province?: Place; district?: Place; ward?: Place };

type Level = keyof Places;

const fields: { level: Level; label: string; hint: string; search: string }[] = [
  { level: 'province', label: 'Tỉnh/thành', hint: 'Chọn tỉnh/thành', search: 'Nhập tỉnh/thành để tìm kiếm' },
  { level: 'district', label: 'Quận/huyện', hint: 'Chọn quận/huyện', search: 'Nhập quận/huyện để tìm kiếm' },
  { level: 'ward', label: 'Phường/xã', hint: 'Chọn phường/xã', search: 'Nhập phường/xã để tìm kiếm' },
];

export type PlaceLists = Record<Level, Options<Place>>;

type Props = Pick<OptionListProps<Place>, 'searchAs'> & {
  value: Places;
  onChange: (places: Places) => void;
  /** What there is to choose at each level, where a service knows its own places. */
  lists?: PlaceLists;
  /** For searches that last beyond an opening. */
  searchStates?: Record<Level, OptionListProps<Place>['searchState']>;
  /** The last level that is asked for, and the last one that has to be chosen. */
  upTo?: Level;
  neededUpTo?: Level;
  required?: boolean;
  /** Marks what is still missing. */
  isError?: boolean;
  textError?: string;
  editable?: boolean;
  /** Levels that can be read, not changed. */
  locked?: Level[];
  numberOfLines?: number;
  /** Applies to each field. */
  style?: StyleProp<ViewStyle>;
  look?: 'outlined' | 'bordered' | 'form';
};

/** Province, district and ward. Another province empties the district, another district empties the ward. */
export function PlaceFields({
  value,
  onChange,
  upTo = 'ward',
  lists = fromTables(value, upTo),
  searchStates,
  neededUpTo = upTo,
  required,
  isError,
  editable = true,
  locked = [],
  ...field
}: Props) {
  const last = fields.findIndex(({ level }) => level === upTo);
  const lastNeeded = fields.findIndex(({ level }) => level === neededUpTo);

  function change(index: number, place: Place) {
    const { level } = fields[index]!;
    if (isSame(place, value[level])) return;
    const above = fields.slice(0, index).map((parent) => [parent.level, value[parent.level]]);
    onChange({ ...Object.fromEntries(above), [level]: place });
  }

  return fields.slice(0, last + 1).map(({ level, label, hint, search }, index) => {
    const chosen = value[level];
    const options = lists[level];
    // Some districts have no wards.
    const isNeeded = index <= lastNeeded && (level !== 'ward' || !isEmpty(options) || !value.district);
    return (
      <PickField
        key={level}
        {...field}
        label={label}
        title={hint}
        placeholder={hint}
        value={chosen?.name}
        options={options}
        textOf={(place) => place.name}
        isChosen={(place) => isSame(place, chosen)}
        onPick={(place) => change(index, place)}
        search={search}
        searchState={searchStates?.[level]}
        required={required && isNeeded}
        isError={isError && !chosen && isNeeded}
        editable={editable && !locked.includes(level) && !isEmpty(options)}
      />
    );
  });
}

/** A stored record may hold as text the id that a list gives as a number. */
const isSame = (one?: Place, other?: Place) => String(one?.id) === String(other?.id);

/** A district's id and a ward's post code are those of bills. The long table of wards is read only where one is asked for. */
const fromTables = ({ province, district }: Places, upTo: Level): PlaceLists => ({
  province: fixed(ProvinceAreaCodes.map(({ areacode, name }) => ({ id: areacode, name }))),
  district: fixed(province ? districtsOf(String(province.id)) : []),
  ward: fixed(
    district && upTo === 'ward'
      ? wardsOf(String(district.id)).map(({ post_code, name }) => ({ id: post_code, name }))
      : [],
  ),
});
