/*
 * Runs the shared form tests over the five kinds of codes. Each entry of `fills` gives a title and
 * the steps that complete that kind's form, and the mapping adds what they have in common: how to
 * open, change and send it, and the text of success.
 */
import { testForms, type Form } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { fill, pick, press, type } from '@test/user';
import { act, screen } from '@testing-library/react-native';
import { navigate } from '@/navigation/ref';
import { newCode } from './newCode';

const from = () => pick('Từ kho', 'Kho Tân Bình');

/**
 * Waits for the name, so that the employee has been looked up before the form is sent.
 */
async function receiver() {
  await fill('Nhân viên nhận', 'NV0141');
  await screen.findByDisplayValue('NV0141-Bùi Văn Khoa');
}

/** By the id of the kind of code. */
const fills: [title: string, fill: () => Promise<unknown>][] = [
  ['arriving goods', () => pick('Đến kho', 'Kho Tân Bình')],
  [
    'a transfer',
    async () => {
      await from();
      await pick('Đến kho', 'Kho Vinh');
      await pick('Phương tiện', /-12345 /);
      await pick('Mã chuyến', 'Kho Tân Bình - Kho Thủ Đức');
      await receiver();
    },
  ],
  [
    'returned goods',
    async () => {
      await from();
      await receiver();
    },
  ],
  [
    'goods for a partner',
    async () => {
      await from();
      await pick('Kho đối tác', 'Vận tải Sao Mai');
    },
  ],
  ['undeliverable goods', () => pick('Đến kho', 'Kho Tân Bình')],
];

testForms(
  Object.fromEntries(
    fills.map(([title, fill], index): [string, Form] => [
      `a code for ${title}`,
      {
        make: newCode.make,
        // The list is opened first, so the form lies on top of it.
        open: async () => {
          openScreen('ListingCodeWarehouse');
          // The position in `fills` picks the tab: 'a transfer' has index 1 and opens tab 2.
          // Reordering the entries would fill the wrong forms.
          await act(async () => navigate('ItemCreateCodeWarehouseQOV', { tab: index + 1 }));
        },
        fill,
        change: () => type('Ghi chú', 'Hàng dễ vỡ'),
        send: () => press('Tạo mã'),
        success: 'Tạo mã thành công',
      },
    ]),
  ),
);
