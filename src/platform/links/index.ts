import { Linking, Platform } from 'react-native';

import { showErrorMessage } from '@/utils/messages';

export const isWebAddress = (address = '') => /^https?:\/\//i.test(address);

/** What a text from outside leads to: a web page, a phone number or a mail address. Nothing else is opened. */
export function openLink(address: string, onFailure = () => {}) {
  if (isWebAddress(address) || /^(tel|mailto):/i.test(address)) Linking.openURL(address).catch(onFailure);
  else onFailure();
}

/** Opens a web page outside the app, or says that it can't. Android denies that it could, when it is asked first. */
export async function openWebPage(address = '') {
  const refuse = () => showErrorMessage(`Không hỗ trợ truy cập: ${address}`);
  if (isWebAddress(address)) await Linking.openURL(address).catch(refuse);
  else refuse();
}

/** Opens the dialler. Numbers from outside may hold blanks, dots and more. */
export function call(phone?: string | number | null) {
  const number = String(phone ?? '').replace(/[^\d+]/g, '');
  if (number) openLink(`tel:${number}`);
  else showErrorMessage('Không có số điện thoại');
}

/** Opens the phone's maps with the way to an address. */
export function openDirections(address: string) {
  const place = encodeURIComponent(address);
  const link = Platform.select({
    android: `geo:0,0?q=${place}`,
    ios: `maps://?daddr=${place}`,
    default: `https://www.google.com/maps/dir/?api=1&destination=${place}`,
  });
  Linking.openURL(link).catch(() => showErrorMessage('Không mở được bản đồ'));
}
