/*
 * Draws the app's icons in a wrapping grid, each above its name. Two sources are shown one after
 * the other: the SVG components gathered here by hand, and the entries of the ICONS table, which
 * appear without being listed. Both go through Entry, which supplies the cell, the optional dark
 * backing and the label. The two groups take different props, fill for the first and size with
 * color for the second, so they are mapped separately.
 */
import type { ComponentType, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';

import { AvatarIcon } from '@/components/icons/AvatarIcon';
import { ChevronDownIcon } from '@/components/icons/ChevronDownIcon';
import { ChevronRightIcon } from '@/components/icons/ChevronRightIcon';
import { ChevronRightSmallIcon } from '@/components/icons/ChevronRightSmallIcon';
import { CustomiseIcon } from '@/components/icons/CustomiseIcon';
import { DropdownChevronIcon } from '@/components/icons/DropdownChevronIcon';
import { ExpressAvatarIcon } from '@/components/icons/ExpressAvatarIcon';
import { IconAddPhoto } from '@/components/icons/IconAddPhoto';
import { IconArrowRight } from '@/components/icons/IconArrowRight';
import { IconBack } from '@/components/icons/IconBack';
import { IconCalendarSmall } from '@/components/icons/IconCalendarSmall';
import { IconChatBlue } from '@/components/icons/IconChatBlue';
import { IconChatYellow } from '@/components/icons/IconChatYellow';
import { IconCheckboxOff } from '@/components/icons/IconCheckboxOff';
import { IconCheckboxOn } from '@/components/icons/IconCheckboxOn';
import { IconClearInput } from '@/components/icons/IconClearInput';
import { IconClearSearch } from '@/components/icons/IconClearSearch';
import { IconDeleteRed } from '@/components/icons/IconDeleteRed';
import { IconDropdownSmall } from '@/components/icons/IconDropdownSmall';
import { IconEmptyBox } from '@/components/icons/IconEmptyBox';
import { IconFlashlight } from '@/components/icons/IconFlashlight';
import { IconLocationPin } from '@/components/icons/IconLocationPin';
import { IconNotificationBlue } from '@/components/icons/IconNotificationBlue';
import { IconOdo } from '@/components/icons/IconOdo';
import { IconPhotoGreen } from '@/components/icons/IconPhotoGreen';
import { IconPriorityHigh } from '@/components/icons/IconPriorityHigh';
import { IconPriorityLow } from '@/components/icons/IconPriorityLow';
import { IconPriorityMedium } from '@/components/icons/IconPriorityMedium';
import { IconRadioOff } from '@/components/icons/IconRadioOff';
import { IconRadioOn } from '@/components/icons/IconRadioOn';
import { ICONS } from '@/components/icons/ICONS';
import { IconScanBlue } from '@/components/icons/IconScanBlue';
import { IconScanYellow } from '@/components/icons/IconScanYellow';
import { IconSearch } from '@/components/icons/IconSearch';
import { IconSearchBlue } from '@/components/icons/IconSearchBlue';
import { IconSearchYellow } from '@/components/icons/IconSearchYellow';
import { IconUploadPhoto } from '@/components/icons/IconUploadPhoto';
import { IconWarning } from '@/components/icons/IconWarning';
import { IssueAlertIcon } from '@/components/icons/IssueAlertIcon';
import { MapPinSmallIcon } from '@/components/icons/MapPinSmallIcon';
import { OptionSelectedIcon } from '@/components/icons/OptionSelectedIcon';
import { PhoneIcon } from '@/components/icons/PhoneIcon';
import { Text } from '@/components/text';
import { ColorPalette, COLORS } from '@/constants/tokens';

/**
 * Shorthand properties make each key the import's name. That key becomes the label and is also
 * what the dark list is matched against, so renaming an icon listed there means changing both
 * places. A new icon has to be imported and added here before it shows.
 */
const icons: Record<string, ComponentType<SvgProps>> = {
  AvatarIcon,
  ChevronDownIcon,
  ChevronRightIcon,
  ChevronRightSmallIcon,
  CustomiseIcon,
  DropdownChevronIcon,
  ExpressAvatarIcon,
  IconAddPhoto,
  IconArrowRight,
  IconBack,
  IconCalendarSmall,
  IconChatBlue,
  IconChatYellow,
  IconCheckboxOff,
  IconCheckboxOn,
  IconClearInput,
  IconClearSearch,
  IconDeleteRed,
  IconDropdownSmall,
  IconEmptyBox,
  IconFlashlight,
  IconLocationPin,
  IconNotificationBlue,
  IconOdo,
  IconPhotoGreen,
  IconPriorityHigh,
  IconPriorityLow,
  IconPriorityMedium,
  IconRadioOff,
  IconRadioOn,
  IconScanBlue,
  IconScanYellow,
  IconSearch,
  IconSearchBlue,
  IconSearchYellow,
  IconUploadPhoto,
  IconWarning,
  IssueAlertIcon,
  MapPinSmallIcon,
  OptionSelectedIcon,
  PhoneIcon,
};

/** White ones would not show on a white page. */
const dark = ['IconFlashlight', 'IssueAlertIcon'];

/**
 * Labels in the first group are made from the key: the first 'Icon' is removed, then a space goes
 * before each capital that is not at the start of a word. IconArrowRight becomes ArrowRight and
 * then Arrow Right; ChevronDownIcon becomes Chevron Down. The dark test uses the full key, so the
 * list must say IconFlashlight and not Flashlight. ICONS entries keep their key unchanged after a
 * prefix, which shows how to refer to them in code.
 */
export default function Icons() {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {Object.entries(icons).map(([name, Icon]) => (
        <Entry key={name} name={name.replace('Icon', '').replace(/\B[A-Z]/g, ' $&')} dark={dark.includes(name)}>
          <Icon fill="black" />
        </Entry>
      ))}
      {Object.entries(ICONS).map(([name, Icon]) => (
        <Entry key={name} name={`ICONS.${name}`}>
          <Icon size={20} color={COLORS.primary} />
        </Entry>
      ))}
    </ScrollView>
  );
}

/**
 * One cell of the grid. The dark parameter is a boolean and hides the module's list of the same
 * name inside this function. When it is false or left out, the style array holds a falsy value,
 * which React Native skips, so the icon stays on the page's white.
 */
function Entry({ name, dark, children }: { name: string; dark?: boolean; children: ReactNode }) {
  return (
    <View style={styles.entry}>
      <View style={[styles.icon, dark && styles.dark]}>{children}</View>
      <Text style={styles.name}>{name}</Text>
    </View>
  );
}

/**
 * A width of 25% puts four cells on each line. The minimum box of 44 by 44 centres small icons and
 * keeps labels level along a line; an icon larger than that stretches its box and pushes its own
 * label down.
 */
const styles = StyleSheet.create({
  page: { flexDirection: 'row', flexWrap: 'wrap', padding: 8, backgroundColor: ColorPalette.trueWhite },
  entry: { width: '25%', alignItems: 'center', paddingVertical: 8 },
  icon: { minHeight: 44, minWidth: 44, alignItems: 'center', justifyContent: 'center' },
  dark: { backgroundColor: ColorPalette.dark },
  name: { fontSize: 11, textAlign: 'center' },
});
