/*
 * Shows the guests in a search modal that stays open as long as it is mounted. The typed text is
 * kept in state, and a deferred copy of it filters the rows by employee code. The list is handed
 * to the modal as its content, and each guest's check-in flag picks one of two labelled icons.
 */
import { useDeferredValue, useState } from 'react';
import { FlatList, View } from 'react-native';

import type { PartyGuestRecord } from '@/api/courier/party';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { ModalWithSearch } from '@/components/sheets/ModalWithSearch';
import { GuestRow } from './guestList';
import { countOf } from './party';

/** Everybody who is invited, to be searched by code. The counts are of all of them. */
export function Guests({ guests, onClose }: { guests: PartyGuestRecord[]; onClose: () => void }) {
  const [search, setSearch] = useState('');
  // Typing redraws the field first and the rows after it, so the list may lag a moment behind. An
  // empty text is part of every code and keeps all rows; '45' keeps 145 but not 2.
  const wanted = useDeferredValue(search);

  const head = Object.entries({
    'Tổng nhân viên/ Đã checkin': countOf(guests, 'QOV'),
    'Tổng đối tác/ Đã checkin': countOf(guests, 'KHACHHANG'),
    'Tên nhân viên': 'Check in',
  }).map(([label, value]) => (
    <GuestRow key={label} isHead left={label}>
      {value}
    </GuestRow>
  ));

  const list = (
    <FlatList
      tabIndex={0}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={20}
      data={guests.filter(({ emp_code }) => emp_code.includes(wanted))}
      keyExtractor={({ id }) => String(id)}
      ListHeaderComponent={<>{head}</>}
      renderItem={({ item: { emp_code, full_name = '', is_checkin } }) => (
        <GuestRow left={`${emp_code} - ${full_name}`}>
          <Mark {...(is_checkin === 0 ? marks.awaited : marks.there)} />
        </GuestRow>
      )}
    />
  );

  return (
    <ModalWithSearch
      modalVisible
      scrolls={false}
      setModalVisible={onClose}
      search={search}
      setSearch={setSearch}
      Content={list}
    />
  );
}

const marks = {
  awaited: { label: 'Chưa checkin', name: 'close', color: 'red' },
  there: { label: 'Đã checkin', name: 'check-all', color: 'green' },
} as const;

/**
 * The icon alone would tell a screen reader nothing, so the label goes on the view around it.
 */
const Mark = ({ label, ...icon }: (typeof marks)[keyof typeof marks]) => (
  <View accessible role="img" aria-label={label}>
    <MaterialCommunityIcons size={22} {...icon} />
  </View>
);
