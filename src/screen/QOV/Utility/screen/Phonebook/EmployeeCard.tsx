/*
 * Draws one employee of the phone book as a card with picture, name, position, ways to get in
 * touch and a few facts. The employee comes in as a prop, and the card's own state is just whether
 * the picture is open at full size. A press on the picture mounts the PhotoViewer, and closing it
 * unmounts it again. Phone and mail go through Contact, which decides whether there is anything to
 * press.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PhoneBookEmployee } from '@/api/hr/phoneBook';
import { PressBase } from '@/components/buttons/PressBase';
import { Feather } from '@/components/icons/Feather';
import { PhotoViewer } from '@/components/photos/PhotoViewer';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { baseUrls } from '@/constants/settings';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { call, openLink } from '@/platform/links';
import defaultAvatar from './Avatar.png';

/**
 * The rows that InfoRows draws under the contacts, in this order.
 */
const facts: InfoRow<PhoneBookEmployee>[] = [
  { label: 'Vai trò:', value: (employee) => employee.position_name },
  { label: 'Bưu cục:', value: (employee) => employee.post_office_name },
  { label: 'Chi nhánh:', value: (employee) => employee.org_name },
];

export function EmployeeCard({ employee }: { employee: PhoneBookEmployee }) {
  // The empty default keeps the word undefined out of the label of the picture's button.
  const { full_name = '', position_name, phone, email } = employee;
  // The stored avatar is a path that needs the CDN's base in front. Without one the value stays
  // falsy, so the card shows an icon and the viewer falls back to defaultAvatar.
  const avatar = employee.avatar && baseUrls.baseUrlCDN + employee.avatar;
  const [isViewing, setViewing] = useState(false);

  // In the mail link the parts around the @ are encoded one by one, because encoding the whole
  // would turn the @ into %40; a plus sign becomes %2B.
  return (
    <Card>
      <View style={styles.row}>
        <PressBase label={`Xem ảnh ${full_name}`} style={styles.avatar} onPress={() => setViewing(true)}>
          {avatar ? (
            <Image accessibilityLabel="" source={avatar} style={StyleSheet.absoluteFill} />
          ) : (
            <Feather name="user" size={28} color="white" />
          )}
        </PressBase>
        <View style={styles.names}>
          <Text style={textStyle(16, 'semibold', 600, ColorPalette.title)}>{full_name}</Text>
          {!!position_name && <Text style={styles.badge}>{position_name}</Text>}
        </View>
      </View>
      <View>
        <Contact icon="phone" text={phone} missing="Không có SĐT" onPress={() => call(phone)} />
        <Contact
          icon="mail"
          text={email}
          missing="Không có email"
          onPress={() => openLink(`mailto:${email?.split('@').map(encodeURIComponent).join('@')}`)}
        />
      </View>
      <InfoRows item={employee} rows={facts} missing="N/A" />
      {isViewing && <PhotoViewer photos={[avatar || defaultAvatar]} onClose={() => setViewing(false)} />}
    </Card>
  );
}

type ContactProps = { icon: 'phone' | 'mail'; text?: string; missing: string; onPress: () => void };

/**
 * Without a text the row is disabled and shows the missing text in the secondary colour. The
 * handlers above count on this: they would otherwise call an undefined phone or open a link to an
 * undefined mail address.
 */
const Contact = ({ icon, text, missing, onPress }: ContactProps) => (
  <PressBase disabled={!text} style={styles.row} onPress={onPress}>
    <Feather name={icon} size={18} color={ColorPalette.blueText} />
    <Text style={[styles.contact, { color: text ? ColorPalette.blueText : ColorPalette.secondaryText }]}>
      {text || missing}
    </Text>
  </PressBase>
);

/**
 * Both the head of the card and the contact rows use row, whose minHeight of 44 keeps a short
 * contact line high enough to press.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  avatar: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    overflow: 'hidden',
    backgroundColor: '#1cb0f6',
  },
  names: { flex: 1, alignItems: 'flex-start', gap: 4 },
  contact: { ...textStyle(14, 'medium', 500), flex: 1 }, // a long address has more lines
  badge: {
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 8,
    fontSize: 12,
    color: ColorPalette.qox,
    backgroundColor: ColorPalette.infoBackground,
  },
});
