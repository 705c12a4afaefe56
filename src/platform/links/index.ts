import { Linking } from 'react-native';

export const isWebAddress = (address = '') => /^https?:\/\//i.test(address);

/** What a text from outside leads to: a web page, a phone number or a mail address. Nothing else is opened. */
export function openLink(address: string) {
  if (isWebAddress(address) || /^(tel|mailto):/i.test(address)) Linking.openURL(address).catch(() => {});
}

/** Opens the dialler. Numbers from outside may hold blanks, dots and more. */
export const call = (phone = '') => openLink(`tel:${phone.replace(/[^\d+]/g, '')}`);
