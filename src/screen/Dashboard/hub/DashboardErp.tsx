/*
 * Asks the service for the address of one dashboard, by the courier's ErpUserID and the number in
 * the route, and opens it as a web page. An answer that isWebAddress turns down leaves the body
 * empty.
 */
import { getDashboardErp } from '@/api/courier/dashboards';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { Screen } from '@/components/screen/Screen';
import { BrandColors } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { isWebAddress } from '@/platform/links';
import { WebPage } from '@/platform/webview';
import { useCourier } from '@/store/useCourier';
import { useFigures } from '../shared/useFigures';

/**
 * For a number not listed here, or a route without one, where Number(undefined) is NaN, the header
 * falls back to 'Dashboard'.
 */
const titles: Record<number, string> = {
  29: 'Dashboard Kinh doanh',
  30: 'Dashboard công nợ',
  34: 'Dashboard vận hành',
};

export default function DashboardErp({ route }: ScreenProps<'DashboardErp'>) {
  const dashboard = route.params?.params;
  const ad_user_id = useCourier()?.ErpUserID;
  const { data, retry } = useFigures(getDashboardErp, [{ ad_user_id, dashboard }]);
  const address = data?.data;

  return (
    <Screen header={<HeaderBar title={titles[Number(dashboard)] ?? 'Dashboard'} />} background={BrandColors.background}>
      {retry && <NoAnswerView onRetry={retry} />}
      {address && isWebAddress(address) ? <WebPage uri={address} Failure={NoAnswerView} /> : null}
    </Screen>
  );
}
