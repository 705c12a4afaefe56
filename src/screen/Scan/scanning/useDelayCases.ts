import { getListDelayCase_QOV } from '@/api/courier/warehouseScans';
import { useLoad } from '@/components/data/useLoad';
import { ifRefused, telling, warnInText } from '../shared/feedback';

const loadDelayCases = telling(getListDelayCase_QOV, ifRefused(warnInText));

/** Why goods may come back undelivered. Nobody is asked for a case yet, so their scans go out without one. */
export const useDelayCases = () => useLoad(loadDelayCases, [{ IsNews: true }], { silent: true });
