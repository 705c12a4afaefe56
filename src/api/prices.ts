import type { Amount } from '@/utils/numbers';
import { returnCode, saying, when } from './client/rules';
import { courier } from './client/services';

/** The fee for a pickup ("N") or a delivery ("T") beyond the ordinary distance. */
export const controlCodFeeKm = courier<
  [
    {
      ClientKey: 'mobileapp';
      km: number;
      Bill: string;
      Type: 'N' | 'T';
      cityCode?: string;
      districtCode?: string;
      serviceCode?: string;
    },
  ],
  { Cod?: Amount }
>('controlCodFeeKm', saying(returnCode(), 'Số km không nằm trong cấu hình đơn giá'));

/** Only the text "200" is a customer; the number is none. */
export const knownCustomer = saying(
  when({ ReturnCode: '200', Data: { value: 'KH01', name: 'Công ty An Phú' } }, (reply) => reply.ReturnCode === '200'),
);

/** A contract customer by code. */
export const getInfoCustomerQOV = courier<
  [{ ClientKey: 'mobileapp'; CustomerValue: string }],
  { Data?: { value?: string; name?: string } }
>('getInfoCustomerQOV', knownCustomer);
