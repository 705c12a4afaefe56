/*
 * Shows one booking for reading: the reason given for its status, its main rows, the trip in
 * charge and its numbered places. The reason hangs on the status having a word in `reasonWords`,
 * the trip on having an id.
 */
import type { ReactNode } from 'react';

import type { BookingDraft, BookingDraftPlace } from '@/api/transport/bookingDrafts';
import { Card } from '@/components/rows/Card';
import { InfoRows } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { CardHead } from '../shared/CardHead';
import { warehouseLabel } from '../shared/loads';
import { Block, Section } from '../shared/Section';
import { TripBadge } from '../shared/TripBadge';
import { reasonWords } from './actions';
import { areaOf, draftRows, statusOf } from './draftTexts';
import { AssignedTrip, phoneRow } from './DraftTrips';
import { PlaceBlock } from './PlaceBlock';

/**
 * The phone row keeps its default empty label here, so no row of `draftRows` may have an empty
 * label too.
 */
const rows = [...draftRows, phoneRow((draft: BookingDraft) => draft.user_created?.phone)];

/**
 * An id of 0, "0", "" or none means a place without a warehouse, which is titled by its address.
 * Otherwise the place's own `to_wh_name` replaces the name in the warehouse record.
 */
const titleOf = ({ to_wh_id, to_wh_name, warehouses, address }: BookingDraftPlace) =>
  Number(to_wh_id) ? warehouseLabel({ ...warehouses, warehouse_name: to_wh_name }) : address;

/** A booking with its trip and its stops. `children` follow the stops. */
export function DraftFacts({ draft, children }: { draft: BookingDraft; children?: ReactNode }) {
  // Statuses without an entry give no word, and then the whole reason block is left out.
  const word = reasonWords[draft.booking_draft_status ?? ''];

  return (
    <>
      {!!word && (
        <Block tint="#FFE3DA">
          <CardHead title={`Lý do ${word}`} />
          <Text>{draft.reject_reason}</Text>
        </Block>
      )}
      <Card>
        <CardHead title={draft.booking_draft_code}>
          <TripBadge trip={statusOf(draft)} />
        </CardHead>
        <InfoRows item={draft} rows={rows} missing="" />
      </Card>
      {!!draft.trip?.id && <AssignedTrip trip={draft.trip} />}
      <Section title="Chi tiết báo tải">
        {draft.details?.map((place, index) => (
          <PlaceBlock
            key={index}
            position={index + 1}
            title={titleOf(place)}
            area={Number(place.province_id) ? areaOf(place) : undefined}
            place={place}
          />
        ))}
        {children}
      </Section>
    </>
  );
}
