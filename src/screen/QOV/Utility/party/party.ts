import type { PartyGuestRecord } from '@/api/courier/party';
import { joined } from '@/utils/joined';

/** What the receptionist reads of a scanned code. */
export function statusOf(guest?: PartyGuestRecord) {
  if (!guest) return 'Nhân viên không có trong danh sách đăng ký tham gia';
  if (guest.is_checkin === 1) return 'Nhân viên đã checkin';
  if (!guest.full_name) return '';
  const [kind, place] = guest.company === 'KHACHHANG' ? ['Đối tác: ', guest.org_name] : ['Nhân viên: ', guest.so_ban];
  return kind + joined(guest.emp_code, guest.full_name, place);
}

/** "invited/there". Staff on duty are no guests of the evening. */
export function countOf(guests: PartyGuestRecord[], company: 'QOV' | 'KHACHHANG') {
  const invited = guests.filter((guest) => guest.company === company);
  const there = invited.filter(({ is_checkin, is_truc }) => is_checkin === 1 && (company !== 'QOV' || is_truc !== 1));
  return `${invited.length}/${there.length}`;
}

/** A printed invitation reads "code-name-table-unit-unit code", the card in the app the code alone. */
export function readInvitation(text: string) {
  const [code = '', ho_ten] = text.split('-');
  return { code, ho_ten, ma_nv: /^\d+$/.test(code) ? Number(code) : code };
}
