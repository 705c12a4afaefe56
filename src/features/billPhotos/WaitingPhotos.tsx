/*
 * Decides which button a waiting photo gets in the courier's list. `WaitingUploads` is handed
 * `nextTryOf`, which goes by the entry's `record`: first the step names, then whether it belongs
 * to an incident, then a doubt kept under that record. An entry that fits none of these gets no
 * next try.
 */
import { findDoubt } from '@/components/data/records/doubts';
import { WaitingUploads } from '@/components/uploads/WaitingUploads';
import { navigate } from '@/navigation/ref';
import type { Entry } from '@/platform/outbox';
import { isOfIncident } from './incidentPhotos';
import { reportAgain, transferIncident } from './transferIncident';

/**
 * Goes by the first code alone, and the sub-app decides whether it is passed as a barcode or as
 * the code of an order.
 */
function openPickup({ subApp, codes: [code] }: Entry) {
  if (subApp === 'QOX') navigate('BookingBill', { barcodes: code });
  else navigate('DoBillNewIndex', { type: '01', databill: { DOCode: code }, isReturn: true });
}

/** A photo whose step is in doubt waits in the step's form for another try. */
function nextTryOf(entry: Entry) {
  const { record, codes } = entry;
  const docode = codes[0];
  const doubt = findDoubt(record);

  if (record === 'delivery')
    return { text: 'Mở vận đơn', open: () => navigate('PinkBillIndex', { databill: { docode } }) };
  if (record === 'expressDelivery')
    return { text: 'Mở vận đơn', open: () => navigate('DeliveryBill', { barcodes: docode }) };
  if (record === 'pickup') return { text: 'Mở vận đơn', isUnsure: true, open: () => openPickup(entry) };
  if (isOfIncident(entry))
    return { text: 'Mở báo cáo', open: () => navigate('ReportBill', { databill: { docode }, type: '02' }) };
  // The doubt is recognised by the name of the function that made the report, so renaming
  // `transferIncident` would leave doubts stored earlier without this button.
  if (doubt?.kind === transferIncident.name) return { text: 'Báo cáo lại', open: () => void reportAgain(doubt) };
  return undefined;
}

/** What a courier has not sent yet. */
export const WaitingPhotos = () => <WaitingUploads subApp="QOV" nextTryOf={nextTryOf} />;
