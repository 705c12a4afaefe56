import { testChanges } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { feeStatementRow } from '@sandbox/QOV/farFees';
import { UpdateControlCodFeeDetails } from '@/api/courier/farFees';
import { updateRefCustomerId } from '@/api/crm/referrals';
import { createHookHRM, getEmpByCode } from '@/api/hr/employees';

const referred = () => sandbox.data.crm.leads.find(({ status }) => status === 'Draf')!;
const feeStatement = () => sandbox.data.courier.feeStatements[1]!;
const profile = {
  full_name: 'Lê Lan',
  phone: '0901234567',
  identity_card: '790900001234',
  date_of_identity_card: '2021-06-22',
  place_of_identity_card: 'Cục',
  is_lock_update: 'N',
};

testChanges({
  'referred customer': {
    change: updateRefCustomerId,
    stored: referred,
    open: () => openScreen('CreateRefCustomer', { action: 'edit', data: { id: referred().id } }),
    edit: () => type('Tên công ty', 'Tiệm chị Tư'),
    send: () => press('Cập nhật'),
    success: 'Cập nhật thành công',
    becomes: { account_name: 'Tiệm chị Tư' },
    elsewhere: { phone_mobile: '0908765432', primary_address_street: '9 Lê Lợi' },
    same: { account_name: 'Tiệm An Phú' },
  },
  'own file at HR': {
    change: createHookHRM,
    stored: () => profile,
    open() {
      Object.assign(profile, { cic_point: '', phone: '0901234567', is_lock_update: 'N' });
      sandbox.answer(getEmpByCode, () => Response.json({ success: true, data: profile }));
      sandbox.answer(createHookHRM, (body) => {
        Object.assign(profile, body);
        return { success: true, message: 'Đã lưu' };
      });
      openScreen('EmpInfoQov');
    },
    edit: async () => {
      await screen.findByRole('button', { name: 'Cập nhật' });
      await type(/Điểm CIC/, '7.10');
    },
    send: () => press('Cập nhật'),
    success: /^Đã lưu$|^Thành công$/,
    becomes: { cic_point: '710' },
    elsewhere: { phone: '0908765432' },
    same: { cic_point: '500' },
    standing: { is_lock_update: 'Y' },
  },
  'approved far fee': {
    change: UpdateControlCodFeeDetails,
    stored: () => feeStatement().lines[0]!,
    async open() {
      Object.assign(feeStatement().lines[0]!, { kmdieudoduyet: 3, phidieudoduyet: 9000 });
      openScreen('DetailsFee', { data: feeStatementRow(feeStatement()), isTPVH: false }, { as: 'dispatcher' });
      await press(new RegExp(feeStatement().lines[0]!.svd));
    },
    edit: () => type('Số tiền điều độ duyệt', '12000'),
    send: () => press('Cập nhật'),
    success: 'Cập nhật thành công',
    becomes: { phidieudoduyet: 12_000 },
    elsewhere: { phitpvhduyet: 15_000 },
    same: { phidieudoduyet: 8000 },
  },
});
