/*
 * Answers questions about employees and issues the codes derived from their keys. Names and
 * details come from the cast, while keys and codes are computed from the request alone. Nothing is
 * stored, so the same input gives the same answer, and a key from the unlock call can be passed on
 * to the two code calls.
 */
import {
  fetchGetQRCode,
  fetchInfoPartner,
  fetchOneUserErp,
  getFshopCode,
  UnlockUserKey,
} from '../../src/api/courier/staff';
import { branchOf, personOf, postOffices } from '../cast';
import type { Answers } from '../frame';

/**
 * Drops the two-letter prefix and adds a remainder below 100,000: NV0789 gives KVR-0789-48091, as
 * 789 × 7919 is 6,248,091. The remainder is not padded, so it may have fewer than five digits.
 */
const keyOf = (code: string) => `KVR-${code.slice(2)}-${(Number(code.slice(2)) * 7919) % 100_000}`;

/** Employees, their login keys, and the codes by which the courier is known. */
export function answerStaff({ answer }: Answers) {
  // Success and failure are told apart by ReturnCode, with Data present only on success.
  answer(fetchInfoPartner, ({ BPartnerValue }) => {
    const name = personOf(BPartnerValue)?.name;
    return name ? { ReturnCode: '200', Data: { van: name } } : { ReturnCode: '1' };
  });

  answer(fetchOneUserErp, (_, code) => {
    const person = personOf(code);
    if (!person) return { success: false, message: 'Không tìm thấy nhân viên' };
    // The office is held as a code and its name is looked up; post_name stays undefined where no
    // office matches.
    const { id, name, email, phone, branch, title } = person;
    return {
      success: true,
      data: {
        user_id: id,
        user_erp_code: person.code,
        full_name: name,
        email,
        phone,
        org_id: branch,
        org_name: branchOf(branch).name,
        post_id: person.postOffice,
        post_name: postOffices.find((office) => office.code === person.postOffice)?.name,
        department_code: 'VH',
        department_name: 'Phòng Vận hành',
        sub_department_code: 'GN',
        sub_department_name: 'Bộ phận Giao nhận',
        position_code: 'NVGN',
        position_name: title,
        card_number: `079090${String(id).padStart(6, '0')}`,
        driver_license_number: `79${String(id * 7_919).padStart(10, '0')}`,
      },
    };
  });

  answer(UnlockUserKey, ({ empCode }) => ({ ErrorCode: '200', AndroidKey: keyOf(empCode) }));

  // The key is put in upper case first, so its letter case does not change the code.
  answer(fetchGetQRCode, ({ AndroidKey }) => ({ errorCode: '200', data: `XT-${AndroidKey.toUpperCase()}-4821` }));

  answer(getFshopCode, ({ AndroidKey }) => ({ Code: `FS-${AndroidKey.toUpperCase()}-907316` }));
}
