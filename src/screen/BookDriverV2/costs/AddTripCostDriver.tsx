/*
 * Lets the driver enter several costs of a trip and send them together, or change one stored cost.
 * The cards are a kept list: edits pass through setDrafts, and finish checks the shown drafts
 * before it hands them to createCosts or updateCost. New cards leave the list as they are stored,
 * while a change goes through useChange, which compares the stored cost with the one that was
 * edited. Once something is stored, or may be, going back leads to the cost list with isCreated
 * set.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { getTransportTripCostByID, updateTransportTripCost, type TripCostRecord } from '@/api/transport/tripCosts';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { StoredEarlier } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { shows, useChange } from '@/components/data/useChange';
import { useKeptList } from '@/components/data/useKeptForm';
import { useLoad } from '@/components/data/useLoad';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import type { Routes, ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { numberWithCommas } from '@/utils/numbers';
import { Refusal } from '@/utils/refusal';
import { ActionButton, navy } from '../shared/ActionButton';
import { draftOfChange } from '../shared/draftOfChange';
import { CostCard } from './CostCard';
import { draftOf, formOf, isComplete, renewed, type TripCostDraft } from './costDraft';
import { bringTotal } from './statement';
import { sendPhotosOf, updateCost, useCreateCosts } from './storeCost';

/** New costs of a trip, each on its own card, or the change of a stored one. */
export default function AddTripCostDriver({ route: { params } }: ScreenProps<'AddTripCostDriver'>) {
  // Another cost or mode gets another key, so the form starts afresh instead of carrying its error
  // marks and flags over.
  return <CostForm key={`${params.id} ${params.isEdit}`} {...params} />;
}

/**
 * For new costs id is the trip itself, and tripId falls back to it. For a change id is the cost,
 * and idTransport has to name the trip.
 */
function CostForm({ id, isEdit, idTransport: tripId = id }: Routes['AddTripCostDriver']) {
  const stored = useLoad(getTransportTripCostByID, isEdit ? [id] : undefined, { asksOnReturn: false });
  const cost = stored.data?.data;
  // Made once, because a blank draft gets a random key: a new one on each render would be another
  // card each time.
  const [start] = useState(() => (isEdit ? [] : [draftOf()]));
  const [kept, setKept] = useKeptList(isEdit ? draftOfChange('cost', cost) : `Driver costs of ${tripId}`, start);
  /** A stored cost stands there as it is until something is changed. */
  const shownOf = (list: TripCostDraft[]) => (cost && list.length === 0 ? [draftOf(cost)] : list);
  const drafts = shownOf(kept);
  // Work starts from the shown list, not the kept one. At the first edit of a stored cost the kept
  // list is still empty, and mapping over that would lose the edit.
  const setDrafts = (work: (all: TripCostDraft[]) => TripCostDraft[]) => setKept((all) => work(shownOf(all)));
  const [before, setBefore] = useState(cost);
  // Compared while rendering, so the cards follow a reloaded cost at once. The first load has no
  // earlier cost to tell the user's entries from, so it renews nothing.
  if (cost !== before) {
    setBefore(cost);
    if (cost && before) setKept((all) => all.map((draft) => renewed(draft, before, cost)));
  }

  const [showsErrors, setShowsErrors] = useState(false);
  const [hasStored, setHasStored] = useState(false);
  const searchState = useState('');
  const navigation = useNavigation();
  const createCosts = useCreateCosts(tripId);
  // Only the cleanup does anything: the photos of a stored cost are sent when its form is left,
  // not when it opens.
  useEffect(() => (isEdit ? () => void sendPhotosOf(id) : undefined), [isEdit, id]);

  const change = (key: string, part: Partial<TripCostDraft>) =>
    setDrafts((all) => all.map((draft) => (draft.key === key ? { ...draft, ...part } : draft)));
  const remove = (key: string) => setDrafts((all) => all.filter((draft) => draft.key !== key));
  const backToList = () => navigate('TripCostDriver', { id: tripId, isCreated: true });

  function removePhoto({ key, img, deletedPhotos }: TripCostDraft, index: number) {
    // A photo that was added in this form has no id and simply goes. A stored one is also noted,
    // since the service has to be told to delete it.
    const storedId = img[index]!.id;
    change(key, {
      img: img.filter((_, place) => place !== index),
      ...(storedId !== undefined && { deletedPhotos: [...deletedPhotos, storedId] }),
    });
  }

  /** A card that is stored leaves the form, so that another try sends only the rest. */
  function onStored({ key }: TripCostDraft) {
    setHasStored(true);
    remove(key);
  }

  // The stored cost takes the same way through draftOf and formOf as the user's card, so both
  // sides compare alike: a null tax_code is '' on both.
  const fieldsOf = (cost: TripCostRecord) => ({ ...formOf(tripId, draftOf(cost)), imgs: cost.imgs });
  const changes = useChange<ReturnType<typeof fieldsOf>>({
    read: async () => fieldsOf((await stored.current())!.data),
    rows: [
      { label: 'Nhóm phí', value: (cost) => cost.cost_category_name },
      { label: 'Chi phí bao gồm VAT (Vnđ)', value: ({ amount }) => numberWithCommas(amount) },
      { label: 'Số hóa đơn', value: (cost) => cost.invoice_number },
    ],
    // Equal fields are not enough: while a photo that was to go is still listed, the change does
    // not count as stored.
    isStored: (now, edited) =>
      shows(now, edited) && !now.imgs?.some((photo) => drafts[0]?.deletedPhotos.includes(photo.id)),
  });
  // The photos are read for the comparison only and are taken out before sending. Those to delete
  // go as one text, such as "12,15".
  const update = (draft: TripCostDraft) =>
    changes.change(
      updateTransportTripCost,
      ({ imgs: _, ...now }) => [id, { ...now, img_delete: draft.deletedPhotos.join(',') }],
      fieldsOf(cost!),
      formOf(tripId, draft),
    );

  const [finish, isSaving] = useAction(async ({ leave }) => {
    // A change without a card has no loaded cost behind it, so the button loads again and sends
    // nothing.
    if (isEdit && drafts.length === 0) return void stored.reload();
    if (drafts.length === 0 || !drafts.every(isComplete)) {
      setShowsErrors(true);
      return showErrorMessage('Vui lòng nhập đầy đủ thông tin!');
    }
    // A change has a single card, since adding and deleting are offered only for new costs.
    const storing = isEdit
      ? updateCost(tripId, id, drafts[0]!, () => update(drafts[0]!))
      : createCosts(drafts, onStored);
    await storing
      .catch((error: unknown) => {
        // Perhaps one is stored: the statement's total has to follow then too.
        if (error instanceof StoredEarlier || !(error instanceof Refusal)) setHasStored(true);
        // Thrown on, so that the success message and the way back to the list are skipped.
        throw error;
      })
      .finally(() => {
        // Who has left does not pass through the list again, which would bring that total.
        if (!navigation.isFocused()) void bringTotal(tripId);
      });
    showSuccessMessage(isEdit ? 'Cập nhật chi phí thành công' : 'Thêm chi phí thành công');
    leave(backToList);
  });

  return (
    <FormScreen
      title={isEdit ? 'Cập nhật chi phí' : 'Thêm chi phí'}
      busy={isSaving || stored.isLoading}
      onBack={hasStored ? backToList : undefined}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={<ActionButton title="Hoàn tất" icon="check" onPress={() => finish()} />}
    >
      {drafts.map((draft) => (
        <CostCard
          key={draft.key}
          draft={draft}
          showsErrors={showsErrors}
          searchState={searchState}
          onChange={(part) => change(draft.key, part)}
          onRemovePhoto={(index) => removePhoto(draft, index)}
          onDelete={isEdit ? undefined : () => remove(draft.key)}
        />
      ))}
      {drafts.length === 0 && (
        <EmptyListView title="Không có dữ liệu" isLoading={isSaving || stored.isLoading} retry={stored.retry} />
      )}
      {!isEdit && (
        <ButtonCustom
          title="Thêm chi phí"
          type="secondary"
          color={ColorPalette.fleetBlue}
          style={styles.add}
          onPress={() => setDrafts((all) => [...all, draftOf()])}
        />
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ add: { alignSelf: 'stretch', borderStyle: 'dashed', backgroundColor: '#EAF3FF' } });
