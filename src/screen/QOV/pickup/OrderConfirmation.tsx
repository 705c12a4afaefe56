/*
 * Confirms a pickup, in one screen body shared by two routes. Each route passes a kind, which sets
 * the label, the text filters and whether the order has lines. useOrderPickup holds the bill, the
 * draft and the confirm step, and the cards below read and change that one state.
 */
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { ButtonCameraFile } from '@/components/photos/ButtonCameraFile';
import { ParcelLabelLayout, parcelsOf, ProjectParcelLabelLayout } from '@/components/printing/parcelLabel';
import { printLabels } from '@/components/printing/printLabels';
import { AgreeCancelDialog } from '@/components/sheets/AgreeCancelDialog';
import { Confirmation, type ConfirmationKind } from '@/features/pickup/Confirmation';
import { GoodsCard } from '@/features/pickup/GoodsCard';
import type { ScreenProps } from '@/navigation/params';
import { replaceSpecialCharacters, replaceSpecialCharactersSplash } from '@/utils/texts';
import type { PickupRouteParams } from './order';
import { Fees, Quantities, Sizes } from './OrderCards';
import { useOrderPickup } from './useOrderPickup';

/**
 * What differs between the two routes, on top of what Confirmation itself asks for.
 */
type Kind = ConfirmationKind & {
  hasLines: boolean;
  label: typeof ParcelLabelLayout;
  /**
   * May be left out, in which case the note is kept as typed.
   */
  noteFilter?: (typed: string) => string;
};

const project: Kind = {
  hasLines: false,
  label: ProjectParcelLabelLayout,
  PhotoButton: ButtonCameraFile,
  editsSenderPhone: true,
  filters: { receiver: replaceSpecialCharacters },
};

/**
 * Takes over the project settings and replaces some. filters has to be spread again, since the new
 * object replaces the old one whole and the receiver filter would be lost.
 */
const online: Kind = {
  ...project,
  hasLines: true,
  label: ParcelLabelLayout,
  filters: { ...project.filters, receiverAddress: replaceSpecialCharactersSplash },
  noteFilter: replaceSpecialCharactersSplash,
};

/**
 * Keyed by the bill code, so another bill starts with fresh state instead of the last one's draft.
 */
export const DoOnlineBill = ({ route: { params } }: ScreenProps<'DoOnlineBill'>) => (
  <OrderConfirmation key={params.billcode} params={params} kind={online} />
);

export const DoBillDuAn = ({ route: { params } }: ScreenProps<'DoBillDuAn'>) => (
  <OrderConfirmation key={params.billcode} params={params} kind={project} />
);

function OrderConfirmation({ params, kind }: { params: PickupRouteParams; kind: Kind }) {
  // Called once here and handed down, so that the cards, the dialog and the confirm button work on
  // the same draft.
  const pickup = useOrderPickup(params, kind.hasLines);
  const { bill, draft } = pickup;
  const { photo, otherFeeNote } = draft.form;

  // resultCal in the route params picks between editable quantities and fixed sizes. In the note,
  // ?? falls back to the typed text only when there is no filter result, so an emptied note stays
  // empty. Agreeing in the dialog confirms again with the draft's photo and true as the second
  // argument, and does nothing without a photo.
  return (
    <Confirmation
      order={bill.form}
      draft={draft}
      kind={kind}
      busy={pickup.isBusy}
      print={() => printLabels(kind.label, parcelsOf(bill.form))}
      onConfirm={pickup.confirm}
    >
      <GoodsCard
        order={bill.form}
        draft={draft}
        tiles={['hanghoa', 'chungtu', 'sinhpham']}
        fields={
          <OutlinedTextField
            label="Ghi chú"
            value={otherFeeNote}
            onChangeText={(typed) => draft.change({ otherFeeNote: kind.noteFilter?.(typed) ?? typed })}
          />
        }
        quantities={params.resultCal ? undefined : <Quantities bill={bill} />}
        sizes={params.resultCal && <Sizes bill={bill.form} />}
      />
      <Fees {...pickup} />
      <AgreeCancelDialog
        title="Chú ý"
        text="Đơn đã hủy giao từ KH. Bạn có muốn tiếp tục xác nhận DO và nhập kho?"
        visible={pickup.isAsking}
        onClose={pickup.setAsking}
        onConfirm={() => photo && pickup.confirm(photo, true)}
      />
    </Confirmation>
  );
}
