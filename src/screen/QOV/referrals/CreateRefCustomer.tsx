/*
 * Collects a referral in a form and sends it, either as a new one or as a change to a stored one.
 * For an edit the outer screen first loads the record by its id, and mounts the form only when
 * that is there. On sending, the form checks its fields, the courier's branch, the phone and the
 * survey in turn, and then builds the body with bodyOf. New referrals go through useMake with the
 * newReferral kind, and edits through useChange, which can read the stored record again.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { Id } from '@/api/client/engine';
import { fetchOneUserErp } from '@/api/courier/staff';
import {
  fetchCargoContent,
  fetchDeliveryArea,
  fetchLeadCollect,
  getRefCustomerId,
  updateRefCustomerId,
  type RefCustomerRecord,
} from '@/api/crm/referrals';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { RetryButton } from '@/components/buttons/RetryButton';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { useOptions } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { PlaceFields } from '@/components/fields/PlaceFields';
import { useForm } from '@/components/fields/useForm';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { FormScreen } from '@/components/screen/FormScreen';
import { Screen } from '@/components/screen/Screen';
import { usePlaceLists } from '@/features/places/usePlaceLists';
import type { ScreenProps } from '@/navigation/params';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { noneIfRefused } from '@/utils/refusal';
import { required } from '@/utils/rules';
import { validatephone } from '@/utils/validators';
import { Question } from './Question';
import { newReferral } from './records';
import { bodyOf, questions, referralFacts, referralOf, surveyGroups, type Referral } from './referral';

const title = localize('khachanggioithieu');

/** Refers a new customer, or changes a referral once that has loaded. */
export default function CreateRefCustomer({ route }: ScreenProps<'CreateRefCustomer'>) {
  // Only the id is taken from the passed record. The fields come from a fresh load, as the list
  // may hold older values.
  const id = route.params?.action === 'edit' ? route.params.data?.id : undefined;
  const { data, isLoading, reload } = useLoad(getRefCustomerId, id ? [id] : undefined, { asksOnReturn: false });
  const lead = data?.data.lead;
  useEffect(() => showSuccessMessage(data?.message), [data]);

  // The form builds its starting values from lead, so an edit must not mount it before the record
  // has come. The key gives another id a form of its own, with no ticks or texts left from the
  // last.
  if (!id || lead) return <Form key={id} id={id} lead={lead} />;
  return (
    <Screen title={title} busy={isLoading}>
      {!isLoading && <NoAnswerView onRetry={reload} />}
    </Screen>
  );
}

function Form({ id, lead }: { id?: Id; lead?: RefCustomerRecord }) {
  const code = useCourier()?.partnerId;
  // Asked for as the form opens, so that sending seldom has to wait for it; submit calls ensure()
  // to be sure of the answer.
  const employee = useLoad(fetchOneUserErp, code ? [code] : undefined, { silent: true, asksOnReturn: false });
  const { form, field, change, isValid, start, renew } = useForm(
    referralOf(lead),
    { last_name: required, phone_mobile: required, primary_address_street: required },
    id ? undefined : 'QOV referral',
  );
  // Places show their error only after a first attempt to send.
  const [isTried, setTried] = useState(false);
  const lists = usePlaceLists(form.places);
  const { options, retry } = useAnswers();

  const make = useMake(newReferral);
  // Reads the stored referral in the shape of the form, so that it can be set against what the
  // form began with and what it holds now.
  const stored = useChange<Referral>({
    read: async () => (id ? referralOf((await getRefCustomerId(id)).data.lead) : undefined),
    show: renew,
    rows: referralFacts,
  });
  const [submit, isSending] = useAction(async ({ leave }) => {
    const { province, district, ward } = form.places;
    // Set before the checks, so that a refused attempt marks the empty places as well.
    setTried(true);
    // The rules given to useForm cover three text fields. The places are checked here, and bodyOf
    // relies on it: it reads their ids without a test.
    if (!isValid() || !province || !district || !ward) return showErrorMessage('Vui lòng chọn đầy đủ thông tin');
    // A refusal leaves no employee record and ends at the branch message below, just as a record
    // without org_id does.
    const erp = (await employee.ensure().catch(noneIfRefused))?.data;
    if (!code || !erp?.org_id) return showErrorMessage(localize('vuilongcapnhatchinhanh'));
    if (!validatephone(form.phone_mobile)) return showErrorMessage(localize('sodienthoaikhongdung'));
    // The first question without a tick, in the order shown, gives the message. With only
    // return_area empty, the courier is asked for a delivery area.
    const open = questions.find((question) => form.answers[question.field].length === 0);
    if (open) return showErrorMessage(open.missing);

    const referrer = { code, name: erp.full_name, branch: erp.org_id };
    if (id) {
      // The body is built from the values that change() hands over, not straight from the form,
      // since the stored record may have moved on since it was loaded.
      await stored.change(updateRefCustomerId, (now) => [bodyOf(now, referrer), id], start, form);
      showSuccessMessage('Cập nhật thành công');
    } else {
      const { reply } = await make([{ section: 'qov_billonline_collect_lead', data: bodyOf(form, referrer) }]);
      showSuccessMessage(reply?.message || 'Thành công');
    }
    // Reached only when the request has succeeded: each failed check returns earlier, and a failed
    // request throws past it.
    leave(undefined, 1000);
  });

  return (
    <FormScreen
      title={title}
      busy={isSending}
      footer={<PrimaryButton title={id ? 'Cập nhật' : 'Gửi'} style={styles.send} onPress={submit} />}
    >
      <OutlinedTextField label={localize('khachhang')} required {...field('last_name')} />
      <OutlinedTextField label="Tên công ty" {...field('account_name')} />
      <OutlinedTextField label={localize('phone')} required keyboardType="phone-pad" {...field('phone_mobile')} />
      <PlaceFields
        required
        value={form.places}
        lists={lists}
        isError={isTried}
        textError={localize('khongduocdetrong')}
        onChange={(places) => change({ places })}
      />
      {retry && <RetryButton onPress={retry} />}
      <OutlinedTextField label={localize('diachi')} required {...field('primary_address_street')} />
      <OutlinedTextField label={localize('motakhachhang')} numberOfLines={3} {...field('lead_source_description')} />
      {questions.map(({ field: name, ...question }, index) => (
        <Question
          key={name}
          {...question}
          options={options[index]}
          ticked={form.answers[name]}
          onChange={(ticked) => change(({ answers }) => ({ answers: { ...answers, [name]: ticked } }))}
        />
      ))}
    </FormScreen>
  );
}

/** What each question offers to tick. */
function useAnswers() {
  // Cargo and areas name their text differently, so both are mapped to the { id, value } that
  // Question draws.
  const cargo = useOptions(fetchCargoContent, [], ({ data }) =>
    data?.map(({ id, cargo_content }) => ({ id, value: cargo_content })),
  );
  const areas = useOptions(fetchDeliveryArea, [], ({ data }) =>
    data?.map(({ id, delivery_area }) => ({ id, value: delivery_area })),
  );
  const survey = useOptions(fetchLeadCollect, [], ({ data }) => data);
  // Retry asks only the lists that failed and leaves the others as they are.
  const failed = [cargo, areas, survey].filter(({ error }) => error);

  // The order must match that of questions, because the form picks the options by index: cargo,
  // areas, then the five survey groups. While the survey is empty, surveyGroups gives no groups,
  // options[2] is undefined, and Question falls back to an empty list.
  return {
    options: [cargo.items, areas.items, ...surveyGroups(survey.items)],
    retry: failed.length ? () => failed.forEach(({ reload }) => reload()) : undefined,
  };
}

const styles = StyleSheet.create({ send: { flex: 1, marginTop: 0 } });
