/*
 * Describes to `testChanges` the ways in which an asset's record is changed: a hand-over, a check,
 * an acceptance and a refusal. Each entry says how to open the screen, how to send, which text
 * tells of success and what the stored record then holds. Entries for the same screen share a base
 * object and add their own fields to it.
 */
import { testChanges } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { postInventoryApproval } from '@/api/tickets/assetDeclarations';
import { acceptInventoryHandOver, postInventoryHandOver, refuseInventoryHandOver } from '@/api/tickets/assetHandovers';

/**
 * A function, so that each use reads the record as it is at that moment.
 */
const stored = () => sandbox.data.assets.assets[0]!;

const check = {
  change: postInventoryApproval,
  stored,
  open: async () => {
    // The screen gets a copy. With the record itself, a change made in the sandbox would show up
    // in the screen's data without having been loaded.
    openScreen('CreateAsset', { data: { ...stored() }, action: 'control' });
    await screen.findByText(stored().product_code!);
  },
  send: () => press('Xác nhận'),
  success: 'Thành công',
};

/** An answer to what a colleague hands over. */
const offered = {
  stored: () => sandbox.data.assets.assets.find(({ id }) => id === 107)!,
  open: async () => {
    openScreen('AcceptHandOverAsset');
    await press(/TS00107/, 'checkbox');
  },
  success: 'Thành công',
};

testChanges({
  'hand-over of two assets': {
    change: postInventoryHandOver,
    isMade: true,
    stored,
    open: async () => {
      openScreen('HandOverAssetOdd', { type: 'odd', data: [stored().id, 105] });
      await screen.findByText('Bộ phận Giao nhận');
      await fill('Mã nhân viên nhận bàn giao', 'NV0141');
      await fill('Mã trưởng bộ phận', 'NV0456');
      // The name has to be on show before sending, since a press without it sends nothing. The
      // record ends up with NV0456, the head of department, and not with the receiver NV0141.
      await screen.findByText(/Bùi Văn Khoa/);
    },
    send: () => press('Bàn giao'),
    success: 'Bàn giao tài sản thành công',
    becomes: { employee_id: 'NV0456' },
    same: { employee_id: 'NV0456', handover_status: 'A' },
    standing: { employee_id: 'NV0456', handover_status: 'A' },
  },
  'check of an asset': {
    ...check,
    edit: () => type('Ghi chú kiểm kê', 'Trầy mặt sau'),
    becomes: { note_asset: 'Trầy mặt sau' },
    elsewhere: { note: 'Mất sạc', usage_status: 'N' },
    same: { note_asset: 'Còn mới' },
    standing: { employee_id: 'NV0456', employee_name: 'Lê Thị Hương' },
  },
  'check that finds all as it was': { ...check, becomes: { employee_check: 'NV0123' }, elsewhere: { note: 'Mất sạc' } },
  'acceptance of an asset': {
    ...offered,
    change: acceptInventoryHandOver,
    send: async () => {
      await press('Xác nhận bàn giao');
      await press('Đồng ý');
    },
    becomes: { employee_id: 'NV0123', handover_status: 'A' },
  },
  'refusal of an asset': {
    ...offered,
    change: refuseInventoryHandOver,
    // The first press opens the sheet and the second, inside it, sends; the reason between them is
    // required.
    send: async () => {
      await press('Từ chối');
      await type('Lý do từ chối', 'Máy hỏng');
      await press('Từ chối');
    },
    becomes: { handover_status: 'R' },
  },
});
