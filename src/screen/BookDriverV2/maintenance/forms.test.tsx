/*
 * Runs the forms for a new ticket and for a new material through `testForms`, which gets the steps
 * to open, fill, change and send each one. Both are reached by navigating from a screen that is
 * already open, with records from the sandbox.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { act, screen } from '@testing-library/react-native';
import { navigate } from '@/navigation/ref';
import { newMaintenance, newMaterial } from './records';

testForms({
  ticket: {
    make: newMaintenance.make,
    open: async () => {
      // The sandbox vehicle has its key in `id`, while the detail screen reads `vehicle_id`, so
      // the key is passed under both names.
      const vehicle = sandbox.data.transport.vehicles[0]!;
      openScreen('MaintenanceList');
      await act(async () => navigate('DetailedMaintenance', { vehicle: { ...vehicle, vehicle_id: vehicle.id } }));
    },
    fill: async () => {
      await type('Tên bảo dưỡng', 'Thay lốp trước');
      await press('Ngày gửi', 'combobox');
      // Confirms the day sheet without choosing another day, so the test depends on no fixed date.
      await press('Đồng ý');
      await pick('Đối tác bảo trì', 'Lốp xe Minh Long');
    },
    change: () => type('Diễn giải', 'Lốp mòn'),
    send: () => press('Hoàn tất'),
    success: 'Thành công',
    isKept: true,
  },
  material: {
    make: newMaterial.make,
    open: async () => {
      openScreen('DetailedMaintenance', { id: 2 });
      // The button that leads there would save the ticket first.
      await act(async () => navigate('AddCategoryMaintenance', { maintenance_id: 2, repair_rule_id: 2, status: 'P' }));
    },
    fill: async () => {
      await screen.findAllByRole('button', { name: 'Sửa Má phanh trước' });
      await pick('Vật tư', 'Má phanh trước');
      await type('Số lượng', '2');
      await type('Đơn giá', '850.000');
      // Checks the computed amount before sending: 2 × 850,000 = 1,700,000.
      expect(screen.getByLabelText('Thành tiền')).toHaveDisplayValue('1,700,000 ₫');
    },
    change: () => type('Số lượng', '3'),
    send: () => press('Lưu'),
    success: 'Thành công',
  },
});
