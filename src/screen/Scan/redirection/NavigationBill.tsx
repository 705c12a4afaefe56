/*
 * Lists the redirectable orders of some days in phone groups and hands the selected ones to one
 * employee. The days make the filter for the groups, the orders of the loaded groups feed the
 * selection, and a picked employee is checked with the service by id. Redirecting needs orders, a
 * selection, an employee and a passed check, tested in that order. A success clears the selection
 * and reloads the groups; a failure is shown and leaves the selection for another try.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getListDetailsPartner_QOV, navigationBill_QOV } from '@/api/courier/redirections';
import { getDetailsPartner_QOV } from '@/api/courier/warehouseCodes';
import { PagedList } from '@/components/data/PagedList';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useFromToday } from '@/components/data/useDay';
import { useLookup } from '@/components/data/useLookup';
import { useOptions } from '@/components/data/useOptions';
import { usePagedList } from '@/components/data/usePagedList';
import { useSelection } from '@/components/data/useSelection';
import { useUser } from '@/store/users';
import { DayRange, lastWeek, startOf, type Days } from '../shared/DayRange';
import { FlashMessageInfo, FlashMessageSuccess, telling, warn } from '../shared/feedback';
import { PersonInputIcon } from '../shared/icons';
import { ScanButton } from '../shared/ScanButton';
import { ScanSelect, ValidityMark } from '../shared/ScanInput';
import { ScanScreen } from '../shared/ScanScreen';
import { GroupCard } from './GroupCard';
import { ModalSearchListItem, type RedirectEmployee } from './ModalSearchListItem';
import { groupPages } from './orderGroups';

/**
 * Wrapped once outside the component, so the hooks get the same functions on each render.
 */
const loadGroups = telling(groupPages, warn);
const loadEmployees = telling(getListDetailsPartner_QOV, warn);
const checkEmployee = telling(getDetailsPartner_QOV, warn);

/** Hands orders over to another employee, whom the service has accepted. */
export default function NavigationBill() {
  // Without a user these are empty texts, and the employees and groups below then get undefined in
  // place of their parameters.
  const { AndroidKey: androidKey = '', partner_id: userId = '' } = useUser('Scan') ?? {};
  const [days, setDays] = useFromToday(lastWeek);
  const [employee, setEmployee] = useState<RedirectEmployee>();
  const employees = useOptions(loadEmployees, androidKey ? [{ androidKey }] : undefined, ({ data }) => data?.partner);
  const filter = { androidKey, pageQuery: 1, startDate: startOf(days.fromDate), endDate: startOf(days.toDate) };
  const groups = usePagedList(loadGroups, androidKey ? filter : undefined, {
    silent: true,
  });
  // The groups are flattened because single orders are selected, across groups. The doCode tells
  // orders apart.
  const selection = useSelection(
    groups.items.flatMap(({ data }) => data),
    ({ doCode }) => doCode,
  );
  // The argument is the employee's id as text, given by choose. It is read again later as
  // check.code, next to the record that shows it was accepted.
  const check = useLookup((BPartnerValue) => checkEmployee({ androidKey, BPartnerValue, IsCheckAndroidKey: 'Y' }), {
    silent: true,
  });
  // Stays undefined until somebody is picked, which leaves the field to its placeholder.
  const chosen = employee && [employee.employee_id, employee.employee_name].join(' - ');

  // The selected orders may not lie within the new days, so the selection starts again from
  // nothing.
  function changeDays(changed: Days) {
    setDays(changed);
    selection.clear();
    employees.reload();
  }

  function choose(picked: RedirectEmployee) {
    // The name shows at once while the check runs. Its outcome is read from check.record, so the
    // promise is not awaited here. The id may be a number, hence the conversion to text.
    setEmployee(picked);
    void check.reload(String(picked.employee_id));
  }

  const { change } = useChange<typeof selection.selected>({
    // Gives those of the shown orders that are still in the current list. If that list is not to
    // be had, the result is undefined and not an empty array, which isDecided would count as
    // finished.
    async read(shown) {
      const orders = (await groups.current())?.flatMap(({ data }) => data);
      return orders?.filter(({ doCode }) => shown.some((one) => one.doCode === doCode));
    },
    // True only when none of the shown orders is left; with two of three still listed it is false.
    isDecided: (now) => now.length === 0, // a colleague may have taken one of them
    rows: selection.selected.map(({ doCode }) => ({
      label: doCode,
      // An order missing from the list that was read counts as dealt with.
      value: (orders) => (orders.some((one) => one.doCode === doCode) ? 'Chờ điều hướng' : 'Đã xử lý'),
    })),
  });
  const [redirect, isRedirecting] = useAction(async () => {
    if (groups.items.length === 0) return FlashMessageInfo('Không thể điều hướng khi không có dữ liệu !');
    if (selection.selected.length === 0) return FlashMessageInfo('Vui lòng chọn đơn để điều hướng !');
    if (!employee) return FlashMessageInfo('Vui lòng chọn nhân viên để điều hướng !');
    // A picked employee is not enough: the check has to have a record, so a refused or unfinished
    // check stops here.
    if (!check.record) return FlashMessageInfo('Nhân viên không hượp lệ để điều hướng !');
    try {
      // Tuples of one, since all the bills go to a single employee. The code is the one that was
      // checked, and the name comes from the picked row.
      const to: { empCodes: [string]; empNames: [string] } = {
        empCodes: [check.code],
        empNames: [employee.employee_name],
      };
      // Built from the orders that change passes in, so the bills follow that list and not the
      // selection as it stood at the press.
      const bodyOf = (orders: typeof selection.selected) => ({
        userId,
        bills: orders.map(({ doCode }) => doCode),
        ...to,
      });
      await change(navigationBill_QOV, (now) => [bodyOf(now)], selection.selected);
      // Reached only if the change did not throw. The selection goes before the reload, so orders
      // already handed over do not remain selected.
      selection.clear();
      groups.reload();
      FlashMessageSuccess(`Điều hướng thành công tới nhân viên ${chosen}`);
    } catch (error) {
      warn(error);
    }
  });

  // The mark beside the employee appears with the first pick and is valid only while the check has
  // a record.
  return (
    <ScanScreen
      title="Đơn điều hướng"
      footer={<ScanButton inRow title="ĐIỀU HƯỚNG" onPress={redirect} />}
      busy={employees.isLoading || groups.isLoading || check.isLoading || isRedirecting}
    >
      <View style={styles.filter}>
        <DayRange days={days} onChange={changeDays} />
        <ScanSelect
          label="Nhân viên"
          placeholder="Chọn nhân viên"
          icon={PersonInputIcon}
          value={chosen}
          trailing={employee && <ValidityMark isValid={!!check.record} />}
        >
          {(sheet) => <ModalSearchListItem {...sheet} employees={employees} chosen={employee} onPick={choose} />}
        </ScanSelect>
      </View>
      <PagedList
        list={groups}
        empty="Không có đơn"
        renderItem={(group) => <GroupCard group={group} selection={selection} />}
      />
    </ScanScreen>
  );
}

const styles = StyleSheet.create({ filter: { gap: 10, padding: 12, paddingBottom: 4 } });
