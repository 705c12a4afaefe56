/*
 * Turns the stored menu into blocks of tiles, one block per group and one tile per entry. A press
 * looks for the entry's path among the app's screens and either goes there or opens a sheet saying
 * that the feature is still being built. The menu is read from local storage, so the page has no
 * loads to hand to `HomeFrame`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CrmLogin } from '@/api/common/logins';
import { PagedList } from '@/components/data/PagedList';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Picture } from '@/components/Picture';
import { TileBase } from '@/components/rows/TileBase';
import { ModalizeBottom } from '@/components/sheets/ModalizeBottom';
import { Text } from '@/components/text';
import { ScreenNames } from '@/constants/ScreenNames';
import { CRM_MENU } from '@/constants/storageKeys';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useStoredString } from '@/platform/keyValue';
import { parseList } from '@/utils/json';
import type { IconName } from '../figures/blocks';
import { Block } from '../shared/Block';
import { FooterButton } from '../shared/FooterButton';
import { nothingFound } from '../shared/texts';
import { HomeFrame } from './HomeFrame';

/**
 * Keyed by an entry's `route`, which just picks the picture; where a press leads is decided by
 * `mobile_path`. A route that is not listed gets the "apps" icon, so a new entry in the menu still
 * has a tile.
 */
const icons: Record<string, IconName> = {
  'contract-pending': 'file-clock-outline',
  'contract-refused': 'file-cancel-outline',
  'my-poten-customer': 'account-heart-outline',
  company: 'domain',
  'contract-expire': 'timer-sand',
  'appointment-management': 'calendar-clock',
  'call-management': 'phone-log-outline',
  ticket: 'ticket-outline',
  'operating-problem': 'alert-outline',
  employee: 'badge-account-outline',
  'security-group': 'shield-account-outline',
  'acl-role': 'account-key-outline',
  'potential-customers': 'account-star-outline',
  'referred-customer': 'account-arrow-right-outline',
  'customer-by-employee': 'account-supervisor-outline',
  'customers-do-not-generate-revenue': 'cash-off',
};

/** The menu that the service gave at the login. */
export function MenuPage() {
  // A text, which `parseList` turns into the groups while rendering. A group without `children` is
  // drawn as a title with no tiles.
  const [stored] = useStoredString(CRM_MENU);
  // True while the sheet is open. Both the sheet's own closing and its button go through `close`.
  const [isExcusing, setExcusing] = useState(false);
  const close = () => setExcusing(false);

  function open(path: string) {
    // The path comes from data, so it is compared with the known screen names before use. This
    // also gives `navigate` a value of the type it expects instead of any string.
    const route = Object.values(ScreenNames).find((name) => name === path);
    // A path that matches no screen, including an empty or missing one, ends in the sheet rather
    // than in a navigation to an unknown name.
    if (route) navigate(route);
    else setExcusing(true);
  }

  // The list is complete from the start, hence the fixed `isLoading: false`. The sheet stands
  // beside the list rather than in a tile, so one sheet serves all entries.
  return (
    <HomeFrame title="Tác vụ">
      <PagedList
        list={{ items: parseList<CrmLogin['menu'][number]>(stored), isLoading: false }}
        empty={nothingFound}
        contentContainerStyle={styles.groups}
        renderItem={(group) => (
          <Block title={group.funct_name}>
            <View style={styles.tiles}>
              {group.children?.map((entry, index) => (
                <TileBase
                  key={index}
                  title={entry.funct_name}
                  picture={
                    <MaterialCommunityIcons
                      name={icons[entry.route] ?? 'apps'}
                      size={38}
                      color={ColorPalette.salesBlue}
                    />
                  }
                  onPress={() => open(entry.mobile_path)}
                />
              ))}
            </View>
          </Block>
        )}
      />
      <ModalizeBottom visible={isExcusing} label="Tính năng đang được phát triển" onClose={close}>
        <Picture name="comingsoon" size={96} style={styles.picture} />
        <Text style={styles.excuse}>Tính năng đang được phát triển. Vui lòng quay lại sau</Text>
        <View style={styles.button}>
          <FooterButton text="Đóng" onPress={close} />
        </View>
      </ModalizeBottom>
    </HomeFrame>
  );
}

/**
 * `flexGrow` lets the list's content fill the page even when it is short, while `flexWrap` moves
 * tiles that do not fit to the next line.
 */
const styles = StyleSheet.create({
  groups: { flexGrow: 1 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  picture: { alignSelf: 'center', marginTop: 10 },
  excuse: { marginVertical: 16, textAlign: 'center' },
  button: { flexDirection: 'row' },
});
