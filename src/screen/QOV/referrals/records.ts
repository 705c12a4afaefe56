/*
 * Defines how a new referral is made and how it is found again. The phone number ties the two
 * together: it names the record and is the search term for a stored one.
 */
import { checkPhoneExit, getRefCustomerByTicket, referCustomer } from '@/api/crm/referrals';
import { recordKind } from '@/components/data/records/kinds';
import { referralsOf } from './referral';

const refer: typeof referCustomer = {
  ...referCustomer,
  async carryOut(request) {
    // The number is checked first; if that call throws, no referral is sent.
    await checkPhoneExit({ phone_mobile: request.data.phone_mobile });
    // eslint-disable-next-line no-restricted-properties -- the record kind below carries out both
    return referCustomer.carryOut(request);
  },
};

/** A customer is referred once: the phone number tells. */
export const newReferral = recordKind(
  {
    name: 'referral',
    subApp: 'QOV',
    make: refer,
    // The search below passes no day to referralsOf, so it covers the current month.
    about: ({ data }) => data.phone_mobile,
  },
  async ({ data: { utm_source_user, phone_mobile } }) =>
    (await getRefCustomerByTicket({ ...referralsOf(utm_source_user), search: phone_mobile })).data?.leads,
  {
    newBy: 'content',
    // Brings a found lead into the shape of the request, with just these fields; the survey
    // answers are not among them.
    shown: ({ last_name, account_name, phone_mobile, primary_address_street, lead_source_description, ...lead }) => ({
      data: {
        last_name,
        account_name,
        phone_mobile,
        primary_address_street,
        lead_source_description,
        primary_address_district_id: lead.primary_address_district_id,
        primary_address_ward_id: lead.primary_address_ward_id,
      },
    }),
    tell: ({ last_name, phone_mobile }) => [last_name, phone_mobile].join(', '),
  },
);
