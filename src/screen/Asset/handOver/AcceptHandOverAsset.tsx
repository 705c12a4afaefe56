/*
 * Lists the assets that wait for the user's answer, lets some of them be chosen, and accepts or
 * refuses these with one request each. A press in the footer only sets `asked`, which opens the
 * question or the sheet for a reason. Confirming there runs `answer`: it has `chosen` compare the
 * choice with a fresh list, sends the requests, keeps the failed assets chosen and reloads the
 * list.
 */
import { useState } from 'react';

import { acceptInventoryHandOver, refuseInventoryHandOver } from '@/api/tickets/assetHandovers';
import { offeredAssetPages, type AssetInventoryRecord } from '@/api/tickets/assets';
import { useAction } from '@/components/data/useAction';
import { rowIn, useChange } from '@/components/data/useChange';
import { usePagedList } from '@/components/data/usePagedList';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { useForm } from '@/components/fields/useForm';
import { Screen } from '@/components/screen/Screen';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { ColorPalette } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { failureText, showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { required } from '@/utils/rules';
import { AssetButton } from '../shared/AssetButton';
import { FormSheet } from '../shared/FormSheet';
import { useOwnProfile } from '../shared/useOwnProfile';
import { AssetChoice, useAssetChoice } from './AssetChoice';

/** What colleagues hand over to the user, to be accepted or refused. */
export default function AcceptHandOverAsset() {
  const user = useOwnProfile();
  // Until the profile has given a code there is no query to make. Rows are keyed by id, because a
  // later page can repeat an asset that an earlier one has brought.
  const list = usePagedList(
    offeredAssetPages,
    user.code ? { r_emp_code_temp: user.code, handover_status: 'P,W' } : undefined,
    { silent: true, keyOf: ({ id }) => id },
  );
  const { selection, chosen } = useAssetChoice(list);
  const { change } = useChange<AssetInventoryRecord>({
    read: rowIn(list.current, ({ id }) => id),
    restsOn: ({ handover_status }) => handover_status,
    isJudged: true, // `chosen` has just looked
  });
  const [asked, setAsked] = useState<'accept' | 'refuse'>();
  const { form, field, isValid, reset } = useForm(
    { reason_refusal_handover: '' },
    { reason_refusal_handover: required },
  );
  const close = () => setAsked(undefined);

  /** One request for each asset. Those that failed stay chosen. */
  const [answer, isSending] = useAction(async (_, accepts: boolean) => {
    // Closed before anything is awaited, so the question cannot be confirmed a second time and a
    // warning from `chosen` is not hidden behind it.
    close();
    const assets = await chosen(); // what was accepted without an answer must not be refused now
    if (!assets) return;
    // The profile may be lacking. The fields about the place are then undefined, and the answer is
    // sent all the same.
    const { org_name, post_name, department_name, position_name } = (await user.ensure()) ?? {};
    const place = { rr_org_name: org_name, rr_post_name: post_name, rr_departments_name: department_name };
    // `allSettled` waits for every request even if one fails, and keeps the order of `assets`. The
    // filter below relies on that: if 107 succeeds and 108 fails, `results[1]` is rejected and 108
    // alone stays chosen.
    const results = await Promise.allSettled(
      assets.map((asset) =>
        accepts
          ? change(acceptInventoryHandOver, ({ id }) => [{ id, rr_position_name: position_name, ...place }], asset)
          : change(refuseInventoryHandOver, ({ id }) => [{ id, ...place, ...form }], asset),
      ),
    );

    selection.choose(assets.filter((_, index) => results[index]?.status === 'rejected'));
    list.reload();
    // Several failures give one message, that of the first in order.
    const failure = results.find((result) => result.status === 'rejected');
    if (failure) showErrorMessage(failureText(failure.reason) || 'Có lỗi xảy ra');
    else {
      // An empty choice gets this far, as an empty array is truthy, and then no success is
      // claimed. The reason is cleared only when nothing failed, so a second try need not type it
      // again.
      if (assets.length > 0) showSuccessMessage('Thành công');
      reset();
    }
  });

  const footer = selection.selected.length > 0 && (
    <>
      <AssetButton text={localize('tuchoi')} colour={ColorPalette.background} onPress={() => setAsked('refuse')} />
      <AssetButton text={localize('xacnhanbangia')} onPress={() => setAsked('accept')} />
    </>
  );

  return (
    <Screen
      title={localize('bangiaotaisan')}
      background={ColorPalette.background}
      busy={isSending || list.isLoading}
      footer={footer}
      footerBackground={ColorPalette.dark}
    >
      <AssetChoice list={list} selection={selection} />
      <AgreeCancelDialog
        title="Chú ý"
        text="Bạn có chắc muốn xác nhận bàn giao tài sản?"
        backText="Hủy"
        needsAnswer
        visible={asked === 'accept'}
        onClose={close}
        onConfirm={() => answer(true)}
      />
      <FormSheet
        visible={asked === 'refuse'}
        title={localize('tuchoibangiao')}
        button={{
          text: localize('tuchoi'),
          colour: ColorPalette.secondary2,
          // A missing reason stops here with the sheet still open, since it is `answer` that
          // closes it.
          onPress: () => isValid() && answer(false),
        }}
        onClose={close}
      >
        <OutlinedTextField
          label={localize('lydotuchoi')}
          placeholder={localize('lydotuchoi')}
          autoFocus
          numberOfLines={3}
          {...field('reason_refusal_handover')}
        />
      </FormSheet>
    </Screen>
  );
}
