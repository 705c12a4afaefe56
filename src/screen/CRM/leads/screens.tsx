/*
 * Makes the four detail screens from one component, each bound to its own detail.
 */
import type { Id } from '@/api/client/engine';
import { leadDetail, pendingDetail, referralDetail, refusedDetail, type Detail } from './details';
import { LeadDetail } from './LeadDetail';

/**
 * Called once per screen as the module loads; a component made anew while rendering would lose its
 * state each time.
 */
const screenOf = (detail: Detail) =>
  function DetailScreen({ route }: { route: { params?: { id?: Id } } }) {
    return <LeadDetail detail={detail} id={route.params?.id} />;
  };

export const PotentialCustomersDetails = screenOf(leadDetail);
export const ReferredCustomersDetails = screenOf(referralDetail);
export const ContractPendingsDetails = screenOf(pendingDetail);
export const ContractRefusedsDetails = screenOf(refusedDetail);
