import { WaitingUploads } from '@/components/uploads/WaitingUploads';
import { navigate } from '@/navigation/ref';
import type { Entry } from '@/platform/outbox';

/** The photo of a delivery waits in its form for another try. */
const nextTryOf = ({ record, codes }: Entry) =>
  record === 'delivery'
    ? { text: 'Mở vận đơn', open: () => navigate('PinkBillIndex', { databill: { docode: codes[0] } }) }
    : undefined;

/** What a courier has not sent yet. */
export const WaitingPhotos = () => <WaitingUploads subApp="QOV" nextTryOf={nextTryOf} />;
