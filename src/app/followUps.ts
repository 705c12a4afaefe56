import { retryScans, startScans, type Places } from '@/components/capture/scans';
import { followUp, settleUploads, type FollowUps } from '@/components/data/records/make';
import { bagPlace, type KeptBag } from '@/features/bags/bagPlace';
import { newRequest } from '@/features/partialDelivery/records';
import { DUE_TOTALS_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { outbox } from '@/platform/outbox';
import { newAsset } from '@/screen/Asset/inventory/useDeclare';
import { bringLostTotals } from '@/screen/BookDriverV2/costs/statement';
import { newCost } from '@/screen/BookDriverV2/costs/storeCost';
import { followHandover } from '@/screen/BookDriverV2/handover/lostHandovers';
import { newProblem } from '@/screen/BookDriverV2/running/problem';
import { arrivalAt, departureAt, type At } from '@/screen/BookDriverV2/running/steps';
import { newProblem as newExpressProblem } from '@/screen/QOX/problems/records';
import type { XnkCodeParams } from '@/screen/Scan/codes/xnk';
import { placeOf } from '@/screen/Scan/scanning/scanRoad';
import { parseList } from '@/utils/json';

/**
 * The records that photos follow. One whose answer was lost is looked for at the start and whenever the line is back. A
 * kind's file runs only when one of its photos waits.
 */
const kinds: FollowUps = {
  asset: (doubt) => followUp(newAsset, doubt),
  checkIn: (doubt) => followUp(arrivalAt(JSON.parse(doubt.about) as At), doubt),
  checkOut: (doubt) => followUp(departureAt(JSON.parse(doubt.about) as At), doubt),
  tripCost: (doubt) => followUp(newCost, doubt),
  tripProblem: (doubt) => followUp(newProblem, doubt),
  vehicleHandover: (doubt) => followHandover(doubt),
  handoverAnswer: (doubt) => followHandover(doubt),
  partialDeliveryQOV: (doubt) => followUp(newRequest('QOV'), doubt),
  partialDeliveryQOX: (doubt) => followUp(newRequest('QOX'), doubt),
  expressProblem: (doubt) => followUp(newExpressProblem, doubt),
  incident: undefined,
  transferIncident: undefined,
};

/** What may have been filled by codes that are still on the phone. */
const places: Places = {
  bag: (about: KeptBag) => bagPlace(about),
  xnk: (about: XnkCodeParams) => placeOf(about),
};

const settle = () => settleUploads(kinds);

async function settleTotals() {
  if (parseList(storage.getString(DUE_TOTALS_KEY)).length > 0) await bringLostTotals();
}

/** Called once, at the start of the app. */
export function startFollowUps() {
  outbox.onRetry(settle);
  outbox.onRetry(settleTotals); // apart: no photo waits for a list of costs
  void settle();

  startScans(places);
  outbox.onRetry(retryScans);
}
