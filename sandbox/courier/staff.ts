/*
 * Answers four staff operations from the code or key in the request, keeping no state.
 */
import { fetchGetQRCode, fetchInfoPartner, getFshopCode, UnlockUserKey } from '../../src/api/staff';
import type { Answers } from '../frame';

const colleagues: Record<string, string> = {
  NV0123: 'Nguyễn Văn Demo',
  NV0456: 'Trần Quốc Toàn',
  NV0789: 'Lê Thị Hồng Nhung',
};

/**
 * For NV0123, 123 * 7919 = 974037, whose last five digits give KVR-0123-74037.
 */
const keyOf = (code: string) => `KVR-${code.slice(2)}-${(Number(code.slice(2)) * 7919) % 100_000}`;

/** Employees, their login keys, and the codes by which the courier is known. */
export function answerStaff({ answer }: Answers) {
  answer(fetchInfoPartner, ({ BPartnerValue }) => {
    // Upper-cased first, so 'nv0123' is found too; an unlisted code gets ReturnCode '1'.
    const name = colleagues[BPartnerValue.toUpperCase()];
    return name ? { ReturnCode: '200', Data: { van: name } } : { ReturnCode: '1' };
  });

  answer(UnlockUserKey, ({ empCode }) => ({ ErrorCode: '200', AndroidKey: keyOf(empCode) }));

  answer(fetchGetQRCode, ({ AndroidKey }) => ({ errorCode: '200', data: `XT-${AndroidKey.toUpperCase()}-4821` }));

  answer(getFshopCode, ({ AndroidKey }) => ({ Code: `FS-${AndroidKey.toUpperCase()}-907316` }));
}
