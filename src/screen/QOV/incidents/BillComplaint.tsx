/*
 * Collects a bill's code, two reasons and the photos, then sends one upload per photo. The code
 * drives a lookup, and the bill it finds decides which form useOfCode hands to useForm, so each
 * bill has choices and photos of its own. Sending checks code, bill, reasons, photos and courier
 * in that order and stops at the first that fails. Only then do the uploads run, and the message
 * tells how many photos still wait.
 */
import { useState } from 'react';

import { scanDOBILL } from '@/api/courier/bills';
import { getDataBBSuco } from '@/api/courier/incidents';
import { CustomButton } from '@/components/buttons/CustomButton';
import { CodeField } from '@/components/capture/CodeField';
import { useAction } from '@/components/data/useAction';
import { useLookup } from '@/components/data/useLookup';
import { photosAreOf, useOfCode } from '@/components/data/useOfCode';
import { useOptions } from '@/components/data/useOptions';
import { useForm } from '@/components/fields/useForm';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { FileMultiSelectCamera, type PickedPhotoFile } from '@/components/photos/FileMultiSelectCamera';
import { PhotoCard } from '@/components/photos/PhotoCard';
import { Card } from '@/components/rows/Card';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import { WaitingPhotos } from '@/features/billPhotos/WaitingPhotos';
import { ReasonField } from '@/features/incidents/ReasonField';
import { playSound } from '@/platform/sound';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage, showWarningMessage } from '@/utils/messages';
import { UploadRun, useUploadRun } from '../shared/UploadRun';
import { complaintForms, complaintRules, emptyComplaint, leastPhotos } from './complaint';

/** Records a complaint about damaged or missing goods, with the photos that prove it. */
export default function BillComplaint() {
  const courier = useCourier();
  const least = leastPhotos(courier);
  // One search text, shared by both reason fields below.
  const searchState = useState('');
  const complaints = useTypes('01');
  const cargos = useTypes('02');

  const bill = useLookup((code) => scanDOBILL({ Bill: code, androidKey: courier?.androidKey }));
  const code = bill.code.trim();
  // The bill's own code goes before the typed one, so a bill reached by another of its codes still
  // gets the same form. The typed code serves only when the record names none.
  const foundBill = bill.record ? bill.record.Bill || code : '';
  const own = useOfCode(foundBill, emptyComplaint, !!foundBill, 'QOV complaint');
  const { form, change, errorOf, isValid } = useForm(emptyComplaint, complaintRules, own.state);
  // Looks for another bill whose form holds photos, so that the empty cards can say where they
  // are. A form with neither record nor goods yields undefined or 0.
  const otherBill = own.otherWith(({ record, goods }) => record ?? goods?.length);
  const noneYet = otherBill ? photosAreOf(otherBill) : 'Không có dữ liệu';
  const { record, goods } = form;
  // Builds on the latest form, not on the goods of this render. Two photos that arrive before the
  // next render would otherwise both extend the same old list, and the first would be lost.
  const addGoods = (added: PickedPhotoFile[]) => change((latest) => ({ goods: [...latest.goods, ...added] }));

  const [sendPhotos, count] = useUploadRun();
  const [send] = useAction(async ({ leave }) => {
    if (!code) return showErrorMessage('Vui lòng nhập mã vận đơn trước');
    // Awaited before the reasons are checked, so a code without a bill is reported first.
    if (!(await bill.look())) return showErrorMessage(bill.whyNone('Vận đơn không hợp lệ'));
    if (!isValid()) return;
    // Past this line record is defined, which the list [record, ...goods] relies on.
    if (!record) return showErrorMessage('Chụp ảnh biên bản sự cố trước!');
    // The record isn't counted: with a least of 3, the record and two photos of the goods are
    // refused.
    if (goods.length < least) return showErrorMessage(`Vui lòng chụp ít nhất ${least} ảnh HH,SP bất thường`);
    // The uploads are made out in the courier's name, so both values must be there. The check also
    // narrows courier to a defined value for complaintForms.
    if (!courier?.partnerId || !courier.androidKey) {
      return showErrorMessage('Bị mất androidkey, vui lòng đăng nhập lại');
    }

    const stored = await sendPhotos(complaintForms(code, form, [record, ...goods], courier));
    // There is one flag per photo, and a photo that fails doesn't stop the others: [true, true,
    // false, true] leaves 1 waiting and brings the warning with the error sound.
    const waiting = stored.filter((isStored) => !isStored).length;
    void playSound(waiting > 0 ? 'error' : 'success');
    if (waiting > 0) showWarningMessage(`Còn ${waiting} ảnh chưa gửi: ${code}`);
    else showSuccessMessage('Cập nhật thành công');
    // The screen is left in both cases, also while photos wait.
    leave(undefined, 1000);
  });

  // A photo of the goods is removed by its path, not its index, because the list may have changed
  // since this render. If the index no longer has a photo, the path is undefined, matches none,
  // and the list stays whole.
  return (
    <FormScreen
      header={
        <>
          <HeaderBar title={localize('bbhanghoabatthuong')} />
          <WaitingPhotos />
          <CodeField lookup={bill} />
        </>
      }
      footer={<CustomButton title="Gửi" style={{ flex: 1 }} onPress={send} />}
      background={ColorPalette.background}
      busy={complaints.isLoading || cargos.isLoading || bill.isLoading}
    >
      <Card>
        <ReasonField
          label="Chọn loại khiếu nại"
          options={complaints}
          value={form.complaint}
          onPick={(complaint) => change({ complaint })}
          searchState={searchState}
          {...errorOf('complaint')}
        />
        <ReasonField
          label="Chọn loại hàng hoá"
          options={cargos}
          value={form.cargo}
          onPick={(cargo) => change({ cargo })}
          searchState={searchState}
          {...errorOf('cargo')}
        />
      </Card>
      <PhotoCard
        title="Ảnh biên bản sự cố (Tối đa 1 ảnh)"
        button={<FileMultiSelectCamera setImageUrl={(photo) => change({ record: photo })} />}
        empty={noneYet}
        photos={record ? [record.path] : []}
        onRemove={() => change({ record: undefined })}
      />
      <PhotoCard
        title={`Ảnh HH, SP bất thường (0${least} ảnh)`}
        button={<FileMultiSelectCamera multi setImageUrl={(photo) => addGoods([photo])} setImageArrUrl={addGoods} />}
        empty={noneYet}
        photos={goods.map(({ path }) => path)}
        onRemove={(index) =>
          change((latest) => ({ goods: latest.goods.filter(({ path }) => path !== goods[index]?.path) }))
        }
      />
      <UploadRun count={count} title="Đang xử lý ảnh" unit=" ảnh" />
    </FormScreen>
  );
}

/**
 * Both lists of reasons come from one service and differ only in Type: '01' fills the complaints,
 * '02' the kinds of goods.
 */
function useTypes(Type: '01' | '02') {
  const courier = useCourier();
  // The courier is only a condition here and isn't sent; without one there are no arguments to ask
  // with.
  return useOptions(getDataBBSuco, courier && [{ Type }], ({ data }) => data);
}
