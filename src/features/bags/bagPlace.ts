/*
 * Ties the scanning of bills to one bag. `bagPlace` builds the place through which codes are sent,
 * looked up among the bag's lines and reported when refused, all from the few fields of a
 * `KeptBag`.
 */
import type { Id } from '@/api/client/engine';
import type { Place } from '@/components/capture/scans';
import { userOf } from '@/platform/outbox/entries';
import { playSound } from '@/platform/sound';
import type { Brand } from '@/store/favourites';
import { storedUser } from '@/store/users';
import { showErrorMessage, showLastingError } from '@/utils/messages';
import { parcelBagBrands } from './parcelBag';

export function tellFailure(failure: string, show = showErrorMessage) {
  show(failure);
  void playSound('error');
}

export type KeptBag = { kind: 'bag'; brand: Brand; id: Id; value: string };

/** Where the bills of a bag go. */
export function bagPlace(about: KeptBag): Place {
  const { brand, id, value } = about;
  const { putIn, loadLines, listRoute } = parcelBagBrands[brand];
  // The owner is part of the name, so two users get separate places for the same bag.
  const owner = userOf('QOV');
  return {
    name: `bag ${listRoute} ${value} ${owner}`,
    subApp: 'QOV',
    owner,
    about,
    // The device key is read at each sending, not when the place is built.
    put: ({ code }) =>
      putIn({
        AndroidKey: storedUser('QOV')?.androidKey ?? '',
        OLB_BillPackage_ID: id,
        BillImp: code,
        ScanApp: false,
      }),
    // An answer without data counts as an empty bag.
    codes: async () => ((await loadLines({ olb_billpackage_value: value })).data ?? []).map(({ bill }) => bill),
    tellRefused: (codes, { message }) => tellFailure(`${message} (${codes}, ${value})`, showLastingError),
  };
}
