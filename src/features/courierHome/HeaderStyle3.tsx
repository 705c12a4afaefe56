/*
 * Puts together the top of the courier's home: the menu button, the courier's name with a list of
 * roles, and buttons for search, scanning and notifications. The courier comes from the store and
 * `rolesOf` turns it into the roles that `RoleChooser` offers. A choice goes two ways, into local
 * state for the mark on the screen and into storage, and nothing here reads the stored one back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import { HeaderBase } from '@/components/headers/HeaderBase';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { IconDropdownSmall } from '@/components/icons/IconDropdownSmall';
import { Popover } from '@/components/overlay/Popover';
import { Text } from '@/components/text';
import { QOV_ROLE_ACTIVE } from '@/constants/storageKeys';
import { ColorPalette, FONTS, responsiveWidth, textStyle } from '@/constants/tokens';
import { navigate, openDrawer } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { rolesOf, useCourier, type CourierRole } from '@/store/useCourier';

/** The courier's home: who is signed in, the role to act in, and the ways to everything else. */
export function HeaderStyle3() {
  // There may be no courier, hence the `?.` on the name; `rolesOf` is called with the missing
  // value too.
  const courier = useCourier();

  return (
    <HeaderBase
      look="card"
      left={<HeaderButton icon="menu" onPress={openDrawer} />}
      middle={<RoleChooser name={courier?.PartnerName} roles={rolesOf(courier)} />}
      right={
        <View style={styles.actions}>
          <HeaderButton icon="search" onPress={() => navigate('SearchAppQOV')} />
          <HeaderButton icon="maximize" onPress={() => navigate('FindBill', { screen: 'FindBill' })} />
          <HeaderButton icon="bell" onPress={() => navigate('NotiIndex')} />
        </View>
      }
    />
  );
}

/**
 * An empty list of roles is a normal case: the popover then says that no rights have been given.
 */
type ChooserProps = { name?: string; roles: CourierRole[] };

/** No role is marked before the user has chosen one here, whatever was chosen at an earlier visit. */
function RoleChooser({ name, roles }: ChooserProps) {
  // The id is kept and not the role itself, so the mark stays right when a later render brings new
  // role objects.
  const [chosen, setChosen] = useState<number>();

  // One id is held at a time, so choosing a role takes the mark from the one before. Pressing the
  // marked role again stores the same id: a choice can be replaced here, but not undone.
  function choose({ roleID }: CourierRole) {
    setChosen(roleID);
    storage.set(QOV_ROLE_ACTIVE, roleID);
  }

  // The name and the chip together are the anchor. A long name is cut to one line, so that it
  // cannot make the header taller.
  return (
    <Popover
      anchorStyle={styles.anchor}
      anchor={
        <>
          <Text numberOfLines={1} style={FONTS.h6}>
            {name}
          </Text>
          <View style={styles.chip}>
            <Text style={styles.chipText}>Xem quyền</Text>
            <IconDropdownSmall />
          </View>
        </>
      }
      style={styles.roles}
    >
      {roles.length === 0 && <Text>Chưa được phân quyền</Text>}
      {roles.map((role) => (
        <LabelledCheckbox
          key={role.roleID}
          label={role.roleName}
          labelStyle={styles.role}
          style={styles.row}
          checked={role.roleID === chosen}
          onPress={() => choose(role)}
        />
      ))}
    </Popover>
  );
}

/**
 * `alignSelf` keeps the chip from stretching to the width of the name above it, and `minWidth`
 * keeps it from getting too narrow. `row-reverse` swaps the order of the checkbox and its label.
 */
const styles = StyleSheet.create({
  anchor: { minHeight: 44, justifyContent: 'center', gap: 2, paddingVertical: 5 },
  actions: { flexDirection: 'row' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'flex-start',
    gap: 6,
    minWidth: responsiveWidth(100),
    paddingHorizontal: 10,
    borderRadius: responsiveWidth(16),
    backgroundColor: ColorPalette.Primary_Color_2_3,
  },
  chipText: { fontSize: 14, color: ColorPalette.black },
  roles: { width: responsiveWidth(250), padding: responsiveWidth(10) },
  row: { flexDirection: 'row-reverse', justifyContent: 'space-between' },
  role: textStyle(14, 'regular', 400, ColorPalette.black),
});
