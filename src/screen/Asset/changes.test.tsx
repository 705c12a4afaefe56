import { testChanges } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { postInventoryApproval } from '@/api/tickets/assetDeclarations';

const stored = () => sandbox.data.assets.assets[0]!;

const check = {
  change: postInventoryApproval,
  stored,
  open: async () => {
    openScreen('CreateAsset', { data: { ...stored() }, action: 'control' });
    await screen.findByText(stored().product_code!);
  },
  send: () => press('Xác nhận'),
  success: 'Thành công',
};

testChanges({
  'check of an asset': {
    ...check,
    edit: () => type('Ghi chú kiểm kê', 'Trầy mặt sau'),
    becomes: { note_asset: 'Trầy mặt sau' },
    elsewhere: { note: 'Mất sạc', usage_status: 'N' },
    same: { note_asset: 'Còn mới' },
    standing: { employee_id: 'NV0456', employee_name: 'Lê Thị Hương' },
  },
  'check that finds all as it was': { ...check, becomes: { employee_check: 'NV0123' }, elsewhere: { note: 'Mất sạc' } },
});
