import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';

import { fetchDetailsPink } from '@/api/courier/deliveries';
import { sendRequestBillQOV } from '@/api/courier/partialDeliveries';
import { CustomButton } from '@/components/buttons/CustomButton';
import { CodeField } from '@/components/capture/CodeField';
import { useAction } from '@/components/data/useAction';
import { useLookup } from '@/components/data/useLookup';
import { MyHeader } from '@/components/headers/MyHeader';
import { FormScreen } from '@/components/screen/FormScreen';
import { byErrorMessage, RequestFields, useRequestForm } from '@/features/partialDelivery/RequestFields';
import type { Routes, ScreenProps } from '@/navigation/params';
import { leaveFor, navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { ApprovedCard } from './ApprovedCard';

/** The receiver keeps only a part of the goods: the courier asks the sender for another COD amount. */
export default function GH1PRequest({ route: { params } }: ScreenProps<'GH1PRequest'>) {
  return <Request key={params?.data?.request_key ?? params?.databill?.docode} {...params} />;
}

function Request({ databill, data }: NonNullable<Routes['GH1PRequest']>) {
  const courier = useCourier();
  const given = databill?.docode || data?.do_code;
  const status = data?.status ?? (databill && 'P');
  const request = useRequestForm(data);
  const { form, isValid } = request;

  const bill = useLookup((code) =>
    fetchDetailsPink({ Bill: code, androidKey: courier?.androidKey ?? '' }).catch(byErrorMessage),
  );
  const look = useEffectEvent(() => void bill.look(given));
  useEffect(() => {
    if (given) return look();
    const pause = setTimeout(() => look(), 500); // not for each letter that is typed
    return () => clearTimeout(pause);
  }, [given, bill.code]);

  const [send, sending] = useAction(async ({ leave }) => {
    if (!courier || !isValid()) return;
    await sendRequestBillQOV({
      do_code: bill.code,
      employee_request: courier.partnerId,
      cod_request: form.amount,
      description: form.reason,
    });
    showSuccessMessage('Gửi yêu cầu thành công');
    leave(() => leaveFor('GH1PIndex', {}), 1000);
  });

  return (
    <FormScreen
      header={
        <MyHeader
          title={localize('gh1p')}
          haveBackButton
          rightIcon="list"
          rightPress={() => navigate('GH1PIndex', {})}
        />
      }
      footer={
        status === 'P' && <CustomButton btnSm title={localize('guiyeucau')} stylebtn={styles.send} onPress={send} />
      }
      busy={bill.isLoading || sending}
    >
      {!given && <CodeField lookup={{ code: bill.code, change: bill.change }} />}
      <RequestFields code={given} request={request} base={bill.record?.CODAmt} editable={!data} />
      {data && status === 'A' && <ApprovedCard request={data} bill={bill.record} />}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  send: { flex: 1 },
});
