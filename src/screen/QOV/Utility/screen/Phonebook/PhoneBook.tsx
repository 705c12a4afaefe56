/*
 * Finds the staff of a branch, or of one post office in it, and lists them as cards. A picked
 * branch makes its post offices load, but the staff are looked up when search copies the choice
 * into asked, the question that useLoad answers. The cards therefore belong to the last search and
 * not to what the pickers show at the moment. The filter, the cards and the view for an empty list
 * share one FlatList.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';

import {
  fetchEmpHrm,
  fetchOrgHrm,
  fetchPostHrm,
  type PhoneBookBranch,
  type PhoneBookPostOffice,
} from '@/api/hr/phoneBook';
import { PressBase } from '@/components/buttons/PressBase';
import { useLoad } from '@/components/data/useLoad';
import { useOptions } from '@/components/data/useOptions';
import { MyHeader } from '@/components/headers/MyHeader';
import { Feather } from '@/components/icons/Feather';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { Screen } from '@/components/screen/Screen';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { useCourier } from '@/store/useCourier';
import { showErrorMessage } from '@/utils/messages';
import defaultAvatar from './Avatar.png';
import { EmployeeCard } from './EmployeeCard';

/**
 * Branches with these codes are kept out of the picker.
 */
const unlisted = ['DT', 'HT'];

/** The staff of a branch, or of one of its post offices. */
export default function PhoneBook() {
  const courier = useCourier();
  const [branch, setBranch] = useState<PhoneBookBranch>();
  const [office, setOffice] = useState<PhoneBookPostOffice>();
  // The arguments of the last search; undefined until the first one, so that opening the page
  // looks up nobody.
  const [asked, setAsked] = useState<Parameters<typeof fetchEmpHrm>>();
  // Both pickers share this text, which is why pick empties it: words typed to find a branch would
  // otherwise filter the post offices.
  const searchState = useState('');
  const branches = useOptions(
    fetchOrgHrm,
    courier && [],
    ({ data }) => data?.filter(({ org_code }) => !unlisted.includes(org_code)),
    { warns: true },
  );
  // There is no question, and so no request, until a branch is picked.
  const offices = useOptions(fetchPostHrm, branch && [{ org_code: branch.org_code }], ({ data }) => data, {
    warns: true,
  });
  const found = useLoad(fetchEmpHrm, asked, { asksOnReturn: 'toApp' });

  // Takes both choices at once. Picking a branch passes no office, which drops the old one, since
  // it belongs to the former branch.
  function pick(newBranch?: PhoneBookBranch, newOffice?: PhoneBookPostOffice) {
    searchState[1]('');
    // Picking the same branch again leaves the state as it is and would load nothing, so offices
    // that failed to load are asked for again here.
    if (offices.error && newBranch === branch) offices.reload();
    setBranch(newBranch);
    setOffice(newOffice);
  }

  function search() {
    if (!branch?.org_code) return showErrorMessage('Vui lòng chọn chi nhánh');
    const question = { org_code: branch.org_code, cur_emp_code: courier?.partnerId, post_office_id: office?.id };
    // Each search builds new objects, so questions are compared by their JSON text. An equal one
    // is loaded again and another one is set. Without an office, post_office_id is undefined and
    // JSON leaves it out, which makes the search cover the whole branch. Before the first search
    // asked gives no text at all, so the question is set.
    if (JSON.stringify(asked) === JSON.stringify([question])) found.reload();
    else setAsked([question]);
  }

  const picker = { look: 'form', search: 'Tìm kiếm', searchState } as const;
  // Failed branches come first, because without them no search can be made.
  const retry = branches.error ? branches.reload : found.retry;

  // The filter scrolls away with the cards, which need the room.
  const filter = (
    <View style={styles.filter}>
      <PickField
        {...picker}
        label="Chi nhánh"
        placeholder="Chọn chi nhánh"
        value={branch?.org_name}
        options={branches}
        textOf={({ org_name }) => org_name}
        isChosen={({ org_code }) => org_code === branch?.org_code}
        onPick={(picked) => pick(picked)}
      />
      <PickField
        {...picker}
        label="Bưu cục"
        placeholder="Chọn bưu cục"
        editable={!!branch}
        value={office?.post_name}
        options={offices}
        textOf={({ post_name }) => post_name}
        isChosen={({ id }) => id === office?.id}
        onPick={(picked) => pick(branch, picked)}
      />
      <PressBase disabled={!branch} style={[styles.row, styles.search, !branch && styles.pale]} onPress={search}>
        <Feather name="search" size={18} color={ColorPalette.title} />
        <Text style={styles.title}>Tìm kiếm</Text>
      </PressBase>
    </View>
  );

  // The list is emptied while a search runs or after it has failed, so the cards of the former
  // search do not pass for the new answer. ListEmptyComponent then shows the progress or the
  // retry.
  return (
    <Screen header={<MyHeader title="Danh bạ nhân viên" />} busy={branches.isLoading || offices.isLoading}>
      <FlatList
        tabIndex={0}
        data={found.isLoading || found.error ? [] : found.data?.data}
        contentContainerStyle={styles.list}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={filter}
        renderItem={({ item }) => <EmployeeCard employee={item} />}
        ListEmptyComponent={
          retry ? <NoAnswerView onRetry={retry} /> : <Nobody isSearching={found.isLoading} hasBranch={!!branch} />
        }
      />
    </Screen>
  );
}

/**
 * Stands in for the cards when there are none and nothing can be retried. A running search goes
 * before both hints, whatever has been picked.
 */
function Nobody({ isSearching, hasBranch }: { isSearching: boolean; hasBranch: boolean }) {
  if (isSearching) {
    return (
      <View style={styles.nobody}>
        <ActivityIndicator size="large" color="#58cc02" />
        <Text style={styles.hint}>Đang tìm kiếm...</Text>
      </View>
    );
  }
  return (
    <View style={styles.nobody}>
      {hasBranch ? (
        <Image accessibilityLabel="" source={defaultAvatar} style={styles.picture} />
      ) : (
        <Feather name="filter" size={56} color="#1cb0f6" />
      )}
      <Text style={styles.title}>{hasBranch ? 'Không tìm thấy nhân viên' : 'Chọn bộ lọc'}</Text>
      <Text style={styles.hint}>
        {hasBranch ? 'Vui lòng thử lại với bộ lọc khác' : 'Vui lòng chọn chi nhánh và bưu cục để tìm kiếm'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10, padding: 12 },
  filter: { gap: 10 },
  row: { flexDirection: 'row', gap: 10 },
  search: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    borderRadius: 10,
    backgroundColor: '#58cc02',
  },
  pale: { backgroundColor: '#b5e597' },
  nobody: { alignItems: 'center', gap: 10, padding: 32 },
  picture: { width: 96, height: 96, opacity: 0.5 },
  title: textStyle(16, 'semibold', 600, ColorPalette.title),
  hint: { textAlign: 'center', color: ColorPalette.secondaryText },
});
