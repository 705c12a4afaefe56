/*
 * Shows the signed-in employee's details under a banner with name, code and a way to change the
 * password. Two loads run side by side, the profile by `uuid` and the contract by `partner_id`,
 * and are merged into one item that the `groups` table reads through FactGroups. The profile
 * decides whether there is anything to show, while a contract that fails alone costs only its own
 * rows.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { getEmpContract, getEmpinfo, type EmployeeContract, type EmployeeProfile } from '@/api/hr/employees';
import { PressBase } from '@/components/buttons/PressBase';
import { RetryButton } from '@/components/buttons/RetryButton';
import { useLoad } from '@/components/data/useLoad';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette, textStyle } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { dayText } from '@/utils/dateTexts';
import { splitDates } from './contractTerm';
import { FactGroups, type Groups } from './FactGroups';

/** The employee's file, to read. */
export default function ProfileIndex() {
  // The empty object keeps the destructuring from throwing when there is no HRM user; both ids are
  // then undefined and neither load gets arguments.
  const { uuid, partner_id } = useUser('HRM') ?? {};
  const info = useLoad(getEmpinfo, uuid ? [uuid] : undefined);
  const contract = useLoad(getEmpContract, partner_id ? [partner_id] : undefined);
  // Until the profile arrives every field reads as undefined, so the banner can be drawn at once,
  // with "-" for the employee code.
  const profile = info.data?.data ?? {};

  // The no-answer view replaces the rows only while no profile is held, and its retry reloads both
  // requests. If just the contract is lacking, a retry button for it stands above the rows. The
  // contract falls back to an empty object because the rows read its fields directly and would
  // throw on undefined.
  return (
    <FormScreen title="Tài khoản" background={ColorPalette.background} busy={info.isLoading || contract.isLoading}>
      <LinearGradient colors={[BrandColors.qox, BrandColors.primary_1_2]} end={{ x: 1, y: 1 }} style={styles.banner}>
        <Text style={styles.name}>{profile.full_name}</Text>
        <Text style={styles.text}>Mã nhân viên: {profile.emp_code ?? '-'}</Text>
        <PressBase style={styles.link} onPress={() => navigate('ChangePassHRM', {})}>
          <Text style={[styles.text, styles.underlined]}>Đổi mật khẩu</Text>
        </PressBase>
      </LinearGradient>
      {info.retry && !info.data ? (
        <NoAnswerView onRetry={() => [info, contract].forEach(({ reload }) => reload())} />
      ) : (
        <>
          {contract.retry && !contract.data && <RetryButton onPress={contract.retry} />}
          <FactGroups item={{ ...profile, contract: contract.data?.data ?? {} }} groups={groups} />
        </>
      )}
    </FormScreen>
  );
}

/**
 * Each `value` gets the merged item, so profile fields sit at the top and contract fields under
 * `contract`. The contract's two dates come from one text: "01/02/2020,01/01/1900" gives
 * 01/02/2020 as the start and an empty end. A missing term gives null for both. The table can
 * stand below the component because it is read only when rendering.
 */
const groups: Groups<EmployeeProfile & { contract: EmployeeContract }> = {
  'Thông tin cá nhân': [
    { label: 'Ngày sinh:', value: (file) => dayText(file.date_of_birth) },
    { label: 'CMND:', value: (file) => file.identity_card },
    { label: 'Ngày cấp CMND:', value: (file) => dayText(file.date_of_identity_card) },
    { label: 'Nơi cấp CMND:', value: (file) => file.place_of_identity_card },
    { label: 'Giới tính:', value: (file) => file.gender_name },
  ],
  'Thông tin liên hệ': [
    { label: 'Số điện thoại:', value: (file) => file.phone },
    { label: 'Email:', value: (file) => file.email },
    { label: 'Địa chỉ:', value: addressOf },
  ],
  'Thông tin thuế': [{ label: 'Mã số thuế:', value: (file) => file.tax_code }],
  'Thông tin HĐLĐ': [
    { label: 'Loại HĐLĐ:', value: ({ contract }) => contract.contract_type },
    { label: 'Ngày bắt đầu HĐLĐ:', value: ({ contract }) => splitDates(contract.term_of_contract).startDate },
    { label: 'Ngày kết thúc HĐLĐ:', value: ({ contract }) => splitDates(contract.term_of_contract).endDate },
  ],
  'Thông tin ngân hàng': [
    { label: 'Số tài khoản:', value: (file) => file.bank_number },
    { label: 'Tên tài khoản:', value: (file) => file.bank_account },
    { label: 'Ngân hàng:', value: (file) => file.bank_name },
    { label: 'Chi nhánh:', value: (file) => file.brank_branch_name },
  ],
  'Thông tin BHXH': [{ label: 'Số sổ BHXH:', value: (file) => file.number_of_social_insur }],
};

/**
 * Written as a function declaration because the `groups` table above refers to it while the module
 * is still loading; a `const` arrow here would not be ready yet.
 */
function addressOf(file: EmployeeProfile) {
  const parts = [
    file.address_of_residence,
    file.ward_of_residence,
    file.district_of_residence,
    file.province_of_residence,
  ];
  // Without the check, four missing parts would join into bare dashes instead of an empty value.
  // The order runs from the street address out to the province.
  return parts.some(Boolean) ? parts.join(' - ') : '';
}

/**
 * The negative margin widens the banner by 15 on the sides and top, and the equal padding puts its
 * texts back in line. `marginBottom` overrides the shorthand on its own side.
 */
const styles = StyleSheet.create({
  banner: { justifyContent: 'center', gap: 4, minHeight: 150, margin: -15, marginBottom: 5, padding: 15 },
  name: textStyle(17, 'semibold', 600, ColorPalette.white),
  text: textStyle(14, 'regular', 400, ColorPalette.white),
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
  underlined: { textDecorationLine: 'underline' },
});
