/*
 * Opens a partial delivery request: an existing one, a new one for a known bill, or an empty form.
 * useRequest supplies the state and the actions, RequestScreen draws them, and the status worked
 * out here decides whether the request can be sent or completed.
 */
import { RequestScreen } from '@/features/partialDelivery/RequestScreen';
import { useRequest } from '@/features/partialDelivery/useRequest';
import type { Routes, ScreenProps } from '@/navigation/params';
import { leaveFor, navigate } from '@/navigation/ref';
import { ApprovedCard } from './ApprovedCard';

export default function GH1PRequest({ route: { params } }: ScreenProps<'GH1PRequest'>) {
  // Another request key or, failing that, another bill code remounts the form, so input for one
  // request does not end up in the next.
  return <Request key={params?.data?.request_key ?? params?.databill?.docode} {...params} />;
}

/** A request that still waits for the sender may be sent again. */
function Request({ databill, data }: NonNullable<Routes['GH1PRequest']>) {
  // The callback moves on to the list, and going back from there does not return to this form.
  const request = useRequest('QOV', { databill, data }, () => leaveFor('GH1PIndex', {}));
  // A bill without a request counts as 'P', so it can be sent. With neither of them the status
  // stays undefined and no send action is offered.
  const status = data?.status ?? (databill && 'P');

  // Completion takes three things: status 'A', is_sync_erp 'N' and no completion made on this
  // screen yet. The last one removes the button at once, although data from the route still says
  // 'N'.
  return (
    <RequestScreen
      request={request}
      action={status === 'P' ? 'send' : undefined}
      rightIcon="list"
      onPressRight={() => navigate('GH1PIndex', {})}
    >
      {data && status === 'A' && (
        <ApprovedCard
          request={data}
          bill={request.bill.record}
          onComplete={data.is_sync_erp === 'N' && !request.isCompleted ? request.complete : undefined}
        />
      )}
    </RequestScreen>
  );
}
