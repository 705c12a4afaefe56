/*
 * One form for three tasks: without an action it declares new assets, with 'control' it records a
 * check, and with 'show' it merely displays. The form state lives here and is spread into
 * AssetFields. Sending validates first, then makes sure of the user's profile, and then either
 * changes the stored asset or declares new ones with a photo. The screen is left only after that
 * succeeded.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { fetchCategories, postInventoryApproval } from '@/api/tickets/assetDeclarations';
import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useOptions } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { useForm } from '@/components/fields/useForm';
import { ButtonCamera } from '@/components/photos/ButtonCamera';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import { InfoRows } from '@/components/rows/InfoRows';
import { FormScreen } from '@/components/screen/FormScreen';
import type { Routes, ScreenProps } from '@/navigation/params';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { AssetButton } from '../shared/AssetButton';
import { codeRow, holderRow, renderImgList } from '../shared/rows';
import { useOwnProfile } from '../shared/useOwnProfile';
import { AssetFields } from './AssetFields';
import { formOf, offerFor, rulesFor, seenAsset, storedAsset, uniforms, type CheckedAsset } from './declaration';
import { useDeclare } from './useDeclare';

/**
 * Keys for localize; a missing action falls back to 'declare'.
 */
const titles = { declare: 'khaibaotaisan', control: 'kiemketaisan', show: 'chitiettaisan' } as const;

/** Declares new assets, records the check of one, or shows one. */
export default function CreateAsset({ route: { params } }: ScreenProps<'CreateAsset'>) {
  // Another asset or action gives another key and so a fresh form. Without it, the initial state
  // of the previous asset would stay.
  return <Form key={`${params?.action} ${params?.data?.id}`} {...params} />;
}

function Form({ data, action }: NonNullable<Routes['CreateAsset']>) {
  // Kept in state because a newer stored version can replace it while the form is open.
  const [asset, setAsset] = useState(data);
  const user = useOwnProfile();
  const catalogue = useOptions(fetchCategories, [], ({ data }) => data);
  const state = useForm(formOf(asset), rulesFor(catalogue.items), action ? undefined : 'QOV asset');
  const { form, start, change, field, isValid, renew } = state;
  const { photo } = form;
  // The number reported as missing goes into the count field, so the next press asks for just that
  // many: a report of 2 puts '2' there, which send parses back to 2.
  const declare = useDeclare((missing) => change({ count: String(missing) }));
  const editable = action !== 'show';

  // Somebody whom the ERP does not know sees at once what is left to fill in.
  const mark = useEffectEvent(isValid);
  useEffect(() => {
    if (user.isUnknown && editable) mark();
  }, [user.isUnknown, editable]);

  // Handles a check against the stored asset. The time of the check tells whether it was recorded,
  // because the other values may be the same before and after.
  const stored = useChange<CheckedAsset>({
    read: ({ asset: seen }) => storedAsset(seen),
    // Names the holder as what the check rests on: a check made for one employee should not pass
    // unnoticed to another.
    restsOn: (one) => one.asset.employee_id,
    rows: [{ label: holderRow.label, value: (one) => holderRow.value(one.asset) }],
    // A check that finds everything as it was is one, too.
    isStored: (now, _, before) => now.asset.employee_check_at !== before.asset.employee_check_at,
    // Asset and form are replaced together, so that the code, holder and pictures belong to the
    // same version as the fields.
    show(now) {
      setAsset(now.asset);
      renew(formOf(now.asset));
    },
  });

  const [send, isSending] = useAction(async ({ leave }) => {
    const count = parseInt(form.count, 10);
    if (!isValid()) return;
    if (count < 0) return showErrorMessage('Vui lòng nhập số lượng lớn hơn 0');

    const isCheck = action === 'control' && asset;
    // Only a declaration needs a photo; a check works on the asset that was passed in.
    if (!isCheck && !photo?.uri) return showErrorMessage(localize('chupanhtruockhigui'));

    // If no profile comes back, the names stay undefined and sending goes on with the user's code
    // alone.
    const { full_name, org_name, post_name } = (await user.ensure()) ?? {};
    const checker = { code: user.code, name: full_name };
    if (isCheck) {
      // Built from the version passed in, so a body made for a newer state also carries that
      // state's holder. The ticked box gives status C, an empty one U.
      const bodyOf = (now: CheckedAsset) => ({
        ...seenAsset(now, checker, now.asset),
        id: asset.id,
        status: now.isChecked ? ('C' as const) : ('U' as const),
        note_asset: now.note_asset,
      });
      // Hands over the form as it started, joined with the current asset, and the form as it is
      // now, so that what the user changed can be told from what was there.
      await stored.change(postInventoryApproval, (now) => [bodyOf(now)], { ...start, asset }, form);
    } else if (photo) {
      // New assets belong to the person who declares them, whereas a check keeps the holder of the
      // asset.
      const holder = { employee_id: user.code, employee_name: full_name, org_name, post_name };
      // Sends null when the current choice offers no features, even if the form still holds
      // answers.
      const features = offerFor(form, catalogue.items).features.length > 0 ? form.features : null;
      await declare({ ...seenAsset(form, checker, holder), status: 'C', features }, count, photo);
    }
    // Reached only when the awaited call did not throw, so a failure shows no success and keeps
    // the form open with its input.
    showSuccessMessage('Thành công');
    leave();
  });

  // The count is asked for only when declaring, and for uniforms it means lots, since the pieces
  // have a field of their own. Declaring shows the camera until a photo is taken; the other two
  // tasks show the stored pictures, which cannot be replaced here.
  return (
    <FormScreen
      title={localize(titles[action ?? 'declare'])}
      busy={isSending}
      footer={editable && <AssetButton text={action ? localize('xacnhan') : 'Gửi'} onPress={() => send()} />}
    >
      {asset && <InfoRows item={asset} rows={[codeRow, holderRow]} />}
      <AssetFields {...state} catalogue={catalogue} editable={editable} />
      {!action && (
        <OutlinedTextField
          label={form.category === uniforms ? 'Số lô' : localize('soluong')}
          keyboardType="number-pad"
          maxLength={3}
          {...field('count')}
        />
      )}
      {action === 'control' && (
        <>
          <OutlinedTextField label={localize('ghichukiemke')} numberOfLines={2} {...field('note_asset')} />
          <LabelledCheckbox
            label={localize('xacnhankiemke')}
            checked={form.isChecked}
            onPress={() => change({ isChecked: !form.isChecked })}
          />
        </>
      )}
      {action ? (
        renderImgList(asset?.image_urls)
      ) : photo ? (
        <PhotoGrid photos={[photo.uri]} size={120} onRemove={() => change({ photo: undefined })} />
      ) : (
        <ButtonCamera includeBase64={false} setImageUrl={(taken) => change({ photo: taken })} />
      )}
    </FormScreen>
  );
}
