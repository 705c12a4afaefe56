import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { sectionUpload } from '@/api/common/uploads';
import { fetchCategories, postInventory, postInventoryApproval } from '@/api/tickets/assetDeclarations';
import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { useForm } from '@/components/fields/useForm';
import { ButtonCamera } from '@/components/photos/ButtonCamera';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import { FormScreen } from '@/components/screen/FormScreen';
import type { Routes, ScreenProps } from '@/navigation/params';
import type { Photo } from '@/platform/images';
import { outbox } from '@/platform/outbox';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { NoAnswer } from '@/utils/refusal';
import { AssetButton } from '../common/AssetButton';
import { renderImgList } from '../common/rows';
import { useOwnProfile } from '../common/useOwnProfile';
import { AssetFields } from './AssetFields';
import { formOf, offerFor, rulesFor, seenAsset, storedUnseen } from './declaration';

const titles = { declare: 'khaibaotaisan', control: 'kiemketaisan', show: 'chitiettaisan' } as const;

/** Declares new assets, records the check of one, or shows one. */
export default function CreateAsset({ route: { params } }: ScreenProps<'CreateAsset'>) {
  return <Form key={`${params?.action} ${params?.data?.id}`} {...params} />;
}

function Form({ data: asset, action }: NonNullable<Routes['CreateAsset']>) {
  const user = useOwnProfile();
  const categories = useLoad(fetchCategories, [], { silent: true, asksOnReturn: false }).data?.data ?? [];
  const state = useForm(formOf(asset), rulesFor(categories));
  const { form, change, field, isValid } = state;
  const [photo, setPhoto] = useState<Photo>();

  /** One request for each asset. After a failure the count is that of the missing ones, so none is stored twice. */
  async function declare(count: number, picture: Photo) {
    const { full_name, org_name, post_name } = (await user.ensure()) ?? {};
    const holder = { employee_id: user.code, employee_name: full_name, org_name, post_name };
    const features = offerFor(form, categories).features.length > 0 ? form.features : null;
    const file_name = picture.fileName || picture.uri.split('/').at(-1);

    const seen = seenAsset(form, { code: user.code, name: full_name }, holder);
    const stored: Id[] = [];
    function follow(object_id: Id) {
      const data = { object_type: 'asset_inventory', file_name, object_id };
      stored.push(object_id);
      void outbox.add(
        sectionUpload('QOV', { section: 'ticket_img_queue', data, photo: picture, code: `${form.name} #${object_id}` }),
      );
    }

    const results = await Promise.allSettled(
      Array.from({ length: count }, async () =>
        follow((await postInventory({ ...seen, status: 'C', features })).data.id),
      ),
    );
    const failures = results.filter((result) => result.status === 'rejected');
    if (failures.some(({ reason }) => reason instanceof NoAnswer)) (await storedUnseen(seen, stored)).forEach(follow);
    if (stored.length >= count) return;
    change({ count: String(count - stored.length) });
    throw failures[0]!.reason;
  }

  const [send, isSending] = useAction(async ({ leave }) => {
    const count = parseInt(form.count, 10);
    if (!isValid()) return;
    if (count < 0) return showErrorMessage('Vui lòng nhập số lượng lớn hơn 0');

    if (asset && action === 'control') {
      const seen = seenAsset(form, { code: user.code, name: (await user.ensure())?.full_name }, asset);
      await postInventoryApproval({
        ...seen,
        id: asset.id,
        status: form.isChecked ? 'C' : 'U',
        note_asset: form.note_asset,
      });
    } else if (photo?.uri) await declare(count, photo);
    else return showErrorMessage(localize('chupanhtruockhigui'));
    showSuccessMessage('Thành công');
    leave();
  });

  const editable = action !== 'show';

  return (
    <FormScreen
      title={localize(titles[action ?? 'declare'])}
      busy={isSending}
      footer={editable && <AssetButton text={action ? localize('xacnhan') : 'Gửi'} onPress={() => send()} />}
    >
      <AssetFields {...state} categories={categories} editable={editable} />
      {!action && (
        <OutlinedTextField label={localize('soluong')} keyboardType="number-pad" maxLength={3} {...field('count')} />
      )}
      {action === 'control' && (
        <>
          <OutlinedTextField label={localize('ghichukiemke')} numberOfLines={2} {...field('note_asset')} />
          <LabelledCheckbox
            label={localize('xacnhankiemke')}
            checked={form.isChecked}
            onCheck={() => change({ isChecked: !form.isChecked })}
          />
        </>
      )}
      {action ? (
        renderImgList(asset?.image_urls)
      ) : photo ? (
        <PhotoGrid photos={[photo.uri]} size={120} onRemove={() => setPhoto(undefined)} />
      ) : (
        <ButtonCamera includeBase64={false} setImageUrl={setPhoto} />
      )}
    </FormScreen>
  );
}
