/*
 * Lets the user pick the province, district and ward of one address and type its house number and
 * street. The lists are loaded from the ids in the profile, and a pick changes those same ids,
 * which decides what is loaded next. The form calls usePlaces itself, because it also needs
 * hasNoWards when it checks an update.
 */
import { StyleSheet, View } from 'react-native';

import { fetchDistrictHRM, fetchProvinceHRM, fetchWardsHRM } from '@/api/hr/employees';
import { isEmpty, useOptions } from '@/components/data/useOptions';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { localize } from '@/utils/localize';
import { Choice, textField, type Editing, type Option } from './fields';
import { missingPlace, type AddressKind, type Profile } from './profile';

/** What an address can choose from. Each list belongs to the place above it, and falls with that. */
export function usePlaces(profile: Profile, kind: AddressKind) {
  const province_id = profile[`province_of_${kind}_id`];
  const district_id = profile[`district_of_${kind}_id`];
  const provinces = useOptions(fetchProvinceHRM, [], ({ data }) =>
    data?.map(({ id, province_name }) => ({ id, name: province_name })),
  );
  const districts = useOptions(fetchDistrictHRM, province_id ? [{ province_id }] : undefined, ({ data }) =>
    data?.map(({ id, district_name }) => ({ id, name: district_name })),
  );
  // After a new province is picked district_id is '', so this gets undefined in place of arguments
  // and the old district's wards are not asked for.
  const wards = useOptions(fetchWardsHRM, district_id ? [{ district_id }] : undefined, ({ data }) =>
    data?.map(({ id, ward_name }) => ({ id, name: ward_name })),
  );
  // In a district without wards none can be chosen, so missingPlace is told of it. The district
  // test keeps this false while none is picked.
  return { kind, provinces, districts, wards, hasNoWards: !!district_id && isEmpty(wards) };
}

const levels = ['province', 'district', 'ward'] as const;

/**
 * Name and id change together: 'ward_of_residence' gives ward_of_residence and
 * ward_of_residence_id.
 */
const placeFields = (field: string, { id, name }: Option) => ({ [field]: name, [`${field}_id`]: id });

export function Address({ places, ...editing }: Editing & { places: ReturnType<typeof usePlaces> }) {
  const { kind, provinces, districts, wards, hasNoWards } = places;
  const missing = editing.isMarked ? missingPlace(editing.profile, kind, hasNoWards) : undefined;

  const level = (depth: 0 | 1 | 2) => ({
    value: editing.profile[`${levels[depth]}_of_${kind}`],
    isError: missing === levels[depth],
    // The picked level gets the option and the levels under it are emptied, as they belonged to
    // the old place. With depth 1, slice leaves district and ward: index 0 takes the option, index
    // 1 the blank, and the province stays. The calls follow each other at once, so change must
    // merge into the newest state and not into this render's profile.
    onPick: (option: Option) =>
      levels
        .slice(depth)
        .forEach((name, below) =>
          editing.change(placeFields(`${name}_of_${kind}`, below ? { id: '', name: '' } : option)),
        ),
  });

  return (
    <>
      <Choice label={localize('tinh')} placeholder={localize('chontinh')} options={provinces} {...level(0)} />
      <Choice label={localize('quan')} placeholder={localize('chonquan')} options={districts} {...level(1)} />
      <Choice label={localize('phuongxa')} placeholder={localize('chonphuong')} options={wards} {...level(2)} />
      <View style={styles.row}>
        <LabelledInput
          label="Số nhà"
          placeholder="Nhập số nhà"
          style={styles.number}
          {...textField(editing, `house_number_${kind}`)}
        />
        <LabelledInput
          label="Tên đường"
          placeholder="Nhập tên đường"
          style={styles.street}
          {...textField(editing, `street_${kind}`)}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 10 }, number: { flex: 2 }, street: { flex: 3 } });
