/*
 * Confirms a pickup: the courier corrects the receiver and the goods, takes a photo, prints labels
 * and sends it all. The bill with its quote is one state and the editable draft another, which
 * starts from the bill. At confirmation the order is read again; if it has changed, the bill,
 * draft and price are renewed and the courier must confirm once more. After a success the photo
 * upload follows and the screens of this bill are closed.
 */
import { useState } from 'react';

import { sectionUpload } from '@/api/common/uploads';
import { checkBillStatus } from '@/api/courier/bookings';
import { ConfirmBillQOX } from '@/api/courier/pickups';
import { useAction } from '@/components/data/useAction';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { useForm } from '@/components/fields/useForm';
import { ButtonCamera } from '@/components/photos/ButtonCamera';
import { parcelsOf } from '@/components/printing/parcelLabel';
import { printLabels } from '@/components/printing/printLabels';
import { SwitchRow } from '@/components/rows/SwitchRow';
import { confirmStep } from '@/features/billPhotos/confirmStep';
import { usePosition } from '@/features/delivery/usePosition';
import { Charges } from '@/features/pickup/Charges';
import { Confirmation, type ConfirmationKind } from '@/features/pickup/Confirmation';
import { receiverRules, type GoodsKind } from '@/features/pickup/draft';
import { GoodsCard } from '@/features/pickup/GoodsCard';
import { useCorrections } from '@/features/pickup/useCorrections';
import { TitledCard } from '@/features/pickup/TitledCard';
import { PAY } from '@/features/pricing/shipment';
import type { ScreenProps } from '@/navigation/params';
import { endRoute, finishFor } from '@/navigation/ref';
import type { Photo } from '@/platform/images';
import { askForLocation } from '@/platform/location';
import { useCourier } from '@/store/useCourier';
import { askPrice, orderOf, type PricedBooking } from './calculation';
import { confirmationOf, pickupAmount, startOf } from './confirmation';
import { ExpressParcelLabelLayout } from './label';

/**
 * These names must be the ones that startOf chooses between, or the tile of the booked kind would
 * not be there to select.
 */
const GOODS_TYPE_TILES: GoodsKind[] = ['hanghoa', 'chungtu'];

const kind: ConfirmationKind = { PhotoButton: ButtonCamera, editsSenderPhone: false, clearable: true, filters: {} };

/** Confirms that a booked and priced bill has been picked up. */
export default function DoOnlineBillQOX({ route: { params } }: ScreenProps<'DoOnlineBillQOX'>) {
  // ExpressPickup copies the params into state when it mounts. Without the key, another bill would
  // show the former one's data.
  return <ExpressPickup key={params.billcode} given={params} />;
}

function ExpressPickup({ given }: { given: PricedBooking }) {
  const courier = useCourier();
  // State rather than the params, because corrections and a new quote replace it while the screen
  // is open.
  const [bill, setBill] = useState(given);
  const draft = useForm(startOf(bill), receiverRules, `QOX pickup ${bill.billcode}`);
  const { otherFee, deductsFromCod } = draft.form;
  const position = usePosition(askForLocation);

  // Compares the order as booked with the order as it is now, before anything is sent. A bill that
  // is paid later has nothing to ask a price with, so the zero amounts of its quote stay.
  const confirmOnce = useCorrections({
    order: bill,
    ordered: bill.booked,
    // The answer is laid over the booked record, so a field it does not contain keeps its booked
    // value instead of looking like a change.
    read: async () => ({ ...bill.booked, ...(await checkBillStatus({ id: bill.billcode })).data }),
    asShown: orderOf,
    // The newly read order becomes the booked one, so the same change is not found again at the
    // next press. The draft is renewed from the corrected bill, not from the one of this render.
    show(booked, corrections) {
      const corrected = { ...bill, ...corrections, booked };
      setBill(corrected);
      draft.renew(startOf(corrected));
    },
    asked: bill.PayMethod === PAY.later ? undefined : bill.asked,
    // The question held in the bill has no androidKey, so the current courier's is added.
    price: (asked) => askPrice({ androidKey: courier?.androidKey, ...asked }),
    // Works on the held state, because show may have replaced the bill while the price was on its
    // way; spreading the bill of this render would undo the corrections. The question and its
    // quote change together.
    showPrice: (quote, asked) => setBill((held) => ({ ...held, asked, resultCal: quote })),
  });

  // Takes the photo from the confirmation and sends the bill as this render shows it. When
  // confirmOnce finds a change, the next press runs with the renewed bill and builds a new body.
  // The position is read at the press, and nothing is added when there is none.
  const [confirm, isConfirming] = useAction(async ({ leave }, photo: Photo) => {
    if (!courier) throw new Error('No courier is logged in');
    const body = { androidKey: courier.androidKey, ...confirmationOf(bill, draft.form, position.current) };
    const data = { obj_type: 'bills', img_type: 'bill_img_from_app_lien_trang', object_id: bill.billcode } as const;
    await confirmOnce(() =>
      confirmStep(
        'pickup',
        body,
        [sectionUpload('QOX', { section: 'qox_section_bill_image', data, photo, code: bill.billcode })],
        async (pickup) => (await ConfirmBillQOX(pickup)).ReturnMessage,
      ),
    );
    // Matches the calculator that was opened for this very bill; one opened from a menu has no
    // databill and does not match.
    endRoute('CalculatorIndexQox', (opened) => opened?.databill?.do_code === bill.billcode);
    leave(() => finishFor(['DoOnlineBillQOX'], 'BookingBill'), 1000);
  });

  // One label for each parcel, all with the same bill and the draft as it stands, so corrections
  // are printed even before they are confirmed.
  const print = () =>
    printLabels(
      ExpressParcelLabelLayout,
      parcelsOf(bill).map(() => ({ bill, draft: draft.form })),
    );

  // The amount to collect follows the extra fee as it is typed. The switch for deducting from the
  // COD does not alter it: it travels with the confirmation as a flag.
  return (
    <Confirmation order={bill} draft={draft} kind={kind} busy={isConfirming} print={print} onConfirm={confirm}>
      <GoodsCard
        order={bill}
        draft={draft}
        tiles={GOODS_TYPE_TILES}
        fields={
          <>
            <OutlinedTextField label="Nội dung hàng hoá" {...draft.field('description')} />
            <OutlinedTextField label="Ghi chú" {...draft.field('note')} />
          </>
        }
      />
      <TitledCard title="Phí dịch vụ">
        <Charges order={bill} quote={bill.resultCal} otherFee={otherFee} toCollect={pickupAmount(bill, otherFee)} />
        <SwitchRow
          label="Trừ cước vào tiền thu hộ"
          isOn={deductsFromCod}
          onChange={(isOn) => draft.change({ deductsFromCod: isOn })}
        />
      </TitledCard>
    </Confirmation>
  );
}
