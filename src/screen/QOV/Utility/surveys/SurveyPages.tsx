/*
 * Opens four survey pages of the web site inside the app. The exported screens differ in title and
 * path alone and share SurveyPage, which puts the courier's codes into the query and hands the
 * address to WebPage.
 */
import { useState } from 'react';

import { MyHeader } from '@/components/headers/MyHeader';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { Screen } from '@/components/screen/Screen';
import { baseUrls } from '@/constants/settings';
import { WebPage } from '@/platform/webview';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';

export const EnpsEmp = () => <SurveyPage title={localize('khaosatganket')} path="orvi/enps" />;
export const CustomerLeave = () => <SurveyPage title="Khảo sát khách hàng cũ" path="orvi/customerleave" />;
export const CustomerNew = () => <SurveyPage title="Khảo sát khách hàng hiện tại" path="orvi/customernew" />;
export const Danhsachkhaosat = () => <SurveyPage title="Danh sách khảo sát" path="orvi/danhsachdanhgia" />;

/** A page of the company's site, which learns from its address who fills it in. */
function SurveyPage({ title, path }: { title: string; path: string }) {
  const [courier] = useState(useCourier()); // a change would load the page anew, and empty it
  // An absent code becomes an empty value, as in 'PostCode=', and not the word undefined. Encoding
  // keeps a sign such as & within its own value.
  const query = Object.entries({ orvi: courier?.partnerId, OrgCode: courier?.OrgCode, PostCode: courier?.PostCode })
    .map(([key, value]) => `${key}=${encodeURIComponent(value ?? '')}`)
    .join('&');

  return (
    <Screen header={<MyHeader title={title} />}>
      {courier && <WebPage uri={`${baseUrls.baseUrlWEBQOV}${path}?${query}`} Failure={NoAnswerView} />}
    </Screen>
  );
}
