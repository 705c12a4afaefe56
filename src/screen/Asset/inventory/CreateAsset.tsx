import { useEffect, useEffectEvent, useState } from 'react';

import { fetchCategories, postInventoryApproval } from '@/api/tickets/assetDeclarations';
import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import { useAction } from '@/components/data/useAction';
import { useOptions } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { useForm } from '@/components/fields/useForm';
import { ButtonCamera } from '@/components/photos/ButtonCamera';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import { InfoRows } from '@/components/rows/InfoRows';
import { FormScreen } from '@/components/screen/FormScreen';
import type { Routes, ScreenProps } from '@/navigation/params';
import type { Photo } from '@/platform/images';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { AssetButton } from '../shared/AssetButton';
import { codeRow, holderRow, renderImgList } from '../shared/rows';
import { useOwnProfile } from '../shared/useOwnProfile';
import { AssetFields } from './AssetFields';
import { formOf, offerFor, rulesFor, seenAsset, uniforms } from './declaration';
import { useDeclare } from './useDeclare';

const titles = { declare: 'khaibaotaisan', control: 'kiemketaisan', show: 'chitiettaisan' } as const;

/** Declares new assets, records the check of one, or shows one. */
export default function CreateAsset({ route: { params } }: ScreenProps<'CreateAsset'>) {
  return <Form key={`${params?.action} ${params?.data?.id}`} {...params} />;
}

function Form({ data: asset, action }: NonNullable<Routes['CreateAsset']>) {
  const user = useOwnProfile();
  const catalogue = useOptions(fetchCategories, [], ({ data }) => data);
  const state = useForm(formOf(asset), rulesFor(catalogue.items));
  const { form, change, field, isValid } = state;
  const [photo, setPhoto] = useState<Photo>();
  const declare = useDeclare((missing) => change({ count: String(missing) }));
  const editable = action !== 'show';

  // Somebody whom the ERP does not know sees at once what is left to fill in.
  const mark = useEffectEvent(isValid);
  useEffect(() => {
    if (user.isUnknown && editable) mark();
  }, [user.isUnknown, editable]);

  const [send, isSending] = useAction(async ({ leave }) => {
    const count = parseInt(form.count, 10);
    if (!isValid()) return;
    if (count < 0) return showErrorMessage('Vui lòng nhập số lượng lớn hơn 0');

    const checked = action === 'control' ? asset : undefined;
    if (!checked && !photo?.uri) return showErrorMessage(localize('chupanhtruockhigui'));

    const { full_name, org_name, post_name } = (await user.ensure()) ?? {};
    const holder = checked ?? { employee_id: user.code, employee_name: full_name, org_name, post_name };
    const seen = seenAsset(form, { code: user.code, name: full_name }, holder);
    if (checked) {
      const status = form.isChecked ? 'C' : 'U';
      await postInventoryApproval({ ...seen, id: checked.id, status, note_asset: form.note_asset });
    } else if (photo) {
      const features = offerFor(form, catalogue.items).features.length > 0 ? form.features : null;
      await declare({ ...seen, status: 'C', features }, count, photo);
    }
    showSuccessMessage('Thành công');
    leave();
  });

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
        <PhotoGrid photos={[photo.uri]} size={120} onRemove={() => setPhoto(undefined)} />
      ) : (
        <ButtonCamera includeBase64={false} setImageUrl={setPhoto} />
      )}
    </FormScreen>
  );
}
